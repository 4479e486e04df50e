/// <summary>Stretches its object over the safe area of its parent. A window has no notches, so that is all of it.</summary>
public sealed class SafeAreaPanel : Component
{
    public void AutoSetSafeArea() => (Transform.AnchorMin, Transform.AnchorMax) = (Vector2.Zero, Vector2.One);

    protected override void OnWake()
    {
        Transform.Pivot = new Vector2(.5f);
        AutoSetSafeArea();
        Transform.LocalAngles = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        Transform.OffsetMin = Transform.OffsetMax = Vector2.Zero;
    }
}
