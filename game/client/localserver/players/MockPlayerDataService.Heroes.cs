/*
 * Handles buying, switching and upgrading heroes for the local server. Each handler checks the
 * request first and throws to refuse it, which ServerMocker turns into an error push or a hint.
 * Where there is a price, Charge either takes all of it or throws, so the hero changes only once
 * it is paid. The pushes about changed items therefore set out before the reply.
 */
namespace Zolm.Logic.Ui.MockServer;

public static partial class MockPlayerDataService
{
    /// <summary>Sells a hero that the player doesn't own, and replies.</summary>
    public static void handleProtoBackpackBuyHeroDirectlyReq(ProtoBackpackBuyHeroDirectlyReq req)
    {
        const string note = "directbuy";
        // A record with a count of 0 still counts as owned, so a hero whose copies were all spent
        // can't be bought again.
        BusinessException.RefuseIf(MockDb.getPlayerItem(ItemCategoryConf.Hero, req.HeroConfId) is not null);
        var hero = HeroConfTable.Instance.Dict[req.HeroConfId];
        BusinessException.RefuseIf(hero.BuyType == 0 || hero.BuyPrice <= 0);
        // Unpacking can throw, so it comes before the charge; a failure here costs the player
        // nothing.
        var goods = Items.Unpack([new(ItemCategoryConf.Hero, hero.Code, 1)]);

        Items.Charge(LogAction.DoMarketEx, note, new RewardItem(ItemCategoryConf.Item, hero.BuyType, hero.BuyPrice));
        Items.Grant(goods, LogAction.DoMarketEx, note, push: true);
        ServerMocker.Push(new ProtoBackpackBuyHeroDirectlyRes { HeroConfId = req.HeroConfId });
    }

    /// <summary>Makes another of the player's heroes the one who plays.</summary>
    public static ProtoSwitchBackpackClassRes ProtoSwitchBackpackClassReq(ProtoSwitchBackpackClassReq req)
    {
        var hero = OwnedHero(req.HeroObjectId, GameExceptionCode.INVALID_OPERATION);
        var run = MockBackpackService.backpackService.switchRoleClass(hero);
        notifyPlayerHeadIconChanged($"{hero.itemId}");
        return new() { HeroObjectId = req.HeroObjectId, BackpackData = MockBackpackService.toProtoBackpackData(run) };
    }

    /// <summary>Raises a hero by one level, for fragments and coins.</summary>
    public static ProtoDoUpgradeLevelRes ProtoDoUpgradeLevelReq(ProtoDoUpgradeLevelReq req)
    {
        var hero = OwnedHero(req.HeroUniqueId, GameExceptionCode.ILLEGAL_PARAMETER);
        var next = HeroGeneralLevelConfTable.Instance.GetRecord(hero.normalLevel + 1);
        // No row for the next level means the hero is at the top, and the request is refused
        // before anything is taken.
        BusinessException.RefuseIf(next is null);
        var fragmentId = StringUtils.ToInt32(HeroConfTable.Instance.Dict[hero.itemId].FragmentItemId);

        var fragments = new RewardItem(ItemCategoryConf.Item, fragmentId, next.CostSelfCardFragment);
        // Both costs go into one call, so a player with enough fragments but too few coins loses
        // neither. The row read is that of the level to reach: going from 3 to 4 pays the costs of
        // row 4.
        Items.Charge(LogAction.HeroUpLevel, $"升级-{next.Level}", fragments, Coins(next.CostGold));
        hero.normalLevel++;
        SaveAndAnnounce(hero, LogAction.HeroUpLevel);
        return new() { HeroCode = req.HeroCode, HeroUniqueId = req.HeroUniqueId, Level = hero.normalLevel };
    }

    /// <summary>Raises a hero by one star, for copies of that hero and coins. A hero whose last copy goes is still owned.</summary>
    public static ProtoDoUpgradeStarLevelRes ProtoDoUpgradeStarLevelReq(ProtoDoUpgradeStarLevelReq req)
    {
        var hero = OwnedHero(req.HeroUniqueId, GameExceptionCode.ILLEGAL_PARAMETER);
        var next = HeroStarLevelConfTable.Instance.GetRecord(hero.itemId, hero.starLevel + 1);
        BusinessException.RefuseIf(next is null);

        // The copies are counted on a warehouse record of this same hero. With a count of 1 and a
        // cost of 1 it drops to 0 but stays stored, so the star still has a record to land on.
        var copies = new RewardItem(ItemCategoryConf.Hero, hero.itemId, next.CostSelfCard);
        Items.Charge(LogAction.HeroUpStar, "升星", copies, Coins(next.CostGold));
        hero.starLevel++;
        SaveAndAnnounce(hero, LogAction.HeroUpStar);
        return new() { HeroCode = req.HeroCode, HeroUniqueId = req.HeroUniqueId, StarLevel = hero.starLevel };
    }

    /// <summary>
    /// Refuses an unknown id, a record that is no hero, and a hero missing from the configuration,
    /// so callers may look up its itemId there directly.
    /// </summary>
    static PlayerItemsBean OwnedHero(long id, int refusalCode) =>
        MockDb.GetPlayerItemsDb().FindHero(id) ?? throw BusinessException.create(refusalCode);

    static RewardItem Coins(int count) => new(ItemCategoryConf.Item, ItemConf.Coin, count);

    /// <summary>
    /// Charge saved before the level or star rose, so the raised value needs this save of its own.
    /// </summary>
    static void SaveAndAnnounce(PlayerItemsBean hero, LogAction action)
    {
        MockDb.SaveItemsToDbDisk();
        Items.pushPlayerItemExtraDataChangeNotifyRes(hero, action);
    }
}
