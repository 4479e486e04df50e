using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Pip.Tools;

/// <summary>The errands between two runs, by taps alone. Each begins and ends on the home screen.</summary>
public sealed class HomePlayer(HeadlessGame game)
{
    /// <summary>Longer than any button stays deaf after a purchase.</summary>
    const double PauseSeconds = 1.1;

    const int MostWindows = 30;

    static readonly string[] WaysOut = ["ButtonClose", "closeButton", "ButtonGet", "ButtonGot", "ButtonCloseFullMask", "Shade"];
    static readonly string[] TrainingPages = ["ButtonAtk", "ButtonDefense", "ButtonUtil"];

    /// <summary>How much a level of training, or a card, strengthens a hero in a careful player's eyes; 1 if it isn't named.</summary>
    static readonly Dictionary<BattleAttr, float> Worths = new()
    {
        [BattleAttrPowerFactor] = 3,
        [BattleAttrAtkSpeedFactor] = 4,
        [BattleAttrDistanceDamageFactor] = 2,
        [BattleAttrCriticalChanceRate] = 2,
        [BattleAttrMaxHP] = 5,
        [BattleAttrDefense] = 6,
        [BattleAttrLifestealPercentageFactor] = 6,
        [BattleAttrNightIncome] = 5,
        [BattleAttrMaxHPAddPercentage] = 5,
        [BattleAttrBagExpansion] = 12,
    };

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

    /// <summary>Opens the chests of a stage that has just been won, and turns to the next one.</summary>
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

    /// <summary>Buys training as long as the coins last: the cheapest, or else what gives the most for its price.</summary>
    public void Train(bool isCareful) => Visit(Stand.ButtonZuFu, () =>
    {
        while (TrainingOffers().MinBy(offer => offer.Price / (isCareful ? offer.Worth : 1)) is { } best
            && best.Price <= Owned(ItemConf.Coin))
        {
            var coins = Owned(ItemConf.Coin);
            game.Tap(TrainingPages[best.Group - 1]).Step();
            Tap(best.Button);
            if (Owned(ItemConf.Coin) == coins) throw game.Log.Failure($"{best.Button} sells nothing.");
        }
    });

    /// <summary>Spends the diamonds on cards and on slots for them, and lays out the best.</summary>
    public void PlayCards() => Visit(Stand.ButtonZhanBu, () =>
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

        var best = Player.AttrCardOwnDict.OrderByDescending(card => WorthOf(card.Key) * Math.Sqrt(card.Value))
            .Take(Player.CardSlotUnLockCount + 1).Select(card => card.Key).ToList();
        if (best.TrueForAll(card => Player.IsAttrCardUsing((BattleAttr)card))) return;
        foreach (var slot in game.FindAll<PanelHomeCardSlotItemCtrl>().Where(slot => !slot.IsEmptySlot()))
            Tap($"{slot.Name}/ButtonSlot");
        foreach (var card in best) Tap($"CardInventory{card}/ButtonCard");
    });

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

    /// <summary>Buys an item from the trader and a second pocket, as soon as he can, and packs it beside a weapon that he has.</summary>
    /// <returns>Whether that is done.</returns>
    public bool Equip(PlayerInitWeaponConf ware, int weapon)
    {
        if (Player.AbleToUseInitItems.Count > 0) return true;
        VisitTrader(shed =>
        {
            Tap(shed.ButtonShop);
            if (!Player.HasUnlockedBackpackItem(ware.BackpackItemId)) Tap($"Offer{ware.BackpackItemId}/ButtonBuy");
            CloseWindows<UIPlayerEquipWeapon>();
            Tap(shed.ButtonEquip);
            if (Player.totalExtraUnlockEquipBackpackItems == 0) Tap("UIPlayerEquipWeapon/ButtonUnlock");
            if (Player.totalExtraUnlockEquipBackpackItems == 0 || !Player.HasUnlockedBackpackItem(ware.BackpackItemId)) return;

            // In this order: the weapon may lie in the pack already, as it does while nothing else is packed.
            Tap($"Item{ware.BackpackItemId}/ButtonEquip");
            Tap($"Item{weapon}/ButtonEquip");
        });
        return Player.AbleToUseInitItems.Count > 0;
    }

    /// <summary>Raises the items that every run begins with, as far as the soul stones go.</summary>
    public void UpgradeItems()
    {
        foreach (var first in Player.AbleToUseInitItems)
        {
            var item = BackpackItemConfTable.Instance.Dict[Player.GetLevelOneBaseItemUpgradeToLevelItemId(first)];
            var level = BackpackItemConfUtil.GetBackpackItemLevel(item.Id);
            if (!(BackpackItemQualityUpgradePriceConfTable.Instance.GetRecord(item.Quality, level)?.Price <= Owned(ItemConf.SoulStone)))
                continue;
            VisitTrader(shed =>
            {
                Tap(shed.ButtonEquip);
                Tap($"Item{first}/ButtonImageIcon");
                Tap(game.Find<UIBackPackItemDescription>().ButtonUpgrade);
            });
        }
    }

    static float WorthOf(int attr) => Worths.GetValueOrDefault((BattleAttr)attr, 1);

    static IEnumerable<TrainingOffer> TrainingOffers()
    {
        foreach (var tier in BattleAttrTrainUnlockConfTable.Instance.List)
        {
            var (group, reached) = (tier.TrainAttrGroup, Player.GetTrainBattleAttrGroupUnlockLevel(tier.TrainAttrGroup));
            if (tier.UnlockLevel == reached + 1)
                yield return new(group, "UIHomeTraining/ButtonUnlock", tier.UnlockPrice, tier.UnlockOpenAttrs.Sum(WorthOf));
            if (tier.UnlockLevel > reached) continue;
            foreach (var attr in tier.UnlockOpenAttrs)
                if (BattleAttrTrainConfTable.Instance.GetRecord(attr, Player.GetBattleAttrTrainLevel((BattleAttr)attr) + 1) is { } next)
                    yield return new(group, $"Train{attr}/ButtonUpgrade", next.TrainCoinPrice, WorthOf(attr));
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

    sealed record TrainingOffer(int Group, string Button, int Price, float Worth);
}
