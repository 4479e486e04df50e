/*
 * Goes over the backpack items row by row, then over what only shows across rows: the chains of
 * levels and the prices for climbing them. CheckShape treats an item's shape as a set of grid
 * cells and uses a flood fill to find loose parts and holes. CheckStarCondition chooses the rule
 * for a star's values by the kind of its condition. The tables for upgrade prices, skill effects
 * and first weapons are checked at the end.
 */
using ScriptsGame.Util;
using Zolm.Logic.Ui;

namespace Pip.Content;

/// <summary>Backpack items: their shapes, chains and references, and the numbers without which a battle hangs.</summary>
sealed class ItemCheck : TableCheck
{
    // The cooldown task waits for the cooldown less the throw's 0.2 s.
    const float ShortestCooldown = 0.4f;

    /// <summary>The fourth row of a board opens late.</summary>
    const int RowsOfEveryBoard = 3;

    protected override void Check()
    {
        // Ignores case, so "Sword" and "sword" count as the same template.
        var templates = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var item in Each<BackpackItemConf>())
        {
            Field(item.Template).Required().Must(templates.Add, "belongs to an earlier row");
            Field(item.Quality).Code<BackpackItemQuality>();
            Field(item.Type).Required().Code<BackpackItemType>();
            Field(item.RoleClassType).Code<RoleClass>();
            Field(item.SpriteWidth).Between(1, BackPackGeZiManager.bagWidth);
            Field(item.SpriteHeight).Between(1, RowsOfEveryBoard);
            CheckShape(item);
            Field(item.SpriteStarXYs).Split('|').Entries("x,y[,kind]", star => Array.ForEach(star, part => part.Whole()), ',');
            CheckStarCondition(item.StarLightCondType, Field(item.StarLightCondVal).Split('|'));
            CheckStarCondition(item.StarRectLightCondType, Field(item.StarRectLightCondVal).Split('|'));
            Field(item.ComposeByItems).Row<BackpackItemConf>();
            Field(item.ShopSellNeedItem).UnlessZero().Row<BackpackItemConf>();
            Field(item.EffectsBag).Row<BackpackSkillEffectConf>();
            Field(item.ReleaseSkillCode).Row<SkillConf>();
            // A name X is valid if the panel's class has a public field ExplainXGo.
            Field(item.ExtraDisplayExplainsUI)
                .Must(name => typeof(BackPackItemDescCtrl).GetField($"Explain{name}Go") is not null, "is no explanation of the panel");
            Field(item.ThrowEffect).BattleActions();
            Field(item.HitTargetEffect).BattleActions();

            // Bags and items that act on their owner skip the two rules below, so put rules that
            // concern them above this line.
            if (item.AffectTarget == BattleAffectTarget.MySelf || BackpackItemConfUtil.IsBag(item)) continue;
            Field(item.FlySpeed).Above(0);
            Field(item.CoolDownTime).AtLeast(ShortestCooldown);
        }
        CheckChains();
        NeedUpgradePrices();

        foreach (var price in Each<BackpackItemQualityUpgradePriceConf>()) Field(price.Price).AtLeast(1);
        foreach (var effect in Each<BackpackSkillEffectConf>())
        {
            Field(effect.TriggerCondType1).Code<BackpackTriggerConditionType>();
            Field(effect.TriggerCondType2).Code<BackpackTriggerConditionType>();
        }
        foreach (var weapon in Each<PlayerInitWeaponConf>())
        {
            Field(weapon.BackpackItemId).Row<BackpackItemConf>();
            // Currency demands an item that players can get; the second rule narrows this to the
            // three ids that have a picture.
            Field(weapon.BuyItemId).Currency().Must(id => id is "1" or "2" or "9", "has no picture beside the price");
            Field(weapon.BuyPrice).AtLeast(1);
        }
    }

    void CheckChains()
    {
        // An id that is unknown or empty gives no entry, which ends the walk below with null.
        var nextById = Tables.Rows<BackpackItemConf>().ToLookup(item => $"{item.Id}", item => item.NextHighLevelItem);
        var taken = new HashSet<string>();
        foreach (var item in Each<BackpackItemConf>())
        {
            // Also stops the walk: Add is false at the first repeat. In A to B to C to B, the walk
            // from A ends with B and C and A is not blamed, while B and C find themselves in their
            // own chains.
            var chain = new HashSet<string>();
            var next = item.NextHighLevelItem;
            while (next is not null && chain.Add(next)) next = nextById[next].FirstOrDefault();

            var link = Field(item.NextHighLevelItem).Row<BackpackItemConf>().Holds(!chain.Contains($"{item.Id}"), "the chain loops");
            // Disabled items don't claim their next level, so one may point to the same item as an
            // enabled one.
            if (item.Disable != 1) link.Must(taken.Add, "is already the next level of another item");
        }
    }

    // Without its price, a level can't be bought at home.
    void NeedUpgradePrices()
    {
        // Keeps the items from which a player can climb, so the top of a chain asks for no price.
        var rising = Tables.ItemChains().Select(levels => levels.Where(item => item is { Disable: not 1, NextHighLevelItem: not "" }));
        // Levels count from 1 within a chain: with two items to climb from, prices for levels 1
        // and 2 are needed. Chains of one quality share them, hence Distinct.
        NeedRows<BackpackItemQualityUpgradePriceConf>(
            rising.SelectMany(levels => levels.Select((item, below) => (object)(item.Quality, below + 1))).Distinct());
    }

    void CheckShape(BackpackItemConf item)
    {
        // Columns run from 0 to the right, rows from 0 downwards into the negative: an item 2 wide
        // and 3 high has lastColumn 1 and lastRow -2.
        var (lastColumn, lastRow) = (BackpackItemConfUtil.GetSpriteWidth(item) - 1, 1 - BackpackItemConfUtil.GetSpriteHeight(item));
        var cells = new HashSet<(int X, int Y)>();
        Field(item.SpriteTakeUpXYs).Split('|').Entries("x,y", cell =>
        {
            // Passed gives null for a part that broke a rule, so a faulty cell is reported but
            // left out of the shape.
            var (x, y) = (cell[0].Whole().Between(0, lastColumn).Passed(), cell[1].Whole().Between(lastRow, 0).Passed());
            if (x is { } column && y is { } row) cells.Add((column, row));
        }, ',');

        // Without a shape, an item fills its box.
        if (item.SpriteTakeUpXYs == "") return;
        // Cells can't lie outside the box, so together with the next rule this makes the box fit
        // the shape tightly on its far sides.
        Field(item.SpriteWidth).Holds(cells.Any(cell => cell.X == lastColumn), "is wider than the shape");
        Field(item.SpriteHeight).Holds(cells.Any(cell => cell.Y == lastRow), "is higher than the shape");
        // The empty cells of the box and of a frame one cell wide around it. For a box of 2 by 2,
        // x runs from -1 to 2 and y from -2 to 1. The frame joins all the emptiness outside, so
        // any part cut off from it is a hole.
        var around =
            from x in Enumerable.Range(-1, lastColumn + 3)
            from y in Enumerable.Range(lastRow - 1, 3 - lastRow)
            where !cells.Contains((x, y))
            select (x, y);
        // Only sides connect, so cells that touch at a corner fall apart, and an empty cell that
        // meets the outside only at a corner counts as a hole.
        Field(item.SpriteTakeUpXYs).Holds(IsOnePiece(cells), "falls apart").Holds(IsOnePiece(around), "has a hole");
    }

    /// <summary>Whether the cells hang together by their sides.</summary>
    static bool IsOnePiece(IEnumerable<(int X, int Y)> cells)
    {
        // A copy, because the search empties it while the caller still needs its cells. An empty
        // set counts as one piece.
        var left = cells.ToHashSet();
        var reached = new Stack<(int X, int Y)>(left.Take(1));
        while (reached.TryPop(out var cell))
        {
            // Fails for cells outside the set and for those already visited, which is what brings
            // the search to an end.
            if (!left.Remove(cell)) continue;
            foreach (var side in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) }) reached.Push((cell.X + side.Item1, cell.Y + side.Item2));
        }
        return left.Count == 0;
    }

    /// <summary>
    /// EmptyOrTypes may have no values, so it lacks Required; conditions not listed here leave
    /// their values unchecked.
    /// </summary>
    static void CheckStarCondition(BackpackStarLightCondType condition, Cell values) => _ = condition switch
    {
        BackpackStarLightCondType.SpecifiedItemTypes => values.Required().Code<BackpackItemType>(),
        BackpackStarLightCondType.EmptyOrTypes => values.Code<BackpackItemType>(),
        BackpackStarLightCondType.SpecifiedItemQualities => values.Required().Code<BackpackItemQuality>(),
        BackpackStarLightCondType.SpecifiedItems => values.Required().Row<BackpackItemConf>(),
        _ => values,
    };
}
