namespace Zolm.Logic.Ui;

/// <summary>Counts the pictures asked for its object's image, so that a slow one can't overwrite a later one.</summary>
sealed class PictureRequest : Component
{
    int latest;

    /// <summary>Hides the image, and shows it again with the new picture.</summary>
    public static void Replace(Image image, string? path, Action? shown = null, Action? failed = null)
    {
        image.SceneObject.SetActive(false);
        Load(image, path, shown, failed);
    }

    /// <summary>Shows the image with the picture once that is there. Without a path, earlier requests are dropped all the same.</summary>
    public static void Load(Image image, string? path, Action? shown = null, Action? failed = null) =>
        Load<Sprite>(image, path, sprite => sprite, shown, failed);

    /// <summary>The same for a picture that lies inside another asset.</summary>
    public static void Load<T>(Image image, string? path, Func<T, Sprite?> pictureIn, Action? shown = null, Action? failed = null)
        where T : EngineObject
    {
        var request = image.SceneObject.GetOrAddComponent<PictureRequest>();
        var number = ++request.latest;
        if (string.IsNullOrEmpty(path)) return;
        KeptAssets.Load<T>(path, asset =>
        {
            if (image == null || request.latest != number) return;
            if (asset == null || pictureIn(asset) is not { } picture)
            {
                failed?.Invoke();
                return;
            }
            image.Sprite = picture;
            image.SceneObject.SetActive(true);
            shown?.Invoke();
        });
    }
}
