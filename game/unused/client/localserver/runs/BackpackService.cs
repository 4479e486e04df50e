namespace Zolm.Logic.Ui.MockServer;

public sealed partial class BackpackService
{
    /// <inheritdoc cref="RefuseBattle"/>
    public void doStartBattle(PlayersBean player, IEnumerable<ProtoBackpackItem>? itemsList, bool challengeBossDirectly) => RefuseBattle();
}
