using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic;

// These work on the stored player, also when the game is played against a remote server.
public sealed partial class PlayerDataService
{
    public static bool HasEnableNoAds() => MockDb.GetPlayersBean().EnableNoAds;

    /// <summary>A time to come was noted before the clock was set back, or the zone changed: it counts from now on.</summary>
    public static long GetPlayerLastWatchAdvTimeMs()
    {
        var now = DateUtil.CurrentTimeMillis();
        if (MockDb.GetPlayersBean().lastWatchAdvTimeMs > now) MockDb.ChangePlayer(player => player.lastWatchAdvTimeMs = now);
        return MockDb.GetPlayersBean().lastWatchAdvTimeMs;
    }

    /// <summary>Notes that an advert has just been watched.</summary>
    public static void IncreasePlayerWatchAdvCounterStat() => MockDb.ChangePlayer(player =>
    {
        player.totalWatchAdvCount++;
        player.lastWatchAdvTimeMs = DateUtil.CurrentTimeMillis();
    });

    /// <summary>Starts the sign-in cycle, unless it has started before.</summary>
    public static void InitSignInData()
    {
        var player = MockDb.GetPlayersBean();
        if (player.InitSignInData()) MockDb.SavePlayerBean(player);
    }
}
