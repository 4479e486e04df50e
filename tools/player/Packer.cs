using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Packs a backpack: it merges what can be merged, sets gems in, and lays the rest where it makes the hero strongest.</summary>
/// <param name="fancies">Items of the first level whose whole chains the player prefers.</param>
/// <param name="covets">Items of the first level that he takes along whatever they are worth, until he has held them.</param>
public sealed class Packer(HeadlessGame game, int[] fancies, int[] covets, Thrift thrift)
{
    const int MostMoves = 40;
    const float GuessedGainOfStar = .07f;
    const float WorthOfFancy = 1.15f;
    const float WorthOfNews = 10;

    // The same items in another order can come out a little stronger, by rounding, and would be exchanged without end.
    const float LeastGain = 1.0001f;

    readonly HashSet<BackPackItemGeZiCtrl> gemsTried = [];

    IEnumerable<BackPackItemGeZiCtrl> Items =>
        game.Board.Items.Where(item => item is { AwaitsAdvert: false, Place: ItemPlace.Board or ItemPlace.Storage });

    // He knows what he has packed while a panel hides the board, too.
    IEnumerable<BackPackItemGeZiCtrl> Packed => game.Run.BuJuCtrl.Items.Where(item => (item.Host ?? item).Place == ItemPlace.Board);

    FightingStrength Hero => new(
        game.Run.unitDataPlayer, BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData().GetHp(),
        Math.Max(BackpackDataService.GetCurrentStageConf().Rounds - game.Run.GetCurrentRound(), 0))
    { Thrift = thrift };

    public void Pack()
    {
        gemsTried.Clear();
        MoveWhile(() => MergeOne() || SetGem() || PlaceBest());
    }

    /// <summary>Lays down what there is room for, as it comes, and merges only what has found none.</summary>
    public void PackCarelessly() => MoveWhile(() => PlaceAny() || MergeOne(onlyFromBox: true));

    /// <summary>How much stronger the hero would be with an item that is on offer, if others make room for it.</summary>
    public float GainOf(BackpackItemConf offer)
    {
        var pack = Packed.Select(item => item.Row!).ToList();
        var before = StrengthOf(pack);
        if (pack.FindIndex(item => item.Id == offer.Id && item.NextHighLevelItem != "") is >= 0 and var twin)
        {
            pack[twin] = BackpackItemConfTable.Instance.GetRecord(offer.NextHighLevelItem)!;
            return StrengthOf(pack) / before;
        }

        var room = game.Board.backPackGeZiManager.Cells.Count(cell => cell.IsOpen) - CellsOf(offer);
        while (pack.Count > 0 && pack.Sum(CellsOf) > room) pack.RemoveAt(LeastUseful(pack));
        return StrengthOf([.. pack, offer]) / before;
    }

    /// <summary>How much stronger the hero would be with a skill. Of what can't be reckoned, the quality tells.</summary>
    /// <param name="portions">What it adds to his attributes comes so many times; it heals, or raises an item, only once.</param>
    public float GainOf(SkillConf skill, int portions = 1)
    {
        var (pack, hero) = (Packed.Select(item => item.Row!).ToList(), Hero);
        var before = hero.With(pack);
        var raised = new UnitData();
        raised.CopyFrom(hero.Attributes);
        raised.SetAttrVal(BattleAttr.BattleAttrHp, hero.Life);
        for (var portion = 0; portion < portions; portion++) BattleSkillEffectManagerCtrl.Strengthen(raised, skill);
        var life = raised.GetHp();
        foreach (var effect in skill.Effects.Select(code => SkillEffectConfTable.Instance.Dict[code]))
        {
            if (effect.Category == BattleSkillEffectCategory.UpgradeItem
                && game.Run.BuJuCtrl.FindItemToRaise(effect.TargetSearchCondition)?.Row is { } item && pack.Remove(item))
            {
                pack.Add(BackpackItemConfTable.Instance.GetRecord(item.NextHighLevelItem)!);
                continue;
            }
            if (effect.Category != BattleSkillEffectCategory.Cure) return 1 + GuessedGainOfStar * skill.Quality;
            var amount = StringUtils.ToSingle(effect.EffectVal);
            life += effect.EffectValType == BattleSkillEffectValType.Fix ? amount : amount * raised.GetHpMax() / 100;
        }
        return (hero with { Attributes = raised, Life = Math.Min(life, raised.GetHpMax()) }).With(pack) / before;
    }

    static int CellsOf(BackpackItemConf item) =>
        item.SpriteTakeUpXYs != "" ? item.SpriteTakeUpXYs.Split('|').Length : item.SpriteWidth * item.SpriteHeight;

    int LeastUseful(List<BackpackItemConf> pack) =>
        Enumerable.Range(0, pack.Count).MaxBy(index => StrengthOf(pack.Where((_, other) => other != index)));

    float StrengthOf(IEnumerable<BackpackItemConf> pack) =>
        Hero.With(pack) * MathF.Pow(WorthOfFancy, pack.Where(IsFancied).Sum(item => BackpackItemConfUtil.GetBackpackItemLevel(item.Id)))
        * MathF.Pow(WorthOfNews, pack.Count(IsCoveted));

    bool IsCoveted(BackpackItemConf item) => covets.Contains(item.Id) && !MockDb.GetPlayersBean().HasUnlockedBackpackItem(item.Id);

    bool IsFancied(BackpackItemConf item) => fancies.Contains(BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(item.Id));

    void MoveWhile(Func<bool> move)
    {
        game.SettleBoard();
        for (var moves = 0; move(); moves++)
            if (moves == MostMoves) throw game.Log.Failure("The backpack doesn't take the items as they are dropped.");
    }

    bool MergeOne(bool onlyFromBox = false)
    {
        foreach (var item in Items.OrderBy(item => item.Place == ItemPlace.Board))
        {
            if (onlyFromBox && item.Place == ItemPlace.Board) break;
            if (Items.LastOrDefault(other => other != item && item.MergesWith(other)) is not { } twin) continue;
            // A twin in the box may be scrolled out of view.
            game.GripOf(twin);
            game.DragOnto(item, twin);
            return true;
        }
        return false;
    }

    // Once each: a drop can also reach a neighbour's full socket, and would then bring out the gem that was in it.
    bool SetGem()
    {
        var host = Items.FirstOrDefault(item => item.Place == ItemPlace.Board && BackPackGeZiUtil.FindAbleToQianRuKong(item.Root) != null);
        if (host == null || Items.FirstOrDefault(item => item.IsGemStone() && !gemsTried.Contains(item)) is not { } gem) return false;
        gemsTried.Add(gem);
        game.DragOnto(gem, host);
        return true;
    }

    bool PlaceAny() => Make(Moves().FirstOrDefault(move => move.PushesOut.Count == 0));

    bool PlaceBest()
    {
        var packed = Packed.ToList();
        var now = StrengthOf(packed.Select(item => item.Row!));
        return Make(Moves().Where(move => StrengthAfter(move) > now * LeastGain).MaxBy(StrengthAfter));

        float StrengthAfter(Move move) =>
            StrengthOf(packed.Where(item => !move.PushesOut.Contains(item.Host ?? item)).Append(move.Item).Select(item => item.Row!));
    }

    IEnumerable<Move> Moves() =>
        from item in Items
        where item.Place == ItemPlace.Storage
        from corner in game.Board.backPackGeZiManager.Cells
        let cells = CellsUnder(item, corner.Point)
        where cells.TrueForAll(cell => cell is { IsOpen: true })
        let pushedOut = cells.Select(cell => game.ItemAt(cell!.geZiIndex)).OfType<BackPackItemGeZiCtrl>().Distinct()
        // Dropped there, a gem would change places with the one that is set.
        where !item.IsGemStone() || !pushedOut.Any(other => other.Row!.EmbedCount > 0)
        select new Move(item, corner.geZiIndex, [.. pushedOut]);

    bool Make(Move? move)
    {
        if (move != null) game.DragToCell(move.Item, move.Cell);
        return move != null;
    }

    List<BackPackBackGroundGeZiCtrl?> CellsUnder(BackPackItemGeZiCtrl item, Vector2 corner) =>
        [.. item.Footprint.Select(offset => game.Board.backPackGeZiManager.Cells.FirstOrDefault(cell => cell.Point == corner + offset))];

    /// <param name="Item">From the box.</param>
    /// <param name="Cell">For its upper left corner.</param>
    /// <param name="PushesOut">What lies there now.</param>
    sealed record Move(BackPackItemGeZiCtrl Item, int Cell, List<BackPackItemGeZiCtrl> PushesOut);
}
