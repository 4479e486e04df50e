namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// The camera over the battlefield. It looks down at a slant and is stretched to make up for it, so that a metre of depth and a metre
/// of height are both a metre up the screen: neither what lies flat nor what stands upright is foreshortened.
/// </summary>
public sealed partial class BattleCameraCtrl : Component
{
    // Sideways the map has only a little to spare.
    static readonly Vector3 ShakeStrength = new(.25f, 0, .5f);
    static readonly PerWorld<BattleCameraCtrl> instance = new();

    public Camera camera = null!;
    public Transform WorldCameraRootTransform = null!;
    public AutoOrthographicSizeForWorldCamera AutoOrthographicSizeForWorldCamera = null!;

    Vector3 originalPos;

    /// <summary>There from the first run on; see <see cref="BattleScene"/>.</summary>
    public static BattleCameraCtrl Instance { get => instance.Value; private set => instance.Value = value; }

    public float GetBattleMapScaleSize() => AutoOrthographicSizeForWorldCamera.scale;

    public Vector2 ToScreenPos(Vector3 position) => camera.WorldToScreenPoint(position);

    /// <summary>The point of the ground that is seen at a screen point.</summary>
    public Vector3 ToGround(Vector2 screen)
    {
        var (near, far) = (camera.ScreenToWorldPoint(screen), camera.ScreenToWorldPoint(screen, depth: 1));
        return Vector3.Lerp(near, far, near.Y / (near.Y - far.Y)) with { Y = 0 };
    }

    /// <summary>Unless the player has switched shaking off. It cuts the shake before it short.</summary>
    public void Shake(float duration)
    {
        if (!PlayerClientSetting.IsShakeOn()) return;
        ResetPosToOriginalPos();
        Transform.ShakePosition(ShakeStrength, duration);
    }

    public void ResetPosToOriginalPos()
    {
        Transform.StopTweens();
        Transform.Position = originalPos;
    }

    protected override void OnWake() => (Instance, originalPos) = (this, Transform.Position);
}
