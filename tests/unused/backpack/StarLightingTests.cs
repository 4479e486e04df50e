/*
 * Checks which star cells around an item light up, and the effects that follow from it. Most tests
 * place one owner through GiveOwner, put neighbours on its star cells, call ShowAroundGeZiStars
 * and read the lit cells as a list of numbers. Stars light only for the clicked item, so the owner
 * must be clicked before each reading. The last test leaves the owner out and checks the lines
 * that link the parts of a recipe.
 */
using static zolm.confapi.BackpackStarLightCondType;

namespace Pip.Tests;

/// <summary>
/// Cells are numbered by rows of five, so 11 lies below 6. A star is written as x,y from the item's
/// upper left cell, with x to the right and y upwards; a third part of 1 makes it a square star.
/// For an owner on 6 and 11, "1,0" is cell 7 and "-1,-1" is cell 10.
/// </summary>
public sealed class StarLightingTests : BoardTest
{
    const int Owner = 9001;

    /// <summary>
    /// Counts plain and square lights alike, so a test that cares for the kind must look at the
    /// cell itself.
    /// </summary>
    string Lit => CellsThat(cell => cell.starLightGo!.ActiveSelf || cell.starRectLightGo!.ActiveSelf);

    [Fact]
    public void A_neighbour_lights_the_first_star_on_it_and_a_square_star_has_its_own_rule()
    {
        var owner = GiveOwner(new()
        {
            Type = [8],
            SpriteStarXYs = "1,0|1,-1|-1,0,1|-1,-1|0,5",
            StarRectLightCondType = SpecifiedItems,
            StarRectLightCondVal = $"{Apple}",
        });
        // GiveOwner leaves the owner clicked. Without that, the matching neighbours light nothing.
        Grid.SetClickedItemSceneObject(null, null);
        foreach (var (item, cell) in new[] { (Sword, 7), (Apple, 5), (Buckler, 10) }) Game.GiveItem(item, cell);

        owner.ShowAroundGeZiStars(true, true);
        Assert.Equal("", Lit);

        Grid.SetClickedItemSceneObject(owner.Root.SceneObject, owner);
        owner.ShowAroundGeZiStars(true, true);
        // The sword covers 7 and 12 but lights only the first star on it. The apple lights the
        // square star on 5 by the rule for square stars, and the buckler on 10 meets no rule. The
        // star at "0,5" falls off the board and is left out.
        Assert.Equal(("5,7", "7,10,12"), (Lit, CellsThat(cell => cell.starDarkGo!.ActiveSelf)));

        // Turned clockwise, it lies on 6 and 7, and its right side has come below it.
        owner.Angle = 90;
        owner.Root.Position = (Grid.Cells[6].Root.Position + Grid.Cells[7].Root.Position) / 2;
        owner.ShowAroundGeZiStars(false, true);
        // "1,0" has gone from 7 to 12, "1,-1" from 12 to 11 and "-1,-1" from 10 to 1.
        Assert.Equal("1,11,12", CellsThat(cell => cell.starDarkGo!.ActiveSelf));
    }

    [Fact]
    public void Each_rule_tells_neighbours_apart()
    {
        const int Plain = 9002, Opener = 9003, Ticker = 9004, Crafted = 9005, Card = 9006;
        BackpackSkillEffectConfTable.Instance.Add(
            new() { Code = "opens", TriggerType = BackpackTriggerType.CheckEventBattleStart },
            new BackpackSkillEffectConf { Code = "ticks", TriggerType = BackpackTriggerType.TimePerSecond, Odds = .5f });
        // Each row has just the trait that one rule looks for. "missing" has no effect row and
        // must not stop the search before "opens". The card has no effects and passes
        // ItemWithTriggerSpeed by its type alone.
        BackpackItemConfTable.Instance.Add(
            new() { Id = Plain },
            new() { Id = Opener, EffectsBag = ["missing", "opens"] },
            new() { Id = Ticker, EffectsBag = ["ticks"] },
            new() { Id = Crafted, ComposeByItems = [Apple] },
            new BackpackItemConf { Id = Card, Type = [(int)BackpackItemType.PlayingCard] });
        (BackpackStarLightCondType Rule, string Value, int Lights, int Fails)[] rules =
        [
            (DefaultSameCategory, "", Sword + 1, Sword), (SpecifiedItemTypes, "5|4", Apple, Dagger),
            (SpecifiedItemQualities, "3", Ham, Apple), (ItemAbleToActivate, "", Opener, Plain),
            (ItemEffectTriggerTypeBattleStart, "", Opener, Ticker), (ItemWithTriggerRate, "", Ticker, Opener),
            (ItemWithTriggerSpeed, "", Ticker, Opener), (ItemWithTriggerSpeed, "", Card, Plain), (ItemByCrafted, "", Crafted, Plain),
            (AnyItem, "", 0, Sword), (EmptyOnly, "", 0, Apple), (EmptyOrTypes, "4", Apple, Ruby),
        ];
        var sword = BackpackItemConfTable.Instance.GetRecord(Sword)!;
        // Each rule is asked about one neighbour that lights the star and one that does not. With
        // excludeSelf at 1 the sword does not count as its own neighbour, which is why it fails
        // under DefaultSameCategory and AnyItem.
        Assert.All(rules, rule => Assert.Equal([true, false], new[] { rule.Lights, rule.Fails }.Select(other =>
            UIBackpackChessBoardStarHelper.IsStarAbleToLight(false, sword, excludeSelf: 1, rule.Rule, rule.Value, $"{other}"))));
    }

    /// <summary>
    /// The rows name no star cells, so the kind of item supplies the star. Turned by 90 the owner
    /// lies on 6 and 7, its top end on 7: the potion's star is then above that end, on 2, and the
    /// card's is beyond it, on 8. At 180 the card's star is below 11, on 16.
    /// </summary>
    [Theory]
    [InlineData(BackpackItemType.Potion, 0, 1)]
    [InlineData(BackpackItemType.Potion, 90, 2)]
    [InlineData(BackpackItemType.Potion, 270, 1)]
    [InlineData(BackpackItemType.PlayingCard, 0, 1)]
    [InlineData(BackpackItemType.PlayingCard, 90, 8)]
    [InlineData(BackpackItemType.PlayingCard, 180, 16)]
    public void A_potions_star_stays_above_it_and_a_cards_turns_with_it(BackpackItemType kind, int angle, int starCell)
    {
        var owner = GiveOwner(new() { Type = [(int)kind], StarLightCondType = AnyItem }, angle);
        var apple = Game.GiveItem(Apple, starCell);
        owner.ShowAroundGeZiStars(true, true);

        Assert.Equal($"{starCell}", Lit);
        var cell = Grid.Cells[starCell];
        if (kind == BackpackItemType.Potion)
        {
            var light = Assert.Single(Game.FindAll("potionStarLightEffectGo")).Transform;
            // Measured in the cell's own space, so the position and scale of the board do not
            // matter.
            Assert.Equal(0, Vector3.Distance(new(0, -100, 0), cell.Root.InverseTransformPoint(light.Position)), tolerance: .1);
        }
        else
        {
            // A card keeps a record under its owner's object id, which names the lit neighbour and
            // its cell.
            var light = Grid.ItemEffectsCtrl.PlayingCardStarLights[IdOf(owner)];
            Assert.Equal((IdOf(apple), starCell), (light.StarLightObjectId, light.StarGeZiIndex));
        }

        Grid.ShowStarLightedItemsActivatedEffects();
        Game.Advance(.25);
        // The star swells from its usual scale of 150 and is back there .55 seconds after the
        // start.
        Assert.InRange(cell.starLightGo!.Transform.LocalScale.X, 170, 180);
        Game.Advance(.3);
        Assert.Equal(150, cell.starLightGo.Transform.LocalScale.X, tolerance: .1);
    }

    [Fact]
    public void A_star_for_empty_cells_needs_a_bag_under_it()
    {
        var owner = GiveOwner(new() { SpriteStarXYs = "1,0|-1,0|0,1", StarLightCondType = EmptyOnly });
        var bag = Game.GiveItem(Apple, 7);
        // The apple serves as a bag on 7. Cell 5 holds a ruby and cell 1 has no bag, so of the
        // three stars only the one on 7 lights.
        bag.Root.SceneObject.Tag = bag.SceneObject.Tag = BackPackItemGeZiCtrl.TAG_ITEM_BAG;
        Game.GiveItem(Ruby, 5);
        owner.ShowAroundGeZiStars(true, true);
        Assert.Equal("7", Lit);
    }

    [Fact]
    public void Neither_a_gem_in_a_socket_nor_the_item_in_the_hand_nor_a_red_cell_lights_a_star()
    {
        var owner = GiveOwner(
            new() { SpriteStarXYs = "1,0|-1,0", StarLightCondType = SpecifiedItems, StarLightCondVal = $"{Ruby}|{Apple}" });
        var gem = Game.GiveItem(Ruby);
        Game.DragOnto(gem, Game.GiveItem(Bow, 2));
        // The ruby is on the owner's list, but in a socket of the bow it does not count as a
        // neighbour.
        Assert.Equal((ItemPlace.Socket, ""), (gem.Place, LitByOwner()));

        // The apple lights cell 5 only once it is let go and has settled.
        Game.HoldOverCell(Game.GiveItem(Apple), 5);
        Assert.Equal("", LitByOwner());
        Game.Release().SettleBoard();
        Assert.Equal("5", LitByOwner());

        Game.HoldOverCell(Game.GiveItem(Buckler), 5);
        // The buckler held over the apple's cell turns it red, and the star there goes dark again.
        Assert.Equal((true, ""), (Grid.Cells[5].IsRed, LitByOwner()));

        string LitByOwner()
        {
            // Giving or holding another item can change which one is clicked, so the owner is
            // clicked again before each reading.
            Grid.SetClickedItemSceneObject(owner.Root.SceneObject, owner);
            owner.ShowAroundGeZiStars(true, true);
            return Lit;
        }
    }

    /// <summary>
    /// The turn takes the plain star from 7 to 12 and the square one from 10 to 1, the same cells
    /// that the lights use.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 10)]
    [InlineData(90, 12, 1)]
    public void The_markers_that_an_item_carries_lie_on_its_star_cells(int angle, int plainCell, int squareCell)
    {
        var owner = GiveOwner(new() { SpriteStarXYs = "1,0|-1,-1,1" }, angle);
        // The markers are made hidden, so they must be switched on before they are looked for.
        BackPackGeZiUtil.GenerateItemAroundStars(Grid.geZiStarItemTemplateGo!, owner, hideOnCreate: true);
        BackPackGeZiUtil.SetAllStarsShowHideState(owner.Root, show: true);

        foreach (var (shape, cell) in new[] { ("StarDark", plainCell), ("RectDark", squareCell) })
        {
            var marker = Assert.Single(Game.FindAll($"geZiStarItemTemplateGo/{shape}")).Transform;
            // A marker must lie within .1 of the cell's middle, in the cell's own space.
            Assert.Equal(0, Grid.Cells[cell].Root.InverseTransformPoint(marker.Position).Length(), tolerance: .1);
        }
    }

    [Fact]
    public void Neighbours_that_complete_a_recipe_are_linked_to_the_largest_and_serve_once()
    {
        BackpackItemConfTable.Instance.Add(
            new() { Id = 9001, ComposeByItems = [Apple, Ruby] },
            new BackpackItemConf { Id = 9002, ComposeByItems = [Apple, Apple, Sword] });
        // The lists of ingredients and of their products are kept apart from the item table, so
        // the new recipes are entered here too.
        BackpackItemConfUtil.GetAbleToBeUsedForComposedList().AddRange([Apple, Sword]);
        foreach (var product in new[] { 9001, 9002 }) BackpackItemConfUtil.AddItemCanComposedToAnotherItemRecord(Apple, product);
        UIBackPackHelp.SetMenu(UIBackPackHelp.MenuLiuPai);
        UIManager.OpenUIAsync<UIBackPackHelp>();
        var view = Game.Advance(1).Find<BackPackZhenRongViewCtrl>();

        // The apple on 1 is locked, and the one on 12 finds its neighbours taken.
        (int Item, int Cell)[] places = [(Apple, 6), (Apple, 1), (Apple, 0), (Sword, 2), (Apple, 12)];
        // Object ids follow the order of the list from 1: the sword is 4 and the apples are 1, 2,
        // 3 and 5. No ruby is placed, so only recipe 9002 can be complete.
        var records = places.Select((place, index) =>
            new ProtoBackpackItem { ObjectId = index + 1, ItemId = place.Item, SpaceIndex = place.Cell, ComposeLocked = place.Cell == 1 });
        view.StartTask(view.InitBackPackItems(new() { Item = { records } }));
        Game.Advance(1);
        view.ShowHeChengOKEffects();
        // A second call must replace the lines of the first and not double them.
        view.ShowHeChengOKEffects();

        Game.Step();
        var lines = view.GetComponentsInChildren<LineRenderer>().Select(line => (line.Points[0], line.Points[1]));
        // Both lines start at the sword and lead to the apples on 6 and 0, which makes the two
        // apples and one sword of 9002.
        Assert.Equal([(At(4), At(1)), (At(4), At(3))], lines);

        Vector3 At(int objectId) => view.GetBackPackItemGeZiCtrlByObjectId(objectId)!.Root.Position;
    }

    /// <summary>A tapped item of one by two cells, with its upper left corner on cell 6.</summary>
    BackPackItemGeZiCtrl GiveOwner(BackpackItemConf row, int angle = 0)
    {
        (row.Id, row.Template, row.SpriteWidth, row.SpriteHeight, row.Quality) = (Owner, "ItemSword1", 1, 2, 2);
        // The row must be in the table before an item with its id can be given.
        BackpackItemConfTable.Instance.Add(row);
        var owner = Game.GiveItem(Owner, 6);
        // Puts the item on cell 6 again, this time at the wanted angle and without the flight, so
        // that tests can read the board at once.
        Grid.PutBackBackItemToGeZiIndex(Grid.Cells[6], owner, angle, showPutFlyEffect: false);
        Grid.SetClickedItemSceneObject(owner.Root.SceneObject, owner);
        return owner;
    }
}
