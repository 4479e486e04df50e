using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>An unfolded letter, with one button that claims what is attached or, when there is nothing to claim, deletes it.</summary>
public sealed class PanelMailContentCtrl : Component
{
    public Transform Sheet = null!;
    public Label TextMailTitle = null!;
    public Label TextMailContent = null!;
    public ScrollView TextScroll = null!;
    public RewardItemsCtrl AttachmentsCtrl = null!;
    public Button ButtonClaim = null!;
    public LocalizationText ButtonClaimText = null!;

    /// <summary>Left out, the panel that this lies on.</summary>
    public UIMail? uiMail;

    readonly TapPause claimPause = new(seconds: 1, typeof(ProtoClaimMailAttachmentRes));
    ProtoMailInfo? _mailInfo;

    public static string GetMailTitle(ProtoMailInfo mailInfo) => TemplateOf(mailInfo) is { } template
        ? Filled(LanguageTextManager.GetText(LanguageKeysConst.MailTitle(template.TemplateId)) ?? template.Title, mailInfo.TitleArguments)
        : mailInfo.Title;

    public static string GetMailContent(ProtoMailInfo mailInfo) => TemplateOf(mailInfo) is { } template
        ? Filled(
            LanguageTextManager.GetText(LanguageKeysConst.MailContent(template.TemplateId)) ?? template.Content, mailInfo.ContentArguments)
        : mailInfo.Content;

    /// <summary>Unfolds the letter, which is read from then on.</summary>
    public void ShowMailContent(ProtoMailInfo mailInfo)
    {
        _mailInfo = mailInfo;
        if (mailInfo.MailStatus == 0)
        {
            mailInfo.MailStatus = 1;
            SocketManager.SendReq(new ProtoReadMailReq { MailId = mailInfo.MailId });
        }

        SceneObject.SetActive(true);
        TextMailTitle.Text = GetMailTitle(mailInfo);
        TextMailContent.Text = GetMailContent(mailInfo);
        TextScroll.VerticalPosition = 1;
        AttachmentsCtrl.LoadRewardsByProtoItemInfo(mailInfo.Attachments);
        ButtonClaimText.SetLanguageKey(
            HasSomethingToClaim(mailInfo) ? LanguageKeysConst.ui_text_mail_claim
            : mailInfo.Attachments.Count > 0 ? LanguageKeysConst.ui_text_mail_delete_claimed
            : LanguageKeysConst.ui_text_mail_delete_read);

        Sheet.StopTweens();
        Sheet.LocalScale = new Vector3(1, .33f, 1);
        Sheet.TweenScale(1, .35f).Eased(Ease.OutBack);
    }

    protected override void OnWake()
    {
        uiMail ??= GetComponentInParent<UIMail>();
        ButtonClaim.Clicked.Add(ClaimOrDelete);
    }

    static MailConf? TemplateOf(ProtoMailInfo mail) => mail.TemplateId > 0 ? MailConfTable.Instance.GetRecord(mail.TemplateId) : null;

    static bool HasSomethingToClaim(ProtoMailInfo mail) => mail is { Attachments.Count: > 0, AttachmentStatus: 0 };

    static string Filled(string template, IList<string> arguments)
    {
        try
        {
            return arguments.Count == 0 ? template : string.Format(CultureInfo.InvariantCulture, template, [.. arguments]);
        }
        catch (FormatException)
        {
            LogUtil.Warn("A mail has too few arguments for its text {0}", template);
            return template;
        }
    }

    void ClaimOrDelete()
    {
        if (_mailInfo == null) return;
        var mail = MailDataService.Instance.GetMailInfo(_mailInfo.MailId);
        if (mail != null && HasSomethingToClaim(mail))
        {
            if (claimPause.TryBegin()) UiUtil.AskServer(new ProtoClaimMailAttachmentReq { MailId = mail.MailId });
            return;
        }
        if (mail != null)
        {
            var deletion = new ProtoDeleteMailsReq { MailId = { mail.MailId.ToString(CultureInfo.InvariantCulture) } };
            if (!UiUtil.AskServer(deletion)) return;
        }
        uiMail?.RemoveMail(_mailInfo.MailId);
        SceneObject.SetActive(false);
    }
}
