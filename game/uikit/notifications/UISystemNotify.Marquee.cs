namespace Zolm.Logic.Ui;

// Announcements, one after another in a banner.
public sealed partial class UISystemNotify
{
    public PaoMaDengHintTextCtrl PaoMaDengTemplateGo = null!;
    public Transform PaoMaDengGoParentTransform = null!;

    readonly Queue<string> PaoMaDengMsgQueue = [];

    /// <summary>The line in the banner; null while that is free.</summary>
    public string? PaoMaDengShowingMsg { get; private set; }

    /// <inheritdoc cref="ShowPaoMaDeng"/>
    public static void ShowPaoMaDengMessage(string? msg) => Instance?.ShowPaoMaDeng(msg);

    /// <summary>Queues a line for the banner, unless it is empty.</summary>
    public void ShowPaoMaDeng(string? msg)
    {
        if (!string.IsNullOrEmpty(msg)) PaoMaDengMsgQueue.Enqueue(msg);
    }

    public void OnPaoMaDengMsgDisplayEnd() => PaoMaDengShowingMsg = null;

    /// <summary>The seconds that a line gets: the more are waiting, the fewer.</summary>
    public float GetPaoMaDengMessageShowTime() => PaoMaDengMsgQueue.Count switch
    {
        0 => 5,
        1 => 4,
        2 => 3.5f,
        <= 4 => 3,
        <= 6 => 2.5f,
        _ => 2,
    };

    void FeedMarquee()
    {
        if (PaoMaDengShowingMsg != null || !PaoMaDengMsgQueue.TryDequeue(out var line)) return;
        PaoMaDengShowingMsg = line;
        var banner = PaoMaDengTemplateGo.CopyTo(PaoMaDengGoParentTransform);
        banner.SceneObject.SetActive(true);
        banner.ShowHintInfo(this, line, Color.Parse("#FF9F88"), GetPaoMaDengMessageShowTime());
    }
}
