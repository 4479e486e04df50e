namespace Zolm.Logic.Ui;

/// <summary>The envelope of one mail.</summary>
public sealed class MailTitleCtrl : Component
{
    public Button ButtonContent = null!;
    public Label TextTitle = null!;
    public Label TextTime = null!;
    public SceneObject redPointGo = null!;
    public SceneObject attachmentHintGo = null!;
    public SceneObject noAttachmentHintGo = null!;

    UIMail? _uiMail;
    ProtoMailInfo? _mailInfo;

    public void Refresh(UIMail uiMail, ProtoMailInfo mailInfo)
    {
        (_uiMail, _mailInfo) = (uiMail, mailInfo);
        TextTitle.Text = PanelMailContentCtrl.GetMailTitle(mailInfo);

        // The server counts in universal time, the clock that this is compared with in local time.
        var days = DateUtil.GetDateExpire((mailInfo.ExpirationTime + (long)Time.Now.Offset.TotalSeconds) * TimeSpan.MillisecondsPerSecond);
        var key = days == 0 ? LanguageKeysConst.ui_text_mail_expires_soon : LanguageKeysConst.ui_text_mail_expires_in;
        TextTime.Text = LanguageTextManager.GetText(key, days) ?? "";
        RefreshRedPoint();
    }

    public void RefreshRedPoint()
    {
        if (_mailInfo == null) return;
        redPointGo.SetActive(MailDataService.Instance.IsNeedToShowRedPointHint(_mailInfo));
        attachmentHintGo.SetActive(_mailInfo.Attachments.Count > 0);
        noAttachmentHintGo.SetActive(_mailInfo.Attachments.Count == 0);
    }

    protected override void OnWake() => ButtonContent.OnTap(() =>
    {
        if (_mailInfo == null || _uiMail == null) return;
        _uiMail.ShowMailContent(_mailInfo);
        RefreshRedPoint();
    });
}
