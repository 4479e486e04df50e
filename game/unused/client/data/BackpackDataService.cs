/*
 * Tests for the expedition mode by passing its number to IsBattleMode.
 */
namespace ScriptsGame.DataService;

public sealed partial class BackpackDataService
{
    public static bool IsEndlessExpeditionBattleMode() => IsBattleMode((int)BackpackBattleMode.Expedition);
}
