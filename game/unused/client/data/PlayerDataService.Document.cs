using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic;

public sealed partial class PlayerDataService
{
    /// <summary>Adds experience and returns the levels gained. At the last level it only fills up.</summary>
    public static int AddExp(long exp)
    {
        LogUtil.Error("AddExp: {0}", exp);
        var player = MockDb.GetPlayersBean();
        var levels = LevelConfTable.Instance.Dict;
        var levelBefore = player.level;
        player.exp += exp;
        while (player.level < levels.Count && player.exp >= levels[player.level].Exp) player.exp -= levels[player.level++].Exp;
        player.exp = Math.Min(player.exp, levels[levels.Count].Exp);
        MockDb.SavePlayerBean(player);
        return player.level - levelBefore;
    }
}
