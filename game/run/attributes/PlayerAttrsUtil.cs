namespace Zolm.Logic.Ui;

public static class PlayerAttrsUtil
{
    /// <summary>What training has added to an attribute up to a level, that level included.</summary>
    public static float CalculateBattleAttrTrainValue(int battleAttr, int level)
    {
        var sum = 0f;
        for (; level >= 0; level--) sum += BattleAttrTrainConfTable.Instance.GetRecord(battleAttr, level)?.AttrAddDeltaVal ?? 0;
        return sum;
    }
}
