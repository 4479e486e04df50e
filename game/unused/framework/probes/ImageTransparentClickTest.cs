namespace Velk.Util;

/// <summary>For a developer's test scene: logs which of two overlapping buttons a click reaches.</summary>
public sealed class ImageTransparentClickTest : Component
{
    public Button? Image1Btn;
    public Button? Image2Btn;

    public void OnSpriteClick() => EngineLog.Error("spite clicked");

    protected override void OnStart()
    {
        Image1Btn?.Clicked.Add(() => EngineLog.Error("Image1 click"));
        Image2Btn?.Clicked.Add(() => EngineLog.Error("Image2 click"));
    }
}
