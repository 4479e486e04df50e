namespace ScriptsGame.Util;

public sealed partial class ItemGotAttrSpriteEffectManager
{
    /// <summary>Where the two trial operations show their effects.</summary>
    public Transform? testBeginPosTransform;

    public int testAttrCount = 1;

    public void TestAnimation()
    {
        for (var count = 0; count < testAttrCount; count++)
        {
            var attr = (BackpackAttr)Chance.ForLooks.Range((int)BackpackAttr.Empower, (int)BackpackAttr.Block + 1);
            ShowChange(attr, Chance.ForLooks.Range(-100, 100), testBeginPosTransform ?? Transform);
        }
    }

    public void TestAnimation2() => ShowStaminaOutOfUsage(testBeginPosTransform ?? Transform);

    /// <inheritdoc cref="ShowChange"/>
    public void ShowAttrChangeEffect(BackpackAttr attr, int changeVal, Transform itemTransformParent, int seqIndex = 1) =>
        ShowChange(attr, changeVal, itemTransformParent);
}
