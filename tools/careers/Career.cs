using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>A new player's way through the stages: run after run, with the errands at home between. A seed gives the same career.</summary>
public sealed class Career(HeadlessGame game, Temper temper, int seed)
{
    const int FramesPerSecond = 20;
    const float HerosShareOfCoins = .15f;

    readonly HomePlayer home = new(game);
    readonly GiftHunter gifts = new(game, new HomePlayer(game));
    readonly Random dice = new(seed);
    readonly HashSet<int> heroesMet = [];
    HeroConf? companion;
    int[] itemsAdvised = [];
    int stage = 1;

    static PlayersBean Player => MockDb.GetPlayersBean();

    Lineup? Goal => temper == Temper.Devoted ? (Lineup)(seed % Enum.GetValues<Lineup>().Length) : null;

    bool TakesGifts => temper is not (Temper.Modest or Temper.Idle);

    HeroConf Favourite => HeroRoster.InOrder[seed % HeroRoster.InOrder.Count];

    /// <summary>Plays until that stage is won, or the runs are used up.</summary>
    public IEnumerable<RunRecord> Play(int lastStage, int mostRuns)
    {
        lastStage = Math.Min(lastStage, BackpackStageConfTable.Instance.List.Max(row => row.StageCode));

        // The guide would make him place things.
        if (temper == Temper.Idle) game.SkipGuide();
        home.CloseWindows();
        for (var runs = 0; stage <= lastStage && runs < mostRuns; runs++)
        {
            FindStamina();
            var run = PlayRun();
            yield return run;

            home.CloseWindows();
            if (run.IsWon) home.OpenChests(stage++);
            if (stage <= lastStage) Spend(hasWon: run.IsWon);
            game.Log.Forget();
        }
    }

    RunRecord PlayRun()
    {
        var isCareful = temper == Temper.Mixed ? dice.Next(2) == 0 : temper != Temper.Careless;
        var player = new RunPlayer(game)
        {
            Tries = temper != Temper.Idle,
            Whims = isCareful ? null : dice,
            Fancies = Goal is { } lineup ? Lineups.CoreOf(lineup) : itemsAdvised,
            WatchesAdverts = TakesGifts,
            Hurries = true,
            FramesPerSecond = FramesPerSecond,
        };
        home.TurnTo(stage);
        Chance.Seed(dice.Next());
        var (start, coins) = (Time.RealTime, HomePlayer.Owned(ItemConf.Coin));
        var run = game.Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
        var trained = MockBackpackService.backpackService.calculatePlayerAttrs(Player, MockDb.getPlayerBackpackData(), new());

        player.PlayUntil(_ => run.Phase == RunPhase.Over);
        var cells = game.Board.backPackGeZiManager.Cells.Count(cell => cell.IsOpen);
        int[] skills = [.. run.Skills.Codes.Union(player.PricesPaid)];
        int[] items = [.. game.Board.Items.In(ItemPlace.Board).Select(item => item.Row!.Id)];
        var outcome = player.PlayToEnd();
        itemsAdvised = outcome.IsWon ? [] : [.. itemsAdvised.Union(player.ItemsAdvised)];

        var (seconds, pay) = ((int)(Time.RealTime - start), HomePlayer.Owned(ItemConf.Coin) - coins);
        var (power, force, life) = (trained.GetSingleDamageRate(), FightingStrength.ForceOf(trained), trained.GetHpMax());
        int[] packs = [.. PayItemConfTable.Instance.List.Where(IsPack).Select(pack => pack.Id)];
        return new(
            stage, isCareful, Goal, outcome.IsWon, outcome.Day, seconds, pay, HeroRoster.CodeInUse ?? 0,
            power, force, life, player.CostlyDays.Count(day => day > 1), cells, items, skills, packs);

        static bool IsPack(PayItemConf offer) =>
            offer is { TotalLimitBuyCount: 1, AdvPointPrice: > 0 } && MockPlayerDataService.HasBoughtPayItem(offer.Id);
    }

    void Spend(bool hasWon)
    {
        if (temper == Temper.Idle) return;
        if (temper != Temper.Careless)
        {
            if (TakesGifts) gifts.GoRound();
            var isSaving = NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_initweapon) && !EquipToTaste();
            isSaving |= !Favourite.IsLocked && !home.Recruit(Favourite);
            if (!isSaving && NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_card)) home.PlayCards();
            home.UpgradeItems();
            if (hasWon || companion == null || IsNew(Favourite)) companion = NextCompanion();
            home.Raise(companion, HerosShareOfCoins);
        }
        home.Train(isCareful: temper != Temper.Careless);
    }

    // Each player has a taste of his own.
    bool EquipToTaste()
    {
        var wares = PlayerInitWeaponConfTable.Instance.List;
        var weapons = ConstConfTable.GetInts(ConstConf.BackpackStageRerollBaseItems)
            .Where(item => BackpackItemConfTable.Instance.Dict[item].DamageVal > 0 && Player.HasUnlockedBackpackItem(item))
            .ToList();
        return home.Equip(wares[seed % wares.Count], weapons[seed / 2 % weapons.Count]);
    }

    // A hero who has just joined comes along for a stage. After that it is the favourite again, or whoever is nearest to him.
    HeroConf NextCompanion()
    {
        var heroes = HeroRoster.InOrder;
        var next = heroes.FindLast(IsNew) ?? heroes.Take(heroes.IndexOf(Favourite) + 1).Last(hero => hero.Owned != null);
        heroesMet.Add(next.Code);
        return next;
    }

    bool IsNew(HeroConf hero) => hero.Owned != null && !heroesMet.Contains(hero.Code);

    // The day's picnic; when that is eaten, the player comes back tomorrow.
    void FindStamina()
    {
        static bool IsRested() =>
            HomePlayer.Owned(ItemConf.Hp) >= BackpackBattleModeConfTable.Instance.GetRecord((int)BackpackBattleMode.PVEStory)!.CostTiLi;

        if (!IsRested()) home.EatPicnic();
        if (IsRested()) return;
        game.Restart(later: TimeSpan.FromDays(1)).WaitUntilHome();
        home.CloseWindows();
        home.EatPicnic();
        if (!IsRested()) throw game.Log.Failure("A new day brings no stamina.");
    }
}
