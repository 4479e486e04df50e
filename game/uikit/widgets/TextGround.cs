namespace Zolm.Logic.Ui;

/// <summary>The picture behind a label, which is there only while the label has something to say.</summary>
public sealed class TextGround : Component
{
    public Image Ground = null!;
    public Label Words = null!;

    protected override void OnEnable() => Follow();

    protected override void OnLateUpdate() => Follow();

    void Follow() => Ground.Enabled = Words.SceneObject.ActiveSelf && Words.Text != "";
}
