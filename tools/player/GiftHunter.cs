/*
 * Runs one round of home-screen errands through HomePlayer's taps: adverts for points and
 * diamonds, then purchases, then sign-in, journey and sticker rewards. GoRound sets the order, and
 * the other methods are errands that it hands to Visit or VisitPage, which open a window first and
 * close it afterwards. Purchases come after the adverts, so points just earned count, and before
 * the journey, so a pass just bought opens its golden prizes in the same round.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Fetches all that costs nothing at home, and buys what the points of the adverts reach to.</summary>
/// <param name="wishes">See <see cref="Habits.Packs"/>.</param>
sealed class GiftHunter(HeadlessGame game, HomePlayer home, int[] wishes)
{
    /// <summary>By hand a run takes longer than here. Meanwhile the television has had its rest.</summary>
    static readonly TimeSpan RestOfRun = TimeSpan.FromMinutes(10);

    static PlayersBean Player => MockDb.GetPlayersBean();

    PanelChallengeCtrl Stand => game.Find<PanelChallengeCtrl>();

    /// <summary>
    /// Bought or still locked wishes are passed over, but one that is merely too dear is returned,
    /// which ends the buying in GoRound. With the first bought, the second locked and the third too
    /// dear, the third is saved for.
    /// </summary>
    PayItemConf NextWish
    {
        get
        {
            var offers = PayItemConfTable.Instance.Dict;
            return wishes.Select(wish => offers[wish]).FirstOrDefault(offer => !MockPlayerDataService.HasBoughtPayItem(offer.Id)
                && (offer.OpenByNewFunctionKey == "" || NewFunctionUtil.IsFunctionOpenEnable(offer.OpenByNewFunctionKey)))
                ?? offers[PayItemConf.PayDiamond4];
        }
    }

    /// <summary>The round that he makes after each run.</summary>
    public void GoRound()
    {
        game.World.Platform.StartedAt += RestOfRun;
        home.Visit(Stand.ButtonAdvPoint!, WatchTelevision);
        home.VisitPage("ButtonMenuShop", TakeDiamonds);
        while (NextWish is var wish && PayUtil.IsAffordable(wish)) home.Buy(wish);
        if (!Player.HasTodayOperAutoSignIn() && game.CanTap(Stand.ButtonSignIn.SceneObject))
            home.Visit(Stand.ButtonSignIn, () => home.Tap("UISignIn/ButtonSignIn"));
        if (UIBattlePass.FindFirstNotClaimBattlePassLevel() != null) home.Visit(Stand.ButtonJourney, ClaimJourney);
        if (Player.HasGuideItemNotClaimed()) home.Visit(Stand.ButtonTuJian, ClaimStickers);
    }

    void WatchTelevision()
    {
        while (UIGetAdvPoint.GetLeftSecondsToFreeClaim() == 0) WatchAdvert(game.Find<UIGetAdvPoint>().ButtonGotAdv);
    }

    void TakeDiamonds()
    {
        var gift = PayItemConfTable.Instance.Dict[PayItemConf.PayDiamondAdv];
        // The count is read again before each advert: with a limit of 3 and 1 taken, two are
        // watched.
        while (PlayerDataService.GetBoughtCountDaily(gift.Id) < gift.DailyLimitBuyCount)
            WatchAdvert(game.Find<ShopItemDiamondFreeCtrl>().ButtonBuy);
    }

    void WatchAdvert(Button button)
    {
        home.Tap(button);
        // Where the tap brought no advert, this holds at once.
        game.WaitUntil(() => !AdvManager.Instance.IsShowing);
    }

    void ClaimJourney()
    {
        // Without the pass, a golden prize leads to its purchase.
        var prizes = game.FindAll<BattlePassItemCtrl>().SelectMany(row => new[] { row.BasicRewardInfoCtrl, row.SuperRewardInfoCtrl }
            .Take(Player.EnableBattlePass ? 2 : 1));
        // Evaluated lazily, so each red point is read only when its turn comes, after the earlier
        // claims.
        foreach (var prize in prizes.Where(prize => prize.RedPointGo.ActiveSelf))
        {
            WatchAdvert(prize.ButtonReward);
            home.CloseWindows<UIBattlePass>();
        }
    }

    void ClaimStickers()
    {
        // Searches afresh after every tap, and ends once no sticker shows a red point.
        while (game.FindAll<PanelGuideItemCtrl>().Find(sticker => sticker.redPointGo.ActiveSelf) is { } sticker)
            home.Tap(sticker.ButtonItem);
    }
}
