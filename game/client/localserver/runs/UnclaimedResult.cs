namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// What the run under way would pay if it ended now, noted from the moment it has opened. A run that comes to its end is paid there, and
/// the note is void. If the game ends first, the next start closes the run, pays it from this note, and keeps the note until the player has
/// been told.
/// </summary>
sealed class UnclaimedResult : IStoredDocument
{
    public string? battleId;
    public bool win;
    /// <summary>The count of each currency.</summary>
    public Dictionary<int, int> prizes = [];
    public bool isPaid;

    static string IStoredDocument.Key => "UnclaimedResult";

    bool IStoredDocument.IsSound => prizes.Values.All(count => count >= 0);

    public static void Keep(bool win, Dictionary<int, int> prizes) => StoredDocument<UnclaimedResult>.Write(
        new() { battleId = MockDb.getPlayerBackpackData().battleId, win = win, prizes = prizes });

    /// <summary>Whether the run has opened. One that the program's end has kept from that has cost the player nothing.</summary>
    public static bool IsKeptOf(PlayerBackpackBean run) =>
        StoredDocument<UnclaimedResult>.Read() is { } result && result.battleId == run.battleId;

    /// <summary>Closes a run that nobody will play on. Its prizes are pushed unless the warehouse is yet to come.</summary>
    public static void Settle(bool push = false)
    {
        if (StoredDocument<UnclaimedResult>.Read() is not { isPaid: false } result) return;
        StoredDocument<UnclaimedResult>.Erase();
        var run = MockDb.getPlayerBackpackData();
        if (!run.IsUnderWay || run.battleId != result.battleId) return;

        var (items, rewards) = (MockItemDataService.Instance, result.Rewards());
        items.Grant(items.Unpack(rewards), LogAction.ClaimActivityReward, "battlenormal", push);
        if (result.win && BackpackStageConfTable.Instance.GetRecord(StringUtils.ToInt32(run.pveUsingStageCode)) is { } stage)
            MockDb.ChangePlayer(player => player.UnlockPrizeOf(stage));
        MockBackpackService.backpackService.OnPlayerBattleFinalResult(run, result.win, run.round);
        if (rewards.Count == 0 || push) return;
        result.isPaid = true;
        StoredDocument<UnclaimedResult>.Write(result);
    }

    /// <summary>What was paid without a push, for the player to see once.</summary>
    public static List<RewardItem>? TakePaid()
    {
        if (StoredDocument<UnclaimedResult>.Read() is not { isPaid: true } result) return null;
        StoredDocument<UnclaimedResult>.Erase();
        return result.Rewards();
    }

    List<RewardItem> Rewards() =>
        [.. prizes.Where(prize => prize.Value > 0).Select(prize => new RewardItem(ItemCategoryConf.Item, prize.Key, prize.Value))];
}
