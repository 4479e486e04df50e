namespace Zolm.Logic.Ui.Battle;

public sealed partial class BattleCameraCtrl
{
    public float shakeDuration = 3;

    public void Shake() => Shake(shakeDuration);
}
