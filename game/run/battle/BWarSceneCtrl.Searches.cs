/*
 * Picks targets for a unit or a point by walking the list of units on the field, which is kept in
 * the order of their coming. A search is packed into a small value that holds side, centre, range
 * and exclusion, and that value tests each unit. The searches for one target then let a score
 * decide or draw by chance, while the area search gathers what it reaches. One list is shared
 * between the random draw and area searches that bring none of their own, so its content lasts
 * only until the next of these.
 */
namespace Zolm.Logic.Ui.Battle;

// Finding targets. The dead are never found, the invisible only by an area. A range of 0 or less has no limit.
public sealed partial class BWarSceneCtrl
{
    const string UnknownSearch = "============TODO: implement me {0}";

    readonly List<BUnitCtrl> found = [];

    public BUnitCtrl? FindTarget(BUnitCtrl myUnitCtrl, BattleAffectTarget affectTarget, float range) =>
        FindTarget(myUnitCtrl, enemy: true, (int)affectTarget, range);

    /// <param name="searchCond">The number of a <see cref="BattleAffectTarget"/>.</param>
    public BUnitCtrl? FindTarget(BUnitCtrl myUnitCtrl, bool enemy, int searchCond, float range)
    {
        switch ((BattleAffectTarget)searchCond)
        {
            case BattleAffectTarget.EnemyRandom: return FindUnitByRandom(enemy, myUnitCtrl, range);
            case BattleAffectTarget.EnemyNearby: return FindUnitByNearBy(enemy, myUnitCtrl, range);
            case BattleAffectTarget.EnemyDistant: return FindUnitByFarAway(enemy, myUnitCtrl, range);
            case BattleAffectTarget.EnemyWeakest: return FindUnitByWeakest(enemy, myUnitCtrl, range);
            case BattleAffectTarget.EnemyStrongest: return FindUnitByStrongest(enemy, myUnitCtrl, range);
            // Returned without a look at range, life or visibility, unlike the results of the
            // other cases.
            case BattleAffectTarget.MySelf: return myUnitCtrl;
            default:
                LogUtil.Error(UnknownSearch, searchCond);
                return null;
        }
    }

    public BUnitCtrl? FindUnitByRandom(bool enemy, BUnitCtrl myUnitCtrl, float range)
    {
        var search = Search.From(myUnitCtrl, enemy, range);
        found.Clear();
        foreach (var unit in units)
            if (search.Sees(unit)) found.Add(unit);
        return found.Count == 0 ? null : Chance.OneOf(found);
    }

    public BUnitCtrl? FindUnitByNearBy(bool enemy, BUnitCtrl myUnitCtrl, float range) =>
        FindNearBy(myUnitCtrl.Legion, enemy, myUnitCtrl.Transform.Position, range, exclude: null);

    /// <summary>
    /// The score must exceed 0, so a unit standing exactly at the centre, such as the searcher
    /// itself, is not found.
    /// </summary>
    public BUnitCtrl? FindUnitByFarAway(bool enemy, BUnitCtrl myUnitCtrl, float range) =>
        Best(Search.From(myUnitCtrl, enemy, range), above: 0, static (search, unit) => search.DistanceTo(unit));

    /// <summary>
    /// Negated so that the highest score is the least strength: of 5 and 8, -5 beats -8. The bound
    /// lies far below 0 to let negative scores through.
    /// </summary>
    public BUnitCtrl? FindUnitByWeakest(bool enemy, BUnitCtrl myUnitCtrl, float range) =>
        Best(Search.From(myUnitCtrl, enemy, range), above: float.MinValue, static (_, unit) => -Strength(unit));

    /// <summary>
    /// A unit whose strength is 0 is passed over, even if no other is in range.
    /// </summary>
    public BUnitCtrl? FindUnitByStrongest(bool enemy, BUnitCtrl myUnitCtrl, float range) =>
        Best(Search.From(myUnitCtrl, enemy, range), above: 0, static (_, unit) => Strength(unit));

    public BUnitCtrl? FindNearBy(UnitLegion myLegion, bool enemy, Vector3 pos, float range, BUnitCtrl? exclude) =>
        Best(new Search(myLegion, enemy, pos, range, exclude), above: float.MinValue, static (search, unit) => -search.DistanceTo(unit));

    /// <summary>Fills the list, or without one the shared list, anew; a limit of 0 or less is none.</summary>
    public List<BUnitCtrl> FindRangeTargets(
        List<BUnitCtrl>? list, UnitLegion myLegion, bool enemy, Vector3 pos, float range, int limitCount)
    {
        var search = new Search(myLegion, enemy, pos, range);
        // A caller without a list gets the shared one, and has to be done with it before the next
        // search refills it.
        list ??= found;
        list.Clear();
        foreach (var unit in units)
        {
            if (search.Reaches(unit)) list.Add(unit);
            // Stops at the first units to have come, not the nearest: with a limit of 3, the
            // fourth in reach is never looked at.
            if (limitCount > 0 && list.Count == limitCount) break;
        }
        return list;
    }

    /// <summary>
    /// True for a unit of another legion when enemies are sought, and for one of the same legion
    /// when they aren't.
    /// </summary>
    public static bool IsMatchLegion(UnitLegion myUnitLegion, bool enemy, BUnitCtrl v) => enemy == (v.Legion != myUnitLegion);

    static float Strength(BUnitCtrl unit) => unit.GetUnitData().GetSingleDamage() * unit.GetUnitData().GetSingleDamageRate();

    // Of equals, the one that came first.
    BUnitCtrl? Best(Search search, float above, Func<Search, BUnitCtrl, float> scoreOf)
    {
        BUnitCtrl? best = null;
        foreach (var unit in units)
            if (search.Sees(unit) && scoreOf(search, unit) is var score && score > above) (best, above) = (unit, score);
        return best;
    }

    readonly record struct Search(UnitLegion Legion, bool Enemy, Vector3 Centre, float Range, BUnitCtrl? Excluded = null)
    {
        public static Search From(BUnitCtrl unit, bool enemy, float range) => new(unit.Legion, enemy, unit.Transform.Position, range);

        public float DistanceTo(BUnitCtrl unit) => Vector3.Distance(Centre, unit.Transform.Position);

        /// <summary>
        /// The edge of the range still counts as within.
        /// </summary>
        public bool Reaches(BUnitCtrl unit) =>
            IsMatchLegion(Legion, Enemy, unit) && (Range <= 0 || DistanceTo(unit) <= Range) && !unit.IsDeath();

        public bool Sees(BUnitCtrl unit) => Reaches(unit) && !ReferenceEquals(unit, Excluded) && !unit.GetUnitData().HasStateInvisible();
    }
}
