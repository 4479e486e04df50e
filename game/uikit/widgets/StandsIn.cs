namespace Zolm.Logic.Ui;

/// <summary>Hides the picture on which it lies for as long as it is shown itself.</summary>
public sealed class StandsIn : Component
{
    protected override void OnEnable() => Show(false);

    protected override void OnDisable() => Show(true);

    void Show(bool replaced) => Transform.Parent!.GetComponent<Image>()!.Enabled = replaced;
}
