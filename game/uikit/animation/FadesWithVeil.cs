namespace Zolm.Logic.Ui.Animation;

/// <summary>What is painted on a veil. It shows only while the veil is all but opaque, so that it never haunts the screen behind.</summary>
public sealed class FadesWithVeil : Component
{
    const float FirstAlphaOfVeil = .8f;

    public Image Veil = null!;
    public CanvasGroup Painting = null!;

    protected override void OnEnable() => Follow();

    protected override void OnLateUpdate() => Follow();

    void Follow() => Painting.Alpha = Math.Max(0, (Veil.Alpha - FirstAlphaOfVeil) / (1 - FirstAlphaOfVeil));
}
