namespace Zolm.Logic.Ui;

/// <summary>One pinned sheet of the announcements.</summary>
public sealed class AnnouncementItemCtrl : Component
{
    public Label TextContent = null!;

    public void SetContent(string content) => TextContent.Text = content;
}
