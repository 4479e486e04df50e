namespace Zolm.Logic.Ui.Animation;

public sealed partial class AnimationUIFlyIconEffectCtrl
{
    public void TestFlyIcon()
    {
        if (testFlyToGo == null) return;
        ShowFlyItem(Transform.Parent!, null, testFlyItemId, Transform.Position, testFlyToGo.Transform.Position, testScreenBeginFlyRange);
    }
}
