namespace ScriptsGame.Util;

public sealed partial class ItemGotAttrSpriteEffectCtrl
{
    public void TestAnimation() => ShowAttrChangeEffect(BackpackAttr.Empower, 1, Transform.Parent!.Position, sprite: null, seqIndex: 1);
}
