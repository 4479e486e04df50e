namespace Zolm.Logic.Ui.Battle;

public sealed partial class BWarSceneCtrl
{
    /// <summary>The answer is a shared list, which the next search overwrites.</summary>
    public List<BUnitCtrl> FindRangeTargets(BUnitCtrl myUnitCtrl, bool enemy, Vector3 pos, float range) =>
        FindRangeTargets(myUnitCtrl.Legion, enemy, pos, range);

    /// <inheritdoc cref="FindRangeTargets(BUnitCtrl, bool, Vector3, float)"/>
    public List<BUnitCtrl> FindRangeTargets(UnitLegion myLegion, bool enemy, Vector3 pos, float range) =>
        FindRangeTargets(null, myLegion, enemy, pos, range, limitCount: 0);

    public static bool IsMatchLegion(BUnitCtrl myUnitCtrl, bool enemy, BUnitCtrl v) => IsMatchLegion(myUnitCtrl.Legion, enemy, v);
}
