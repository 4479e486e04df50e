/*
 * Plays one simulated player from stage 1 on and yields a record for each run. Between runs he
 * sleeps when the day's share is used up, finds stamina, opens chests after a win, and spends his
 * earnings as his temper and habits tell. The seed sets the dice, the default habits and a devoted
 * player's lineup, and the dice seed the game's chance before each run, so adding or moving a draw
 * changes the rest of the career. The stage, the advice from lost runs, the companion and the
 * heroes met carry over in fields.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>A new player's way through the stages: run after run, with the errands at home between. A seed gives the same career.</summary>
/// <param name="habits">His ways at home, if they aren't to be a matter of his taste.</param>
public sealed class Career(HeadlessGame game, Temper temper, int seed, Habits? habits = null)
{
    const int FramesPerSecond = 20;

    /// <summary>Who began the last day with less of his life had been worn down before.</summary>
    const float WornDown = .6f;

    readonly HomePlayer home = new(game);
    readonly Habits habits = habits ?? Habits.Of(seed);
    readonly Random dice = new(seed);
    readonly HashSet<int> heroesMet = [];
    HeroConf? companion;
    int[] itemsAdvised = [];
    int stage = 1;

    static PlayersBean Player => MockDb.GetPlayersBean();

    /// <summary>
    /// Seeds take the lineups in turn: with 5 of them seed 7 gets value 2. This needs values
    /// numbered from 0 without gaps.
    /// </summary>
    Lineup? Goal => temper == Temper.Devoted ? (Lineup)(seed % Enum.GetValues<Lineup>().Length) : null;

    /// <summary>The hero in use, as he would set out now.</summary>
    static UnitData Trained => MockBackpackService.backpackService.calculatePlayerAttrs(Player, MockDb.getPlayerBackpackData(), new());

    bool TakesGifts => temper is not (Temper.Modest or Temper.Idle);

    /// <summary>
    /// Habits have to name a hero that the roster knows.
    /// </summary>
    HeroConf Favourite => HeroRoster.Find(habits.Hero)!;

    /// <summary>Plays until that stage is won, or the runs are used up.</summary>
    public IEnumerable<RunRecord> Play(int lastStage, int mostRuns)
    {
        // Callers may pass int.MaxValue for all stages; the table's highest stage then ends the
        // career.
        lastStage = Math.Min(lastStage, BackpackStageConfTable.Instance.List.Max(row => row.StageCode));

        // The guide would make him place things.
        if (temper == Temper.Idle) game.SkipGuide();
        home.CloseWindows();
        for (var runs = 0; stage <= lastStage && runs < mostRuns; runs++)
        {
            // With 3 runs a day he sleeps before the runs counted 3, 6 and 9 from 0. RunsADay must
            // not be 0.
            if (runs > 0 && runs % habits.RunsADay == 0) SleepOverIt();
            FindStamina();
            var run = PlayRun();
            // What follows happens when the caller asks for the next record. One who stops here
            // leaves the chests shut and the pay unspent.
            yield return run;

            home.CloseWindows();
            // The old number goes to OpenChests, and the stage moves up afterwards. After a loss
            // it stays, and the stage is tried again.
            if (run.IsWon) home.OpenChests(stage++);
            if (stage <= lastStage) Spend(run);
            game.Log.Forget();
        }
    }

    RunRecord PlayRun()
    {
        // The mixed temper alone draws here, one draw ahead of the run's seed.
        var isCareful = temper == Temper.Mixed ? dice.Next(2) == 0 : temper != Temper.Careless;
        var player = new RunPlayer(game)
        {
            Tries = temper != Temper.Idle,
            Whims = isCareful ? null : dice,
            Fancies = Goal is { } lineup ? Lineups.CoreOf(lineup) : itemsAdvised,
            WatchesAdverts = TakesGifts,
            Hurries = true,
            FramesPerSecond = FramesPerSecond,
            Thrift = habits.Thrift,
            Covets = [.. habits.Gear.Select(keepsake => keepsake.Item).Where(item => !Player.HasUnlockedBackpackItem(item))],
        };
        home.TurnTo(stage);
        // A careless run also gets these dice for its whims, so what it draws shifts the seeds of
        // later runs.
        Chance.Seed(dice.Next());
        var (start, coins) = (Time.RealTime, HomePlayer.Owned(ItemConf.Coin));
        var run = game.Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
        // Worked out before the run is played, so the record tells how strong he set out.
        var trained = Trained;

        player.PlayUntil(_ => run.Course.IsOver);
        // Cells, skills and items are read once the course is over and before PlayToEnd goes on
        // from there.
        var cells = game.Board.backPackGeZiManager.Cells.Count(cell => cell.IsOpen);
        int[] skills = [.. run.Skills.Codes.Union(player.PricesPaid)];
        int[] items = [.. game.Board.Items.In(ItemPlace.Board).Select(item => item.Row!.Id)];
        var outcome = player.PlayToEnd();
        // Advice adds up over the losses, without duplicates, and a win clears it. A devoted
        // player collects it too, but his lineup takes its place.
        itemsAdvised = outcome.IsWon ? [] : [.. itemsAdvised.Union(player.ItemsAdvised)];

        var (seconds, pay) = ((int)(Time.RealTime - start), HomePlayer.Owned(ItemConf.Coin) - coins);
        var (power, force, life) = (trained.GetSingleDamageRate(), FightingStrength.ForceOf(trained), trained.GetHpMax());
        // Taken before Spend, so a pack bought after this run first shows in the next record. The
        // report counts on that.
        int[] packs = [.. PayItemConfTable.Instance.List.Where(IsPack).Select(pack => pack.Id)];
        return new(
            stage, isCareful, Goal, outcome.IsWon, outcome.Day, seconds, pay, HeroRoster.CodeInUse ?? 0,
            power, force, life, [.. player.Days], player.SecondsOfBoss, cells, items, skills, packs);

        static bool IsPack(PayItemConf offer) =>
            offer is { TotalLimitBuyCount: 1, AdvPointPrice: > 0 } && MockPlayerDataService.HasBoughtPayItem(offer.Id);
    }

    void Spend(RunRecord last)
    {
        if (temper == Temper.Idle) return;
        if (temper == Temper.Careless)
        {
            home.Train(worth: _ => 1);
            return;
        }
        if (TakesGifts) new GiftHunter(game, home, habits.Packs).GoRound();
        // Uses come in the order of his habits. The first that he is saving up for ends the round,
        // so that later ones don't eat into the savings.
        foreach (var use in habits.Diamonds)
            if (!SpendDiamonds(use, last)) break;
        home.RaiseItems(habits.Gear);
        // After a loss he keeps his companion, unless the favourite is now his and hasn't been
        // along yet.
        if (last.IsWon || companion == null || IsNew(Favourite)) companion = NextCompanion();
        home.Raise(companion, habits.HerosShare);
        home.Train(WorthAfter(last));
    }

    /// <returns>Whether he isn't saving up for it.</returns>
    bool SpendDiamonds(DiamondUse use, RunRecord last)
    {
        // True lets the next use have its turn. Gear, cards or a hero that aren't open yet also
        // give true, as saving for them would hold up the rest.
        switch (use)
        {
            case DiamondUse.Gear:
                return !NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_initweapon)
                    || home.Equip([.. habits.Gear.Select(keepsake => keepsake.Item).Append(habits.Stopgap).Distinct()], habits.Gear.Length);
            case DiamondUse.Hero:
                return Favourite.IsLocked || home.Recruit(Favourite);
            case DiamondUse.Cards when NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_card):
                home.PlayCards(AppraisalAfter(last));
                return true;
            case DiamondUse.Coins:
                home.BuyCoins();
                return true;
            default:
                return true;
        }
    }

    Func<TrainingOffer, float> WorthAfter(RunRecord last)
    {
        var appraisal = AppraisalAfter(last);
        // A loss counts as worn down when it came before the last day, or when that day began with
        // less than .6 of his life. In a stage of 15 days, falling on day 12 gives page 2, and
        // falling on day 15 after a dawn at .8 gives page 1. A win gives 0, which matches no page.
        var wasWornDown = last.Day < BackpackStageConfTable.Instance.Dict[last.Stage].Rounds || last.Days[^1].AtDawn < WornDown;
        var missed = last.IsWon ? 0 : wasWornDown ? 2 : 1;
        // The missed page's offers are multiplied by Regret. Pages count from 1, hence the - 1.
        return offer =>
            appraisal.Of(offer.Attribute, offer.Gain) * habits.Pages[offer.Page - 1] * (offer.Page == missed ? habits.Regret : 1);
    }

    Appraisal AppraisalAfter(RunRecord last) => new(Trained, [.. last.Items.Select(item => BackpackItemConfTable.Instance.Dict[item])]);

    // The favourite, or whoever is nearest to him. Who tries newcomers takes each of them along for a stage first.
    HeroConf NextCompanion()
    {
        var heroes = HeroRoster.InOrder;
        // The newcomer furthest along the roster comes first. Otherwise it is the last owned hero
        // up to the favourite: if he is third and not owned, but the first, second and fourth are,
        // the second goes. Last throws if none up to there is owned.
        var next = (habits.TriesNewcomers ? heroes.FindLast(IsNew) : null)
            ?? heroes.Take(heroes.IndexOf(Favourite) + 1).Last(hero => hero.Owned != null);
        heroesMet.Add(next.Code);
        return next;
    }

    bool IsNew(HeroConf hero) => hero.Owned != null && !heroesMet.Contains(hero.Code);

    // The day's picnic; when that is eaten, the player comes back tomorrow.
    void FindStamina()
    {
        // Rested means having enough for one run of the story mode.
        static bool IsRested() =>
            HomePlayer.Owned(ItemConf.Hp) >= BackpackBattleModeConfTable.Instance.GetRecord((int)BackpackBattleMode.PVEStory)!.CostTiLi;

        if (!IsRested()) home.EatPicnic();
        if (IsRested()) return;
        // This night comes on top of those that Play counts by runs.
        SleepOverIt();
        home.EatPicnic();
        if (!IsRested()) throw game.Log.Failure("A new day brings no stamina.");
    }

    void SleepOverIt()
    {
        game.Restart(later: TimeSpan.FromDays(1)).WaitUntilHome();
        home.CloseWindows();
    }
}
