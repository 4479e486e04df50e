using System.Globalization;

namespace ScriptsGame.DataService;

// A hero is the item of the hero category whose item id is the hero's code. A record at a count of 0 is still an owned hero.
public sealed partial class ItemDataService
{
    static IEnumerable<ProtoItemInfo> Heroes => ItemsById.Value.Values.Where(item => item.ItemType == ItemCategoryConf.Hero);

    [Offered] public static List<ProtoItemInfo> GetAllHeroes() => [.. Heroes];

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

    [Offered] public static bool HasHeroAbleToUpLevel() => AnyHero(IsHeroAbleToUpLevel);

    [Offered] public static bool HasHeroAbleToUpStarLevel() => AnyHero(IsHeroAbleToUpStar);

    public ProtoItemInfo? GetHero(string heroCode) => GetItem(ItemCategoryConf.Hero, StringUtils.ToInt32(heroCode));

    public bool HasHero(string heroCode) => GetHero(heroCode) != null;

    [Offered] public int GetHeroLevel(string heroCode) => GetHero(heroCode)?.HeroAttrInfo?.GeneralLevel ?? 0;

    public int GetHeroStarLevel(string heroCode) => GetHero(heroCode)?.HeroAttrInfo?.StarLevel ?? 0;

    [Offered] public int GetTotalOwnHeroCount() => Heroes.Count();

    /// <summary>The rows of the owned heroes that are open to play.</summary>
    [Offered] public List<HeroConf> GetOwnHeroesConfList() => GetOwnHeroesConfListExcludeInTroops(null);

    /// <param name="troops">The unique ids of the heroes to leave out.</param>
    public List<HeroConf> GetOwnHeroesConfListExcludeInTroops(List<string>? troops) =>
    [
        .. Heroes.Where(hero => troops?.Contains(hero.Id.ToString(CultureInfo.InvariantCulture)) != true)
            .Select(hero => HeroConfTable.Instance.GetRecord(hero.ItemId))
            .OfType<HeroConf>()
            .Where(row => row.OpenFlag == 1),
    ];

    static HeroConf? PlayableHero(int heroId) => HeroConfTable.Instance.GetRecord(heroId) is { RoleClass: not 0 } row ? row : null;

    static ProtoHeroAttrInfo? AttributesOf(int heroId) => Instance.GetItem(ItemCategoryConf.Hero, heroId)?.HeroAttrInfo;

    // A plain loop, as red dots keep asking.
    static bool AnyHero(Func<int, bool> test)
    {
        foreach (var item in ItemsById.Value.Values)
            if (item.ItemType == ItemCategoryConf.Hero && test(item.ItemId)) return true;
        return false;
    }
}
