using static zolm.confapi.BackpackStarLightCondType;

namespace Pip.Tests;

public sealed class StarLightingTests : BoardTest
{
    const int Owner = 9001;

    string Lit => CellsThat(cell => cell.starLightGo!.ActiveSelf || cell.starRectLightGo!.ActiveSelf);

    [Fact]
    public void A_neighbour_lights_the_first_star_on_it_and_a_square_star_has_its_own_rule()
    {
        BackpackItemConfTable.Instance.Add(new BackpackItemConf
        {
            Id = Owner,
            Template = "ItemSword1",
            Type = [8],
            SpriteWidth = 1,
            SpriteHeight = 2,
            Quality = 2,
            SpriteStarXYs = "1,0|1,-1|-1,0,1|-1,-1|0,5",
            StarRectLightCondType = SpecifiedItems,
            StarRectLightCondVal = $"{Apple}",
        });
        var owner = Game.GiveItem(Owner, 6);
        foreach (var (item, cell) in new[] { (Sword, 7), (Apple, 5), (Buckler, 10) }) Game.GiveItem(item, cell);

        owner.ShowAroundGeZiStars(true, true);
        Assert.Equal("", Lit);

        Grid.SetClickedItemSceneObject(owner.Root.SceneObject, owner);
        owner.ShowAroundGeZiStars(true, true);
        Assert.Equal(("5,7", "7,10,12"), (Lit, CellsThat(cell => cell.starDarkGo!.ActiveSelf)));

        // Turned clockwise, it lies on 6 and 7, and its right side has come below it.
        owner.Angle = 90;
        owner.Root.Position = (Grid.Cells[6].Root.Position + Grid.Cells[7].Root.Position) / 2;
        owner.ShowAroundGeZiStars(false, true);
        Assert.Equal("1,11,12", CellsThat(cell => cell.starDarkGo!.ActiveSelf));
    }

    [Fact]
    public void Each_rule_tells_neighbours_apart()
    {
        (BackpackStarLightCondType Rule, string Value, int Lights, int Fails)[] rules =
        [
            (DefaultSameCategory, "", Sword + 1, Sword), (SpecifiedItemTypes, "5|4", Apple, Dagger),
            (SpecifiedItemQualities, "3", Ham, Apple),
            (ItemWithTriggerSpeed, "", Apple, Ruby), (AnyItem, "", 0, Sword), (EmptyOnly, "", 0, Apple), (EmptyOrTypes, "4", Apple, Ruby),
        ];
        var sword = BackpackItemConfTable.Instance.GetRecord(Sword)!;
        Assert.All(rules, rule => Assert.Equal([true, false], new[] { rule.Lights, rule.Fails }
            .Select(other => UIBackpackChessBoardStarHelper.IsStarAbleToLight(sword, excludeSelf: 1, rule.Rule, rule.Value, $"{other}"))));
    }

    [Fact]
    public void Neighbours_that_complete_a_recipe_are_linked_to_the_largest_and_serve_once()
    {
        BackpackItemConfTable.Instance.Add(
            new() { Id = 9001, ComposeByItems = [Apple, Ruby] },
            new BackpackItemConf { Id = 9002, ComposeByItems = [Apple, Apple, Sword] });
        BackpackItemConfUtil.GetAbleToBeUsedForComposedList().AddRange([Apple, Sword]);
        foreach (var product in new[] { 9001, 9002 }) BackpackItemConfUtil.AddItemCanComposedToAnotherItemRecord(Apple, product);
        UIBackPackHelp.SetMenu(UIBackPackHelp.MenuLiuPai);
        UIManager.OpenUIAsync<UIBackPackHelp>();
        var view = Game.Advance(1).Find<BackPackZhenRongViewCtrl>();

        // The apple on 1 is locked, and the one on 12 finds its neighbours taken.
        (int Item, int Cell)[] places = [(Apple, 6), (Apple, 1), (Apple, 0), (Sword, 2), (Apple, 12)];
        var records = places.Select((place, index) =>
            new ProtoBackpackItem { ObjectId = index + 1, ItemId = place.Item, SpaceIndex = place.Cell, ComposeLocked = place.Cell == 1 });
        view.StartTask(view.InitBackPackItems(new() { Item = { records } }));
        Game.Advance(1);
        view.ShowHeChengOKEffects();
        view.ShowHeChengOKEffects();

        Game.Step();
        var lines = view.GetComponentsInChildren<LineRenderer>().Select(line => (line.Points[0], line.Points[1]));
        Assert.Equal([(At(4), At(1)), (At(4), At(3))], lines);

        Vector3 At(int objectId) => view.GetBackPackItemGeZiCtrlByObjectId(objectId)!.Root.Position;
    }
}
