using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>The errands between two runs, by taps alone. Each begins and ends on the home screen.</summary>
public sealed class HomePlayer(HeadlessGame game)
{
    /// <summary>Longer than any button stays deaf after a purchase.</summary>
    const double PauseSeconds = 1.1;

    const int MostWindows = 30;

    /// <summary>That he looks ahead when an attribute is to be opened.</summary>
    const int LevelsInMind = 6;

    static readonly string[] WaysOut = ["ButtonClose", "closeButton", "ButtonGet", "ButtonGot", "ButtonCloseFullMask", "Shade"];
    static readonly string[] TrainingPages = ["ButtonAtk", "ButtonDefense", "ButtonUtil"];

    static PlayersBean Player => MockDb.GetPlayersBean();

    PanelChallengeCtrl Stand => game.Find<PanelChallengeCtrl>();

    public static long Owned(int currency) => ItemDataService.Instance.GetItemCount(currency);

    /// <summary>Closes whatever lies over the home screen, or over the window of that class. The guide's finger is obeyed.</summary>
    public void CloseWindows<TKept>() where TKept : UIPanelLogic
    {
        for (var turn = 0; ; turn++)
        {
            Wait();
            if (GuideManager.IsGuideRunning()) game.TapAt(Wait().PlaceOf("UIGuide/TargetArea")).Advance(PauseSeconds);
            var window = game.FindAll<UIPanelLogic>().Last(panel => panel is not UIGuide);
            if (window is TKept or UIGameHome) return;
            if (turn == MostWindows) throw game.Log.Failure($"{window.Name} can't be closed.");
            if (WaysOut.SelectMany(way => game.FindAll($"{window.Name}/{way}")).FirstOrDefault(game.CanTap) is { } way) game.Tap(way);
        }
    }

    public void CloseWindows() => CloseWindows<UIGameHome>();

    /// <summary>Opens the chests of a stage that has just been won. After the last that was earned, the next stage is shown.</summary>
    public void OpenChests(int stage)
    {
        TurnTo(stage);
        var row = Stand.Chests;
        foreach (var chest in (Button[])[row.ButtonClaimRewardPass, row.ButtonClaimRewardPassBigWin, row.ButtonClaimRewardPassPerfect])
        {
            game.Tap(chest);
            CloseWindows();
        }
    }

    public void TurnTo(int stage)
    {
        for (var turns = stage - Stand.currentStageCode; turns != 0; turns -= Math.Sign(turns))
            Tap(turns > 0 ? Stand.ButtonRight : Stand.ButtonLeft);
    }

    /// <summary>Takes the day's free stamina, if it is still there.</summary>
    public void EatPicnic() =>
        Visit(game.Find<GameResCtrl>().ButtonIconTiLi!, () => Tap(game.Find<UIPanelBuyTiLi>().ButtonDailyClaim));

    /// <summary>Buys training as long as the coins last: of what he can pay, always that which is worth most for its price.</summary>
    public void Train(Func<TrainingOffer, float> worth) => Visit(Stand.ButtonZuFu, () =>
    {
        while (TrainingOffers().Where(offer => offer.Price <= Owned(ItemConf.Coin)).MaxBy(offer => worth(offer) / offer.Outlay) is { } best)
        {
            var coins = Owned(ItemConf.Coin);
            game.Tap(TrainingPages[best.Page - 1]).Step();

            // Level after level, without a pause. A new page or a far higher price has to be seen first.
            game.Tap(InView(game.Find(best.Button).Transform)).Step();
            if (Owned(ItemConf.Coin) == coins) Wait();
            if (Owned(ItemConf.Coin) == coins) Tap(best.Button);
            if (Owned(ItemConf.Coin) == coins) throw game.Log.Failure($"{best.Button} sells nothing.");
        }
    });

    /// <summary>Spends the diamonds on cards and on slots for them, and lays out the best.</summary>
    public void PlayCards(Appraisal appraisal) => Visit(Stand.ButtonZhanBu, () =>
    {
        CloseWindows<UIHomeCard>();
        var table = game.Find<PanelHomeCardPanelCtrl>();
        var slotSeller = table.CardSlotUnLockGo;
        while (true)
        {
            var wantsSlot = slotSeller.IsRunning && Player.AttrCardOwnDict.Count > 3 * (Player.CardSlotUnLockCount + 1);
            if ((wantsSlot ? slotSeller.ButtonUnLock : table.ButtonBuyCard) is not { IsRunning: true, IsAffordable: true } buy) break;
            Tap(buy.Button);
            CloseWindows<UIHomeCard>();
        }

        var best = Player.AttrCardOwnDict.OrderByDescending(WorthOf)
            .Take(Player.CardSlotUnLockCount + 1).Select(card => card.Key).ToList();
        if (best.TrueForAll(card => Player.IsAttrCardUsing((BattleAttr)card))) return;
        foreach (var slot in game.FindAll<PanelHomeCardSlotItemCtrl>().Where(slot => !slot.IsEmptySlot()))
            Tap($"{slot.Name}/ButtonSlot");
        foreach (var card in best) Tap($"CardInventory{card}/ButtonCard");

        float WorthOf(KeyValuePair<int, int> card)
        {
            var quality = BattleAttrCardConfTable.Instance.Dict[card.Key].Quality;
            var level = PanelHomeCardOwnCtrl.CalculateCardLevelByCardNum(quality, card.Value)?.Level ?? 1;
            return appraisal.Of((BattleAttr)card.Key, BattleAttrCardLevelConfTable.Instance.GetRecord(card.Key, level)!.AttrValOfThisLevel);
        }
    });

    /// <summary>Buys an offer of the shop, or the golden side of the journey.</summary>
    public void Buy(PayItemConf offer)
    {
        if (offer.Id == PayItemConf.BattlePass)
        {
            Visit(Stand.ButtonJourney, () =>
            {
                Tap(game.Find<UIBattlePass>().ButtonGoldenPath);
                Tap(game.Find<UIBattlePassBuy>().payBuyButtonCtrl.ButtonBuy);
            });
        }
        else
        {
            VisitPage("ButtonMenuShop", () => Tap(
                game.FindAll<PanelHomeShopPayItemBuyCtrl>().Find(pack => pack.PayItemId == offer.Id)?.payBuyButtonCtrl.ButtonBuy
                ?? game.Find<ShelfItem>(offer.Code).payBuyButtonCtrl.ButtonBuy));
        }
    }

    /// <summary>Buys coins for all his diamonds, in the heaps that hold most for their price.</summary>
    public void BuyCoins()
    {
        var heaps = PayItemConfTable.Instance.List
            .Where(offer => offer.Id is PayItemConf.PayCoin1 or PayItemConf.PayCoin2 or PayItemConf.PayCoin3)
            .OrderByDescending(heap => int.Parse(PayUtil.FirstCount(heap.DirectRewards)) / heap.PayPrice).ToList();
        while (heaps.Find(PayUtil.IsAffordable) is { } heap) Buy(heap);
    }

    /// <summary>Buys a hero who is on sale, if the money is there.</summary>
    /// <returns>Whether the player has him.</returns>
    public bool Recruit(HeroConf hero)
    {
        if (hero.Owned != null || hero.BuyPrice > Owned(hero.BuyType)) return hero.Owned != null;
        Tap(ShowHero(hero).ButtonGot.Button);
        CloseWindows();
        Tap("ButtonMenuHome");
        return hero.Owned != null;
    }

    /// <summary>Takes a hero along, and buys him the stars and levels that cost at most a share of the coins.</summary>
    public void Raise(HeroConf hero, float shareOfCoins)
    {
        bool CanStar() => hero.NextStar is { } star && star.CostSelfCard <= hero.Copies && IsCheap(star.CostGold);
        bool CanLevel() =>
            hero.NextLevel is { } level && level.CostSelfCardFragment <= Owned(ItemConf.HeroAnySoul) && IsCheap(level.CostGold);
        bool IsCheap(int price) => price <= Owned(ItemConf.Coin) * shareOfCoins;

        if (HeroRoster.CodeInUse == hero.Code && !CanStar() && !CanLevel()) return;
        var page = ShowHero(hero);
        if (page.ButtonUse.IsRunning) Tap(page.ButtonUse);
        if (CanStar()) Visit(page.ButtonUpStarLevel, () => Tap(game.Find<UIHeroUpStar>().ButtonUpStarNormal).Advance(3));
        while (CanLevel()) Visit(page.ButtonUpGeneralLevel, () => Tap(game.Find<UIHeroUpLevel>().ButtonUpNormal));
        Tap("ButtonMenuHome");
    }

    /// <summary>
    /// Packs what the player wants most of all that he has held, in as many pockets as he can pay for. What the trader sells, he buys.
    /// </summary>
    /// <param name="pockets">That he wants to have.</param>
    /// <returns>Whether he isn't saving up for any of it.</returns>
    public bool Equip(IReadOnlyList<int> gear, int pockets)
    {
        var usual = ConstConfTable.GetInt(ConstConf.BackpackPlayerInitWeaponItemId);
        if (!IsSaving() && Wanted().ToHashSet().SetEquals(Player.AbleToUseInitItems.DefaultIfEmpty(usual))) return true;
        VisitTrader(shed =>
        {
            Tap(shed.ButtonShop);
            foreach (var ware in gear.Where(IsForSale)) Tap($"Offer{ware}/ButtonBuy");
            CloseWindows<UIPlayerEquipWeapon>();
            Tap(shed.ButtonEquip);
            while (LacksPockets() && shed.ButtonUnlock.IsAffordable) Tap(shed.ButtonUnlock.Button);

            // While nothing is packed, the usual weapon goes along by itself. Later, the last item can't leave before another has come.
            var packed = Player.AbleToUseInitItems;
            var wanted = Wanted().OrderBy(item => item == usual).ToList();
            foreach (var item in wanted.Except(packed).ToList())
            {
                if (item == usual && packed.Count == 0) break;
                if (packed.Count > 1 && packed.Count == Player.GetTotalAbleToEquipBackpackItemCounter())
                    Tap($"Item{packed.Except(wanted).First()}/ButtonUnEquip");
                Tap($"Item{item}/ButtonEquip");
            }
            foreach (var item in packed.Except(wanted).ToList()) Tap($"Item{item}/ButtonUnEquip");
        });
        return !IsSaving();

        bool IsSaving() => gear.Any(IsForSale) || LacksPockets();

        bool LacksPockets() => Player.GetTotalAbleToEquipBackpackItemCounter() < pockets;

        IEnumerable<int> Wanted() => gear.Where(Player.HasUnlockedBackpackItem).DefaultIfEmpty(usual)
            .Take(Player.GetTotalAbleToEquipBackpackItemCounter());

        static bool IsForSale(int item) =>
            !Player.HasUnlockedBackpackItem(item) && PlayerInitWeaponConfTable.Instance.GetRecord(item) != null;
    }

    /// <summary>
    /// Raises the items that every run begins with, one after another, as far as the soul stones go. Each gets its second level, which is
    /// cheap, before any its third.
    /// </summary>
    public void RaiseItems(IEnumerable<Keepsake> gear)
    {
        var steps = gear.Where(keepsake => Player.AbleToUseInitItems.Contains(keepsake.Item))
            .SelectMany(keepsake => Enumerable.Range(1, keepsake.Level - 1), (keepsake, level) => (keepsake.Item, Level: level))
            .OrderBy(step => step.Level).ToList();
        foreach (var (first, level) in steps)
        {
            var item = BackpackItemConfTable.Instance.Dict[Player.GetLevelOneBaseItemUpgradeToLevelItemId(first)];
            if (BackpackItemConfUtil.GetBackpackItemLevel(item.Id) > level) continue;
            if (!(BackpackItemQualityUpgradePriceConfTable.Instance.GetRecord(item.Quality, level)?.Price <= Owned(ItemConf.SoulStone)))
                return;
            VisitTrader(shed =>
            {
                Tap(shed.ButtonEquip);
                Tap($"Item{first}/ButtonImageIcon");
                Tap(game.Find<UIBackPackItemDescription>().ButtonUpgrade);
            });
        }
    }

    static IEnumerable<TrainingOffer> TrainingOffers()
    {
        foreach (var tier in BattleAttrTrainUnlockConfTable.Instance.List)
        {
            var (page, reached) = (tier.TrainAttrGroup, Player.GetTrainBattleAttrGroupUnlockLevel(tier.TrainAttrGroup));
            if (tier.UnlockLevel > reached + 1) continue;
            foreach (BattleAttr attr in tier.UnlockOpenAttrs)
            {
                var next = Player.GetBattleAttrTrainLevel(attr) + 1;
                if (BattleAttrTrainConfTable.Instance.GetRecord((int)attr, next) is not { } level) continue;
                var price = level.TrainCoinPrice;
                if (tier.UnlockLevel <= reached)
                {
                    yield return new(page, $"Train{(int)attr}/ButtonUpgrade", price, price, attr, level.AttrAddDeltaVal);
                    continue;
                }
                var levels = BattleAttrTrainConfTable.Instance.List.Where(row => row.TrainAttrId == (int)attr).Take(LevelsInMind).ToList();
                var outlay = tier.UnlockPrice + levels.Sum(row => row.TrainCoinPrice);
                yield return new(
                    page, "UIHomeTraining/ButtonUnlock", tier.UnlockPrice, outlay, attr, levels.Sum(row => row.AttrAddDeltaVal));
            }
        }
    }

    PanelHomeHeroCtrl ShowHero(HeroConf hero)
    {
        Tap("ButtonMenuHero");
        Tap($"Hero{hero.Code}");
        return game.Find<PanelHomeHeroCtrl>();
    }

    internal void Visit(Button door, Action errand)
    {
        Tap(door);
        errand();
        CloseWindows();
    }

    /// <summary>Turns to a page of the home screen by its tab, and back.</summary>
    internal void VisitPage(string tab, Action errand)
    {
        Tap(tab);
        errand();
        CloseWindows();
        Tap("ButtonMenuHome");
    }

    void VisitTrader(Action<UIPlayerEquipWeapon> errand) => Visit(Stand.ButtonInitWeapon, () =>
    {
        CloseWindows<UIPlayerEquipWeapon>();
        errand(game.Find<UIPlayerEquipWeapon>());
    });

    internal void Tap(string path) => Tap(game.Find(path).Transform);

    internal HeadlessGame Tap(Component target)
    {
        game.Tap(InView(target));
        return Wait();
    }

    Component InView(Component target)
    {
        const int Stops = 40;
        if (target.Transform.GetComponentInParent<ScrollView>() is not { } list) return target;
        for (var stop = 0; stop <= Stops && !game.CanTap(target.SceneObject); stop++)
        {
            list.HorizontalPosition = list.VerticalPosition = (float)stop / Stops;
            game.Step();
        }
        return target;
    }

    HeadlessGame Wait() => game.Advance(PauseSeconds, framesPerSecond: 10);
}

/// <summary>Something that the training sells.</summary>
/// <param name="Outlay">What it costs until the gain is there. What opens an attribute is worth nothing without a few levels of it.</param>
public sealed record TrainingOffer(int Page, string Button, int Price, int Outlay, BattleAttr Attribute, float Gain);
