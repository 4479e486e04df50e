/*
 * Lists screens that need a direct call to appear, with the state that each must find. Plain
 * panels go through Sample.Of, some with a step that prepares data before the panel opens. The
 * others call a control's own method or copy a template into a screen that has been opened first.
 * Leave, Seconds and OpensAgain are set where the usual close button, waiting time or reopening
 * does not fit.
 */
namespace Pip.Tools;

/// <summary>The windows and the parts of screens that the game itself never opens.</summary>
sealed class SpareScreenSamples : SampleSet
{
    /// <summary>
    /// Keys of the hero table, the same two heroes that fight in SampleFight.
    /// </summary>
    const int Pip = 1001, Bruna = 1002;

    public override IEnumerable<Sample> Samples =>
    [
        Sample.Of<UIStagePreView>(prepare: _ => ArmBossOfStageTwo()),
        Sample.Of<UITestFightStageZhenRong>(),
        Sample.Of<UIBackPackGuideStory>() with { Leave = [] },
        Sample.Of<UIBackPackFightLog>(),
        Sample.Of<UIPlayerLevelUp>() with { Seconds = .6f, Leave = [] },
        Sample.Of<UIGameLogoSplash>() with { Seconds = .45f, Leave = [] },
        Sample.Of<UIBattleLoader>() with { Leave = [], OpensAgain = false },
        Sample.Of<UIPlayerInitWeapon>(prepare: game =>
        {
            PlayerClientSetting.SetHasShowWeaponVendorHintMsg();
            WeaponSamples.Own(items: 3, slots: 3);
            game.Give(ItemConf.Coin, 5000).Give(ItemConf.Money, 500);
        }),
        Sample.Of<UIWeaponVendorHint>(),
        Sample.Once("UIBackPackFightScene.flying", ThrowBow) with { Seconds = .1f },
        new(nameof(UIHeroBattleInfo), _ => UIHeroBattleInfo.OpenUI(Bruna)),
        new("HeroClassItems", game => AssetLoader.LoadAsync(
            "template/heroclassitems/HeroClassItems",
            game.Tap("ButtonMenuHero").Find<PanelHomeHeroCtrl>().OnSubClassItemsLoaded,
            HeroConfTable.Instance.Dict[Pip])) { Leave = ["ButtonMenuHome"], OpensAgain = false },
        new("PaoMaDengGoParentTransform", _ => UISystemNotify.Instance!.TestPaoMaDeng()) { Leave = [], Seconds = 1 },
        new("ShopItemHeroBox", ShelveBox) { Leave = ["ButtonMenuHome"] },
    ];

    static void ArmBossOfStageTwo()
    {
        var (stages, hero) = (BackpackStageConfTable.Instance, HeroConfTable.Instance.List.First(row => row.RoleClass > 0));
        // Sets the stage that the preview reads and picks that stage's row in one step.
        var stage = stages.GetRecord(UIStagePreView.currentStageCode = 2)!;
        // The new row carries over just the code and the icon of stage 2; what is not set here
        // falls back to its default. Other rows are passed on as they are.
        stages.ReplaceWith(stages.List.Select(row => row != stage ? row : new()
        {
            StageCode = row.StageCode,
            StageImageIcon = row.StageImageIcon,
            MonsterId = hero.GetConfKey(),
            InitHpBoss = 900,
            InitStaminaBoss = 12,
            BossStageId = "recdu1",
        }));
    }

    /// <summary>
    /// The replay must come first, as the attack is added to its scene and starts from the lower
    /// player's board. The sample waits a mere .1 seconds, to catch the bow in flight.
    /// </summary>
    static void ThrowBow(HeadlessGame game)
    {
        var fight = FightSamples.Replay(game).Find<UIBackPackFightScene>();
        game.Load<SceneObject>("sidepanels/ItemAttacks")!.CopyTo(fight.Transform);
        var from = fight.PlayerCtrlDown.BuJuCtrl.Transform.Position;
        fight.ItemAttackEffectManagerCtrl.ShowAttackAnimation(119, attackTargetSideLeft: false, from);
    }

    /// <summary>
    /// The page is opened first, because the box is copied into its diamond section and loaded with
    /// its control.
    /// </summary>
    static void ShelveBox(HeadlessGame game)
    {
        ShopSamples.OpenPage(game);
        var shop = game.Find<PanelHomeShopCtrl>();
        var box = game.Load<SceneObject>("template/shop/ShopItemHeroBox")!.CopyTo(shop.DiamondParentTransform, "ShopItemHeroBox");
        box.Transform.SetAsFirstSibling();
        box.GetComponent<ShopItemHeroBoxCtrl>()!.LoadItem(shop, PayItemConfTable.Instance.Dict[PayItemConf.PayCoin3]);
    }
}
