using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.ItemCategoryConf;

namespace Pip.Tests;

public partial class ItemDataServiceTests
{
    const int Fragment = 50;

    [Theory]
    [InlineData(0, 3, 2, 10, true, true)]
    [InlineData(0, 2, 2, 10, false, true)]
    [InlineData(0, 3, 1, 10, true, false)]
    [InlineData(0, 3, 2, 9, false, false)]
    [InlineData(1, 3, 2, 10, false, false)]
    public void A_hero_can_rise_when_there_is_a_next_step_and_all_of_it_can_be_paid(
        int reached, int fragments, int copies, int coins, bool toLevel, bool toStar)
    {
        Use(
            HeroConfTable.Of(new HeroConf { Code = Pip, RoleClass = 1, FragmentItemId = $"{Fragment}" }),
            HeroGeneralLevelConfTable.Of(new HeroGeneralLevelConf { Level = 1, CostSelfCardFragment = 3, CostGold = 10 }),
            HeroStarLevelConfTable.Of(new HeroStarLevelConf { HeroCode = Pip, StarLevel = 1, CostSelfCard = 2, CostGold = 10 }));
        var hero = Change(Hero, Pip, copies);
        hero.HeroAttrInfo = new() { GeneralLevel = reached, StarLevel = reached };
        Push(hero);
        Store(Hero, Pip, copies);
        Store(Item, Fragment, fragments);
        Store(Item, ItemConf.Coin, coins);

        Assert.Equal((toLevel, toStar), (ItemDataService.HasHeroAbleToUpLevel(), ItemDataService.HasHeroAbleToUpStarLevel()));
    }

    static void Store(int category, int id, long count) => MockDb.GetPlayerItemsDb().save(
        new() { id = id, itemCategory = category, itemId = id, count = count, serverCount = count });
}
