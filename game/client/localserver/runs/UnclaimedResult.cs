namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// A run is closed and paid when its prizes are taken. If the game ends while they are on show, the next start does that from this
/// note; otherwise the run would count as given up, and a victory that the player has seen would be gone.
/// </summary>
sealed class UnclaimedResult : IStoredDocument
{
    public string? battleId;
    public bool win;
    public int rounds;
    /// <summary>The count of each currency.</summary>
    public Dictionary<int, int> prizes = [];

    bool IStoredDocument.IsSound => rounds >= 0 && prizes.Values.All(count => count >= 0);

    /// <summary>The note is of the run under way, and is void once that has ended.</summary>
    public static void Keep(bool win, int rounds, Dictionary<int, int> prizes) => StoredDocument<UnclaimedResult>.Write(
        new() { battleId = MockDb.getPlayerBackpackData().battleId, win = win, rounds = rounds, prizes = prizes });

    /// <summary>Before the warehouse comes, as the prizes are not pushed.</summary>
    public static void Settle()
    {
        if (StoredDocument<UnclaimedResult>.Read() is not { } result) return;
        StoredDocument<UnclaimedResult>.Erase();
        var run = MockDb.getPlayerBackpackData();
        if (!run.IsUnderWay || run.battleId != result.battleId) return;

        List<RewardItem> rewards = [.. result.prizes.Select(prize => new RewardItem(ItemCategoryConf.Item, prize.Key, prize.Value))];
        MockItemDataService.Instance.addItem(rewards, LogAction.ClaimActivityReward, "battlenormal", push: false, saveToDbDisk: true);
        MockBackpackService.backpackService.OnPlayerBattleFinalResult(run, result.win, result.rounds);
    }
}
