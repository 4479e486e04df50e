namespace Velk.Util;

/// <summary>Lets presses through the clear pixels of its object's image.</summary>
public sealed class DoAlphaTest : Component
{
    public float alphaTestThreshold = .05f;

    protected override void OnWake() => GetComponent<Image>()?.LeastAlphaToTouch = alphaTestThreshold;
}
