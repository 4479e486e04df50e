/*
 * Brings up parts of a run's screen by copying their templates into it and feeding them made-up
 * data. InRun starts a run, then one of the Show methods puts its rows or offers in place, adds
 * the template through Add and has its controls refresh. That order matters, because most controls
 * are handed an id or nothing and not the data itself. The Show methods return the game, so a
 * sample can go on to tap a button in what was shown.
 */
namespace Pip.Tools;

/// <summary>The parts of a run that no shipped stage shows, with the rows that they need.</summary>
public sealed class SidePanelSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        InRun("EventIcons", game => ShowEvent(game, Well("1:80001"))),
        InRun("EventDetailCtrl.choice", game => ShowEvent(game, Well("1:80001")).Tap("Today")),
        InRun("EventDetailCtrl.preview", game => ShowEvent(game, Well("1:80001")).Tap("Coming")),
        InRun("SmallTurnTable", game => ShowSmallTurnTable(game).Advance(1).Tap("ButtonStart")) with { Seconds = 2.5f },
        InRun("ForgeTalents", game => Add(game, "ForgeTalents")),
        InRun("ShopCounter.offers", game => ShowShop(game)),
        InRun("ShopCounter.odds", game => ShowShop(game).Advance(1).Tap("ButtonShopRate")),
        InRun("ShopPurchase", game => Add(game, "ShopPurchase").GetComponent<PanelShopBuyCtrl>()!.ShowBuyItem(1, 101)),
        InRun("Recipe", game => ShowRecipe(game)),
        InRun("OpenRunHint", game => Add(game, "OpenRunHint")),
        InRun("CardGiftHint", game => Add(game, "CardGiftHint")),
        Sample.Of<UIBackPackItemComposite>("empty"),
        Sample.Of<UIBackPackItemComposite>("full", _ =>
        {
            // Gives the items without a higher level a recipe of one part. The rows are changed in
            // place and nothing here restores them.
            foreach (var item in BackpackItemConfTable.Instance.List.Where(item => item.NextHighLevelItem == ""))
                item.ComposeByItems = [104];
        }),
    ];

    /// <summary>Lays one of the templates over the run's screen.</summary>
    public static SceneObject Add(HeadlessGame game, string name) =>
        game.Load<SceneObject>($"sidepanels/{name}")!.CopyTo(game.Run.PanelBuZhen.Transform.Parent, name);

    /// <summary>An event that always works and costs some attack speed.</summary>
    public static BattleEventConf Well(params string[] actions) => new()
    {
        Id = "well",
        Icon = "icons/spring",
        Desc = "An old well. Drink from it?",
        EventOdds = 1,
        EventCostSkills = "91002",
        EventActionLogic = actions,
    };

    /// <summary>Shows the icons "Today" and "Coming" for an event.</summary>
    public static HeadlessGame ShowEvent(HeadlessGame game, BattleEventConf row)
    {
        // The row goes in first, as the two icons below are given just its id.
        BattleEventConfTable.Instance.ReplaceWith(row);
        var icons = Add(game, "EventIcons");
        // Takes the sibling index of the revive control's parent instead of staying where the copy
        // was put.
        icons.Transform.SiblingIndex = game.Run.BattleReviveCtrl.Transform.Parent!.SiblingIndex;
        game.Find<PanelEventHintDayCtrl>().RefreshDayHint("1 / 3");
        game.Find<NeedSelectEventItemCtrl>().RefreshContent(row.Id);
        game.Find<NeedPreHintEventItemCtrl>().RefreshContent(3, row.Id);
        return game.Step(2);
    }

    public static HeadlessGame ShowSmallTurnTable(HeadlessGame game)
    {
        // In place before BuildSkills is called, which is passed no skills itself.
        BattleEventTurnTableSkillPhaseWeightConfTable.Instance.ReplaceWith(new BattleEventTurnTableSkillPhaseWeightConf
        {
            RandomPunishSkills = ["91001"],
            RandomBigRewardSkills = ["81001"],
            RandomNormalRewardSkills = ["80001", "80002"],
        });
        Add(game, "SmallTurnTable").GetComponent<PanelTurnTableCtrl>()!.ShowUI(PanelTurnTableCtrl.BuildSkills(1, hasPunish: true));
        return game;
    }

    /// <summary>Five offers for a player with 5 notes; the second is on sale, the third is kept.</summary>
    public static HeadlessGame ShowShop(HeadlessGame game)
    {
        // Prices rise by 3 from 5: 5, 8, 11, 14, 17. With 5 notes the first offer can just be
        // paid, and so can the second, reduced from 8 to 5.
        game.Run.Money.Add(5);
        int[] items = [104, 101, 107, 210, 113];
        // Replaces the shop of the running game before the counter is refreshed, since
        // RefreshSellItems is passed no offers.
        var shop = BackpackDataService.LatestBackpackData!.ShopData = new();
        shop.SellItem.AddRange(items.Select((item, index) => new ProtoBackpackShopSellingItem
        {
            ObjectId = index + 1,
            SellingPosIndex = index + 1,
            ItemId = item,
            Price = 5 + 3 * index,
            Discounting = index == 1,
            DiscountPrice = 5,
            Reserved = index == 2,
        }));
        var counter = Add(game, "ShopCounter").GetComponent<PanelBackPackBattleShopSellerCtrl>()!;
        counter.RefreshSellItems(playFanPaiEffect: true);
        counter.RefreshShopRefreshPrice(2);
        counter.RefreshAdvButtonState(1);
        return game;
    }

    /// <summary>The short sword is made of a knife and an apple, and makes the next one.</summary>
    public static HeadlessGame ShowRecipe(HeadlessGame game)
    {
        // Both directions are recorded before the panels are asked, as these get just the id 101.
        BackpackItemConfTable.Instance.GetRecord(101)!.ComposeByItems = [104, 9999, 210];
        BackpackItemConfUtil.AddItemCanComposedToAnotherItemRecord(101, 102);
        Add(game, "Recipe");
        game.Find<PanelCompositeInfoCtrl>().ShowHeChengItemNeedInfo(101);
        game.Find<PanelAbleToCompositeCtrl>().ShowAbleToHeChengToItemsInfo(101);
        return game;
    }

    /// <summary>
    /// The run starts when the sample is opened, not when it is listed. Being a Once sample, it has
    /// no taps that lead home and does not open again in the same game.
    /// </summary>
    static Sample InRun(string name, Action<HeadlessGame> open) => Sample.Once(name, game => open(game.StartRun()));
}
