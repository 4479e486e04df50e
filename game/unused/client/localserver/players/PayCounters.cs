/*
 * Forgets a player's purchases by removing the prefixed counters from the total and the daily
 * dictionary.
 */
namespace Zolm.Logic.Ui.MockServer;

static partial class PayCounters
{
    public static void Clear(PlayersBean player)
    {
        RemoveAll(player.PlayerVariableDataDict, TotalPrefix);
        RemoveAll(player.PlayerDailyVariableDataDict, DailyPrefix);
    }

    static void RemoveAll(Dictionary<string, int> counters, string prefix)
    {
        // Copies the matching keys first, so the loop doesn't walk the dictionary it changes.
        foreach (var key in counters.Keys.Where(key => key.StartsWith(prefix, StringComparison.Ordinal)).ToList()) counters.Remove(key);
    }
}
