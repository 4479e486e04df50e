namespace zolm.confapi;

/// <summary>An announcement; the last row stands on top.</summary>
public sealed class SystemNoticeConf : KeyAbleConf<int>
{
    public int Id;

    /// <summary>Shown as written.</summary>
    public string Content = "";

    // Part of the file's form, but without effect on the game.
    public string Title = "";
    public int Category;

    public override int GetConfKey() => Id;
}

public sealed class SystemNoticeConfTable : ConfTable<SystemNoticeConfTable, int, SystemNoticeConf>;
