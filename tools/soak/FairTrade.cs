namespace Pip.Tools;

/// <summary>
/// Watches runs, and fails one in which the player loses what he hadn't meant to lose. Money is spent only by a press on something that
/// had stood there for half a second. An item leaves the backpack only by his hand, or for one that he drops where the cells were red.
/// </summary>
sealed class FairTrade
{
    const float GlanceSeconds = .5f;

    /// <summary>How long the cells of a larger item must have been red.</summary>
    const float LeastRedSeconds = .1f;

    readonly HeadlessGame game;
    Dictionary<Transform, float> comingTimes = [];
    Dictionary<BackPackItemGeZiCtrl, float> packed = [];
    (int Notes, long Diamonds) money;
    UIBackPackBattleRoundHome? run;
    int cellsInHand;
    bool isPressMeant;

    public FairTrade(HeadlessGame game)
    {
        this.game = game;
        game.FrameEnded += Judge;
    }

    static (int Notes, long Diamonds) Money => (CurrentRun.Instance.Notes, Purse.Diamonds);

    void Judge()
    {
        var current = BWar.Instance.OrNull()?.BattleRoundHome;
        if (current != null && current == run && current.Phase != RunPhase.Over)
        {
            JudgePress();
            JudgeMoney();
            JudgePack();
        }
        (run, money) = (current, Money);
        if (current == null) return;
        NoteControls();
        NotePack(current.BuJuCtrl);
    }

    void JudgePress()
    {
        if (!Pointer.WentDown || HitTest.At(Pointer.Position).Control is not { } control) return;
        isPressMeant = comingTimes.TryGetValue(control, out var since) && Time.SeenTime - since >= GlanceSeconds - .02f;
    }

    void JudgeMoney()
    {
        var (notes, diamonds) = (money.Notes - Money.Notes, money.Diamonds - Money.Diamonds);
        if (notes <= 0 && diamonds <= 0) return;
        if (!Pointer.WentUp || !isPressMeant) Fail($"No press was meant to spend {notes} notes and {diamonds} diamonds");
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

    void NoteControls()
    {
        var before = comingTimes;
        comingTimes = game.FindAll<Widget>().ToDictionary(
            widget => widget.Transform, widget => before.GetValueOrDefault(widget.Transform, Time.SeenTime));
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
