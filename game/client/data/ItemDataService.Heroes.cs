namespace ScriptsGame.DataService;

// A hero is the item of the hero category whose item id is the hero's code. A record at a count of 0 is still an owned hero.
public sealed partial class ItemDataService
{
    /// <summary>Whether the hero has a next level and the player can pay for it.</summary>
    public static bool IsHeroAbleToUpLevel(int heroId) =>
        PlayableHero(heroId) is { } hero
        && HeroGeneralLevelConfTable.Instance.GetRecord((AttributesOf(heroId)?.GeneralLevel ?? 0) + 1) is { } next
        && Purse.CanPayServer(
            (ItemCategoryConf.Item, StringUtils.ToInt32(hero.FragmentItemId), next.CostSelfCardFragment),
            (ItemCategoryConf.Item, ItemConf.Coin, next.CostGold));

    /// <summary>Whether the hero has a next star and the player can pay for it.</summary>
    public static bool IsHeroAbleToUpStar(int heroId) =>
        PlayableHero(heroId) != null
        && HeroStarLevelConfTable.Instance.GetRecord(heroId, (AttributesOf(heroId)?.StarLevel ?? 0) + 1) is { } next
        && Purse.CanPayServer((ItemCategoryConf.Hero, heroId, next.CostSelfCard), (ItemCategoryConf.Item, ItemConf.Coin, next.CostGold));

    public ProtoItemInfo? GetHero(string heroCode) => GetItem(ItemCategoryConf.Hero, StringUtils.ToInt32(heroCode));

    public int GetHeroStarLevel(string heroCode) => GetHero(heroCode)?.HeroAttrInfo?.StarLevel ?? 0;

    static HeroConf? PlayableHero(int heroId) => HeroConfTable.Instance.GetRecord(heroId) is { RoleClass: not 0 } row ? row : null;

    static ProtoHeroAttrInfo? AttributesOf(int heroId) => Instance.GetItem(ItemCategoryConf.Hero, heroId)?.HeroAttrInfo;
}
