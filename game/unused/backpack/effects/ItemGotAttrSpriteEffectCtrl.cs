namespace ScriptsGame.Util;

public sealed partial class ItemGotAttrSpriteEffectCtrl
{
    public void TestAnimation() => ShowChange(1, Transform.Parent!.Position, sprite: null, seqIndex: 1);

    public void ShowAttrChangeEffect(BackpackAttr attr, int changeVal, Vector3 beginPos, SpriteRenderer? sprite, int seqIndex) =>
        ShowChange(changeVal, beginPos, sprite, seqIndex);
}
