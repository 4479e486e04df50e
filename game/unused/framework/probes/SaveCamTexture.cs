using SkiaSharp;

namespace Velk.Util;

/// <summary>For a developer's test scene: F4 saves what one camera sees as a PNG in the working folder.</summary>
public sealed class SaveCamTexture : Component
{
    public Camera? cam;

    protected override void OnStart() => cam ??= GetComponent<Camera>();

    protected override void OnUpdate()
    {
        if (cam != null && World.Current.Input.WentDown(Key.F4)) Save();
    }

    void Save()
    {
        var others = World.Current.Roots.SelectMany(root => root.GetComponentsInChildren<Camera>())
            .Where(camera => camera.IsRunning && camera != cam).ToList();
        others.ForEach(camera => camera.Enabled = false);
        using var seen = SceneRenderer.Snapshot();
        others.ForEach(camera => camera.Enabled = true);

        var file = $"rt_{Time.Now.Hour}_{Time.Now.Minute}_{Time.Now.Second}.png";
        using var png = seen.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.AsSpan());
        EngineLog.Info($"保存成功！{file}");
    }
}
