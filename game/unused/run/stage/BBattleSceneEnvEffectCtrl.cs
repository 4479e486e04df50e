namespace Zolm.Logic.Ui.Animation;

public sealed partial class BBattleSceneEnvEffectCtrl
{
    public static Vector3 BuildOffsetVector3(float x, float y, float z) => new(x, y, z);
}
