using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>All that sells: the shop's page, the booth, the packs, the picnic and the television.</summary>
sealed class ShopSamples : SampleSet
{
    static readonly int[] Packs = [PayItemConf.StarterPackage, PayItemConf.ProPackage, PayItemConf.NoAdsPackage];

    public override IEnumerable<Sample> Samples =>
    [
        Page("PanelShop.new", _ => { }),
        Page("PanelShop.packs", game => Rich(game).ReachStage(4), "ToPiggyBanks"),
        Page("PanelShop.weapons", game => game.ReachStage(4), "ToNoAds"),
        Page("PanelShop.top", game => Buy(Rich(game), [.. Packs, .. ClaimsOfADay(PayItemConf.PayDiamondAdv)]), "ToCoins"),
        Page("PanelShop.sale", game => game.PutOnSale(Packs).ReachStage(4), "ToNoAds"),

        Sample.Of<UIHomeShop>("new"),
        Sample.Of<UIHomeShop>("rich", game => Buy(Rich(game), PayItemConf.PayDiamondAdv, PayItemConf.PayDiamond1)),
        Sample.Of<UIHomeShop>("top", game => Buy(game, ClaimsOfADay(PayItemConf.PayDiamondAdv))),

        Sample.Of<UIShopStarterPackage>("poor"),
        Sample.Of<UIShopStarterPackage>("rich", game => Rich(game)),
        Sample.Of<UIShopStarterPackage>("money", _ => AppSetting.Instance!.enablePureIAA = false),
        Sample.Of<UIShopStarterPackage>("sale", game => game.PutOnSale(PayItemConf.StarterPackage)),
        Sample.Of<UIShopProPackage>(prepare: game => Rich(game)),
        Sample.Of<UIShopMagicMeteorPackage>(prepare: game => Rich(game)),
        Sample.Of<UIShopExclusiveEquipPackage>(),
        Sample.Of<UIShopNoAdsPackage>(prepare: game => Rich(game)),
        Sample.Of<UIShopNoForcedAdsPackage>(),
        Sample.Of<UIShopCoinPackage>(),
        Sample.Of<UIShopSoulStonePackage>(),

        Sample.Of<UIPanelBuyTiLi>("new"),
        Sample.Of<UIPanelBuyTiLi>("rich", game => Rich(game)),
        Sample.Of<UIPanelBuyTiLi>("top", game => Buy(Rich(game), [PayItemConf.PayTiLiFree, .. ClaimsOfADay(PayItemConf.PayTiLiAdv)])),

        Sample.Of<UIGetAdvPoint>("new"),
        Sample.Of<UIGetAdvPoint>("watching", _ => Watch(3)),
        Sample.Of<UIGetAdvPoint>("resting", _ => Watch(5)),
    ];

    static Sample Page(string name, Action<HeadlessGame> prepare, string? aisle = null) => new(name, game =>
    {
        prepare(game);
        OpenPage(game);
        if (aisle != null) game.Tap(aisle);
    })
    { Leave = ["ButtonMenuHome"] };

    internal static void OpenPage(HeadlessGame game)
    {
        UIManager.CloseUI<UINewFunctionOpenHint>();
        game.Step().Tap("ButtonMenuShop").Step(2);
    }

    static HeadlessGame Rich(HeadlessGame game) => game.Give(ItemConf.AdvPoint, 5000).Give(ItemConf.Money, 20_000).Advance(2);

    static int[] ClaimsOfADay(int payItemId) =>
        [.. Enumerable.Repeat(payItemId, PayItemConfTable.Instance.Dict[payItemId].DailyLimitBuyCount)];

    static void Buy(HeadlessGame game, params int[] payItemIds)
    {
        foreach (var id in payItemIds) PayBuyButtonCtrl.DoBuyItem(id);
        game.Advance(3);
    }

    static void Watch(int adverts) =>
        MockDb.ChangePlayer(player => (player.totalWatchAdvCount, player.lastWatchAdvTimeMs) = (adverts, DateUtil.CurrentTimeMillis()));
}
