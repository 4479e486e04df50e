using System.Globalization;

namespace ScriptsGame.DataService;

public sealed partial class ItemDataService
{
    static IEnumerable<ProtoItemInfo> Heroes => ItemsById.Value.Values.Where(item => item.ItemType == ItemCategoryConf.Hero);

    public static List<ProtoItemInfo> GetAllHeroes() => [.. Heroes];

    public static bool HasHeroAbleToUpLevel() => AnyHero(IsHeroAbleToUpLevel);

    public static bool HasHeroAbleToUpStarLevel() => AnyHero(IsHeroAbleToUpStar);

    public bool HasHero(string heroCode) => GetHero(heroCode) != null;

    public int GetHeroLevel(string heroCode) => GetHero(heroCode)?.HeroAttrInfo?.GeneralLevel ?? 0;

    public int GetTotalOwnHeroCount() => Heroes.Count();

    /// <summary>The rows of the owned heroes that are open to play.</summary>
    public List<HeroConf> GetOwnHeroesConfList() => GetOwnHeroesConfListExcludeInTroops(null);

    /// <param name="troops">The unique ids of the heroes to leave out.</param>
    public List<HeroConf> GetOwnHeroesConfListExcludeInTroops(List<string>? troops) =>
    [
        .. Heroes.Where(hero => troops?.Contains(hero.Id.ToString(CultureInfo.InvariantCulture)) != true)
            .Select(hero => HeroConfTable.Instance.GetRecord(hero.ItemId))
            .OfType<HeroConf>()
            .Where(row => row.OpenFlag == 1),
    ];

    // A plain loop, as red dots keep asking.
    static bool AnyHero(Func<int, bool> test)
    {
        foreach (var item in ItemsById.Value.Values)
            if (item.ItemType == ItemCategoryConf.Hero && test(item.ItemId)) return true;
        return false;
    }
}
