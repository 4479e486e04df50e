/*
 * Tries out the flight of an item's icon from this object to testFlyToGo; without that target
 * nothing happens.
 */
namespace Zolm.Logic.Ui.Animation;

public sealed partial class AnimationUIFlyIconEffectCtrl
{
    public SceneObject? testFlyToGo;
    public int testScreenBeginFlyRange = 200;

    public int testFlyItemId = ItemConf.Money;

    public void TestFlyIcon()
    {
        if (testFlyToGo == null) return;
        ShowFlyItem(Transform.Parent!, null, testFlyItemId, Transform.Position, testFlyToGo.Transform.Position, testScreenBeginFlyRange);
    }
}
