namespace Pip.Tools;

// Battles.
public sealed partial class HeadlessGame
{
    /// <summary>Sets the battlefield up, switched off, as the start button does before a run.</summary>
    public HeadlessGame LoadBattlefield(string map)
    {
        var loading = BWar.Instance.StartTask(BattleScene.Load(map));
        return WaitUntil(() => loading.IsDone);
    }
}
