namespace Pip.Engine;

/// <summary>
/// An asset for a task to wait on. In a window it is read in a frame that has time left, and is done when its pictures can be drawn
/// without making a frame late. Without a window, or if the asset has been read before, it is done at once.
/// </summary>
public sealed class AssetRequest(Bundle bundle, string path) : IWaitable
{
    readonly LoadQueue? queue = bundle.HasLoaded(path) ? null : World.Current.LoadQueue;
    Task<byte[]?>? file;
    Task? pictures;
    bool isDone;

    /// <summary>None if the bundle has no such asset.</summary>
    public EngineObject? Asset { get; private set; }

    public bool IsDone => isDone = isDone || GoOn();

    bool HasTimeLeft => queue?.HasTimeLeft() != false;

    bool GoOn()
    {
        // Music has megabytes, which a slow disk takes its time to read. While they are held here, the bundle doesn't read them again.
        if (queue != null && file == null && bundle.IsHuge(path)) file = Task.Run(() => bundle.BytesOf(path));
        if (file is { IsCompleted: false }) return false;

        if (pictures == null)
        {
            if (!HasTimeLeft) return false;
            var earlier = queue?.Count ?? 0;
            Asset = bundle.Load(path);
            pictures = queue?.DecodingFrom(earlier) ?? Task.CompletedTask;
        }

        // What the caller does with the asset takes its time, too.
        return pictures.IsCompleted && HasTimeLeft;
    }
}
