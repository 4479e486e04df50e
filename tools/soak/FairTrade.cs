namespace Pip.Tools;

/// <summary>
/// Fails a game in which the player loses what he hadn't meant to lose. Money is spent only by a press on something that had stood there
/// for half a second. An item leaves a run's backpack only by his hand, or for one that he drops where the cells were red.
/// </summary>
sealed class FairTrade
{
    const float GlanceSeconds = .5f;

    /// <summary>What is in view is noted so often.</summary>
    const float LookSeconds = .1f;

    /// <summary>So soon after a press, money may still be spent by the one before it.</summary>
    const float AnswerSeconds = .2f;

    /// <summary>How long the cells of a larger item must have been red.</summary>
    const float LeastRedSeconds = .1f;

    static readonly int[] Currencies = [ItemConf.Coin, ItemConf.Money, ItemConf.SoulStone, ItemConf.Hp];

    readonly HeadlessGame game;
    Dictionary<Transform, float> comingTimes = [];
    Dictionary<BackPackItemGeZiCtrl, float> packed = [];
    List<long> money = [];
    UIBackPackBattleRoundHome? run;
    float lookedAt;
    float seenAtLook;
    float pressedAt;
    int cellsInHand;
    bool isPressMeant = true;
    bool wasPressMeant = true;

    public FairTrade(HeadlessGame game)
    {
        this.game = game;
        game.FrameEnded += Judge;
    }

    static List<long> Money => [CurrentRun.Instance.Notes, .. Currencies.Select(Purse.CountOf)];

    void Judge()
    {
        var (current, left) = (BWar.Instance.OrNull()?.BattleRoundHome, Money);
        JudgePress();
        if (current == run && current is not { Course.IsOver: true })
        {
            for (var index = 0; index < money.Count; index++)
                if (left[index] < money[index]) JudgeSpending(money[index] - left[index], index);
            if (current != null) JudgePack();
        }
        (run, money) = (current, left);
        if (Time.RealTime - lookedAt >= LookSeconds) NoteControls();
        if (current != null) NotePack(current.BuJuCtrl);
        else packed.Clear();
    }

    void JudgePress()
    {
        if (!Pointer.WentDown || HitTest.At(Pointer.Position).Control is not { } control) return;
        (wasPressMeant, pressedAt) = (isPressMeant, Time.RealTime);
        isPressMeant = comingTimes.TryGetValue(control, out var since) && Time.SeenTime - since >= GlanceSeconds - .02f;
    }

    // At home a server may answer late. In a run, nothing waits for it.
    void JudgeSpending(long count, int index)
    {
        var isMeant = isPressMeant || (wasPressMeant && Time.RealTime - pressedAt < AnswerSeconds);
        if (run != null ? isPressMeant && Pointer.WentUp : isMeant) return;
        Fail($"{count} {(index == 0 ? "notes" : $"of currency {Currencies[index - 1]}")} went without a press that was meant for it");
    }

    void JudgePack()
    {
        foreach (var (item, secondsRed) in packed)
        {
            if (item == null || item.Place == ItemPlace.Board || item.GetSpriteDragClick().draging) continue;
            if (secondsRed < (item.Footprint.Count > cellsInHand ? LeastRedSeconds : float.Epsilon))
                Fail($"{item.Root.Name} left the backpack, and its cells had been red for {secondsRed:F2} s");
        }
    }

    // What is new may have come right after the last look, and the player has seen it since then.
    void NoteControls()
    {
        var before = comingTimes;
        comingTimes = game.FindAll<Widget>().ToDictionary(
            widget => widget.Transform, widget => before.GetValueOrDefault(widget.Transform, seenAtLook));
        (lookedAt, seenAtLook) = (Time.RealTime, Time.SeenTime);
    }

    void NotePack(PanelBackPackBuJuCtrl board)
    {
        var before = packed;
        packed = board.Items.In(ItemPlace.Board).ToDictionary(
            item => item,
            item => item.CoveredCells().TrueForAll(cell => cell.IsRed) ? before.GetValueOrDefault(item) + Time.SeenDeltaTime : 0);
        cellsInHand = board.Items.FirstOrDefault(item => item.GetSpriteDragClick().draging)?.Footprint.Count ?? 0;
    }

    void Fail(string what) => throw game.Log.Failure($"{what}.");
}
