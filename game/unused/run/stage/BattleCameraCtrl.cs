namespace Zolm.Logic.Ui.Battle;

public sealed partial class BattleCameraCtrl
{
    public void Shake() => Shake(shakeDuration);
}
