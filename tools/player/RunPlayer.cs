namespace Pip.Tools;

/// <summary>Plays a run by taps and drags alone, as a sensible player would who spends no diamonds.</summary>
public sealed class RunPlayer(HeadlessGame game)
{
    /// <summary>How often the player looks at the screen.</summary>
    const double GlanceSeconds = .25;

    const double LongestDaySeconds = 600;

    static readonly string[] WaysOutOfWindow = ["ButtonClose", "ButtonCloseFullMask", "Shade", "closeButton"];

    bool isLeaving;

    /// <summary>Without this, the backpack stays as it is and nothing is bought or cast.</summary>
    public bool Tries { get; init; } = true;

    /// <summary>Whether a revival is taken, if it costs nothing.</summary>
    public bool Revives { get; init; } = true;

    /// <summary>Whether the player takes what costs an advert as readily as what costs nothing.</summary>
    public bool WatchesAdverts { get; init; }

    /// <summary>With these dice the player is careless: picks at random, never refreshes the box and never rearranges.</summary>
    public Random? Whims { get; init; }

    /// <summary>Items of the first level whose whole chains the player prefers.</summary>
    public int[] Fancies { get; init; } = [];

    /// <summary>Items of the first level that he takes into battle at the first chance, to have held them.</summary>
    public int[] Covets { get; init; } = [];

    /// <summary>What his notes go to.</summary>
    public Thrift Thrift { get; init; } = new();

    /// <summary>Whether battles run at the higher speed, once that is open.</summary>
    public bool Hurries { get; init; }

    /// <summary>Of the device, while the player only watches. The rules give the same at any rate, and a low one is quick to run.</summary>
    public int FramesPerSecond { get; init; } = 60;

    /// <summary>The names of the sub-panels that have been answered.</summary>
    public HashSet<string> PanelsSeen { get; } = [];

    /// <summary>The skills that were the price of a deal. The player takes every deal, and the run keeps no list of these.</summary>
    public HashSet<int> PricesPaid { get; } = [];

    /// <summary>Items of the first level that the last crate recommended.</summary>
    public int[] ItemsAdvised { get; private set; } = [];

    /// <summary>How his life went on each day that was fought.</summary>
    public List<DayOfLife> Days { get; } = [];

    /// <summary>Since the boss's first blow, in battles at their own speed.</summary>
    public float SecondsOfBoss { get; private set; }

    Packer Packer => field ??= new(game, Fancies, Covets, Thrift);

    static UIBackPackBattleRoundHome? Run => BWar.Instance.BattleRoundHome;

    /// <summary>Plays until the run is won or lost, takes the prizes and waits for the home screen.</summary>
    public RunOutcome PlayToEnd()
    {
        PlayUntil(run => run.Course.IsOver);
        var outcome = new RunOutcome(game.IsShown<PanelBattleResultWinCtrl>(), game.Run.GetCurrentRound(), Life);
        PlayUntil(_ => false);
        game.WaitUntilHome();
        return outcome;
    }

    /// <summary>Takes the shortest way out of the run: giving up, or the prizes if it is over.</summary>
    public HeadlessGame GiveUp()
    {
        isLeaving = true;
        PlayUntil(_ => false);
        isLeaving = false;
        return game.WaitUntilHome();
    }

    /// <summary>Plays until the backpack can be packed for a day.</summary>
    public HeadlessGame PlayUntilDay(int day) => PlayUntil(run => run.GetCurrentRound() >= day && run.Phase == RunPhase.Arranging);

    /// <summary>Plays until the condition holds or the run's screen has closed. A day that never ends is a failure.</summary>
    public HeadlessGame PlayUntil(Func<UIBackPackBattleRoundHome, bool> isDone)
    {
        var (day, dawn) = (0, Time.RealTime);
        while (Run is { } run && !isDone(run))
        {
            if (run.GetCurrentRound() != day) (day, dawn) = (run.GetCurrentRound(), Time.RealTime);
            if (Time.RealTime - dawn > LongestDaySeconds)
                throw game.Log.Failure($"The run hangs on day {day} in {run.Phase}, showing: {string.Join(" | ", game.Texts())}");
            Act(run);
            game.Advance(GlanceSeconds, FramesPerSecond);
        }
        return game;
    }

    /// <summary>What the hero would lose by the strongest blow of the monsters before him, the boss aside.</summary>
    static float HardestBlow
    {
        get
        {
            var defence = BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData().GetDefense();
            var monsters = BWarSceneCtrl.Instance.Units.Where(unit => unit is { Legion: UnitLegion.Enemy, BossFlag: false });
            return monsters.Select(unit => unit.GetUnitData().GetSingleDamage() - defence).Append(0).Max();
        }
    }

    static int Life => (int)BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData().GetHp();

    void Act(UIBackPackBattleRoundHome run)
    {
        var window = game.Canvas.GetComponentsInChildren<UIPanelLogic>().Last(panel => panel.IsRunning);
        if (window != run) TapFirst(WaysOutOfWindow.SelectMany(way => game.FindAll($"{window.Name}/{way}")));
        else if (GuideManager.IsDragTriggerEvent()) game.FollowFinger();
        else if (run.GetComponentsInChildren<RunSubPanel>().LastOrDefault(panel => panel.IsRunning) is { } panel) Answer(panel);
        else if (isLeaving && game.CanTap(run.ButtonGiveup.SceneObject)) game.Tap(run.ButtonGiveup);
        else if (run.Phase == RunPhase.Arranging && game.CanTap(run.ButtonBattle.SceneObject)) Prepare(run);
        else if (run.Phase == RunPhase.Battle) Watch(run);
    }

    void Answer(RunSubPanel panel)
    {
        PanelsSeen.Add(panel.Name);
        if (panel is PanelSkillSelectCtrl { ExchangeHintCtrl: { IsRunning: true } price }) PricesPaid.UnionWith(PricesNamedBy(price));
        if (panel is PanelBattleSupplyCtrl) ItemsAdvised = ItemsNamedBy(panel);
        TapFirst(Wishes(panel).OfType<Button>().Select(button => button.SceneObject));
    }

    static IEnumerable<int> PricesNamedBy(Component hint) =>
        from code in ConstConfTable.GetStrings(ConstConf.MeetEvilRandomPunishSkills)
        let price = SkillConfTable.Instance.GetRecord(code)!
        join label in hint.GetComponentsInChildren<Label>() on price.LightDescriptionBelowNumber equals label.Text
        select price.Code;

    // The crate says nothing until it has landed.
    static int[] ItemsNamedBy(RunSubPanel crate)
    {
        List<int> chains = [];
        BackpackItemConfUtil.SinkAllLevel1BackpackItems(chains);
        var text = crate.GetComponentInChildren<StageAdvice>()?.GetComponent<Label>()?.Text ?? "";
        return [.. chains.Where(item => text.Contains(LanguageTextManager.GetText(LanguageKeysConst.BackpackItemName(item))!))];
    }

    // What is too new to be pressed may be gone by then, as a result is whose advert has just paid.
    void TapFirst(IEnumerable<SceneObject> buttons)
    {
        if (buttons.FirstOrDefault(game.CanTap) is { } button && game.CanTapNow(button)) game.Tap(button);
    }

    /// <summary>The buttons of a panel that the player would press, the dearest first.</summary>
    IEnumerable<Button?> Wishes(RunSubPanel panel) => panel switch
    {
        PanelBattleSupplyCtrl => panel.GetComponentsInChildren<BattleSupplyItemCtrl>()
            .OrderByDescending(offer => Whims?.Next() ?? Packer.GainOf(offer.Item.Row!))
            .SelectMany(offer => new[] { offer.ButtonGet, ForAdvert(offer.ButtonGetAdv) }),
        PanelSuperSupplySelectCtrl crate => crate.GetComponentsInChildren<BattleSuperSupplyItemSelectCtrl>()
            .OrderByDescending(offer => Whims?.Next() ?? Packer.GainOf(SkillCalled(offer.TextHint.Text)))
            .Select(offer => ForAdvert(offer.ButtonGetAdv)).Append(crate.ButtonClose),
        PanelFoodSelectCtrl cart => DishesToBuy(cart).Append(cart.ButtonClose),
        PanelSkillSelectCtrl choice => BestOf<SkillCard>(choice)
            .Select(card => card.ButtonGet).Append(choice.ButtonGetAll).Append(choice.ButtonYes),
        PanelChestFindTreasureCtrl chest => [chest.ButtonOpen],
        PanelBigTurnTableCtrl machine => [machine.ButtonStart],
        PanelBattleReviveCtrl revival =>
            Revives ? [revival.ButtonRevive, ForAdvert(revival.ButtonReviveAdv), revival.ButtonClose] : [revival.ButtonClose],
        PanelBattleGiveupCtrl pause => [isLeaving ? pause.ButtonGiveup : pause.ButtonContinue],
        ResultPanel result => [result.BottomClaimRootGo.ActiveSelf && !WatchesAdverts ? result.ButtonGotNormal : result.ButtonGotAdv],
        PanelWatchAdvToGetBagItemCtrl offer => [ForAdvert(offer.ButtonGetAdv), offer.ButtonClose],
        PanelEnlargeBagSpaceCtrl offer => [ForAdvert(offer.ButtonEnlarge), offer.ButtonClose],
        _ => panel.GetComponentsInChildren<Button>().Where(button => button.Name == "ButtonClose"),
    };

    /// <summary>Whether he keeps his notes for later days.</summary>
    bool IsSaving => game.Run.GetCurrentRound() <= Thrift.Patience * BackpackDataService.GetCurrentStageConf().Rounds;

    /// <summary>Those that he can pay for, and first of all what makes the hero strongest for its price.</summary>
    IEnumerable<Button> DishesToBuy(PanelFoodSelectCtrl cart) => !Tries || IsSaving
        ? []
        : cart.GetComponentsInChildren<BattleFoodItemSelectCtrl>()
            .Where(dish => dish.ButtonGet.Interactable && dish.GetSkillConf().Price <= CurrentRun.Instance.Notes)
            .OrderByDescending(dish => Whims?.Next() ?? WorthOf(dish.GetSkillConf()))
            .Select(dish => dish.ButtonGet);

    /// <summary>What a note brings that is spent on a dish.</summary>
    float WorthOf(SkillConf dish)
    {
        return Thrift.LooksAhead ? Math.Max(With(1), With(CurrentRun.Instance.Notes / dish.Price)) : With(1);

        float With(int portions) => MathF.Log(Packer.GainOf(dish, portions)) / (portions * dish.Price);
    }

    Button? ForAdvert(Button button) => WatchesAdverts ? button : null;

    static SkillConf SkillCalled(string name) =>
        SkillDraw.RowsOf(BattleSkillCategory.SuperSupply).First(skill => skill.LocalName == name);

    IEnumerable<T> BestOf<T>(Component panel) where T : SkillCard =>
        panel.GetComponentsInChildren<T>().OrderByDescending(card => Whims?.Next() ?? Packer.GainOf(card.GetSkillConf()));

    void Prepare(UIBackPackBattleRoundHome run)
    {
        if (WatchesAdverts && AskForGift()) return;
        if (Whims != null) Packer.PackCarelessly();
        else if (Tries) Packer.Pack();
        var (purse, isLastDay) = (CurrentRun.Instance, run.Course.IsLastDay);
        var canRefresh = Tries && Whims == null && purse.Notes >= purse.RefreshPrice && run.ButtonForge.IsRunning
            && (isLastDay || !IsSaving && purse.RefreshPrice <= Thrift.DearestDraw);
        game.Tap(canRefresh ? run.ButtonForge : run.ButtonBattle);
    }

    // A cell of the backpack, or an item in the box: the tap opens the offer.
    bool AskForGift()
    {
        game.SettleBoard();
        if (game.FindAll<BBackpackGroundGeZiAdvCtrl>().FirstOrDefault(cell => game.CanTap(cell.ButtonOpenByAdv.SceneObject)) is { } cell)
            game.Tap(cell.ButtonOpenByAdv);
        else if (game.BoxItems.Find(item => item.AwaitsAdvert) is { } item) game.TapItem(item);
        else return false;
        return true;
    }

    void Watch(UIBackPackBattleRoundHome run)
    {
        NoteLife(run.GetCurrentRound());
        if (SecondsOfBoss > 0 || BWarSceneCtrl.Instance.Units.Any(unit => unit is { BossFlag: true, avatarState: AvatarState.Attacking }))
            SecondsOfBoss += (float)GlanceSeconds * Time.Scale;
        if (Hurries && Time.Scale == 1 && NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_battle_speedup))
            TapFirst([run.ButtonSpeedUpAdd.SceneObject]);
        if (Tries) CastSpells();
    }

    void NoteLife(int day)
    {
        var hero = BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData();
        var life = Life / hero.GetHpMax();
        var blow = HardestBlow / hero.GetHpMax();
        if (Days.Count < day) Days.Add(new(life, life, blow));
        else Days[^1] = Days[^1] with { Lowest = Math.Min(life, Days[^1].Lowest), HardestBlow = Math.Max(blow, Days[^1].HardestBlow) };
    }

    // Each goes at the monster that has come nearest.
    void CastSpells()
    {
        var ready = game.FindAll<SkillOperCtrl>().Find(spell => spell.IsReady && game.CanTap(spell.ButtonIcon.SceneObject));
        var enemies = BWarSceneCtrl.Instance.Units.Where(unit => unit.Legion == UnitLegion.Enemy);
        if (ready == null || enemies.MinBy(unit => unit.Transform.Position.Z) is not { } nearest) return;
        game.PressAt(Camera.Main!.WorldToScreenPoint(ready.ButtonIcon.Transform.Position))
            .MoveTo(BattleCameraCtrl.Instance.ToScreenPos(nearest.Transform.Position))
            .Release();
    }
}

/// <summary>How a run has ended: on which day, and with how much life left.</summary>
public readonly record struct RunOutcome(bool IsWon, int Day, int Life);

/// <summary>What was left of the hero's life, as a share, when a day's battle began, and at the worst moment of it.</summary>
/// <param name="HardestBlow">The share that the strongest monster took with one blow, the boss aside.</param>
public readonly record struct DayOfLife(float AtDawn, float Lowest, float HardestBlow)
{
    public float Cost => AtDawn - Lowest;
}
