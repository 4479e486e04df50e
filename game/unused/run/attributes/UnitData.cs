namespace Zolm.Logic.Ui.Battle;

public sealed partial class UnitData
{
    /// <summary>Takes back what all temporary effects have added.</summary>
    public void RevokeAllNeedRevokedAttrs()
    {
        if (revokeAttrs is null) return;
        foreach (var (attr, amount) in revokeAttrs) SubAttrVal(attr, amount);
        revokeAttrs.Clear();
    }
}
