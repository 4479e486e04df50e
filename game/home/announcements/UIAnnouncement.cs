/*
 * Fills the panel when it starts, copying the template sheet for each row of the notice table from
 * the last to the first, or shows a hint if there are none.
 */
namespace Zolm.Logic.Ui;

/// <summary>The game's announcements, newest on top.</summary>
public sealed class UIAnnouncement : UIPanelLogic
{
    public Button ButtonCloseFullMask = null!;
    public Button ButtonClose = null!;
    public Transform root = null!;
    public Transform ScroolContentTransform = null!;
    public AnnouncementItemCtrl noticeGo = null!;
    public SceneObject HintEmptyGo = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose, ButtonCloseFullMask);

    public override void OnUIStart()
    {
        PopIn(root);
        var notices = SystemNoticeConfTable.Instance.List;
        HintEmptyGo.SetActive(notices.Count == 0);
        foreach (var notice in notices.Reverse()) LoadNotice(notice);
    }

    void LoadNotice(SystemNoticeConf notice)
    {
        var sheet = noticeGo.CopyTo(ScroolContentTransform);
        // A text found under the notice's id wins; the row's own content replaces only null, not
        // an empty text.
        sheet.SetContent(LanguageTextManager.GetText(LanguageKeysConst.Notice(notice.Id)) ?? notice.Content);
        sheet.SceneObject.SetActive(true);
    }
}
