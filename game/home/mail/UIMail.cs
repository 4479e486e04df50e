namespace Zolm.Logic.Ui;

/// <summary>The mail that the server has sent, newest on top. What is attached is for the server to hand over.</summary>
public sealed class UIMail : UIPanelLogic
{
    public Transform root = null!;
    public Button ButtonClose = null!;
    public Button ButtonCloseFullMask = null!;
    public Button ButtonClaimAll = null!;
    public Transform ScrollContentTransform = null!;
    public MailTitleCtrl MailTitleGo = null!;
    public SceneObject NoMailHintGo = null!;

    /// <summary>The owlet that has brought the mail; without any, it sleeps.</summary>
    public SceneObject Postman = null!;

    public PanelMailContentCtrl MailContentCtrl = null!;

    readonly Dictionary<long, MailTitleCtrl> _mailTitleCtrls = [];
    readonly TapPause claimPause = new(seconds: 1, typeof(ProtoClaimAllMailAttachmentRes));

    static MailDataService Box => MailDataService.Instance;

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose, ButtonCloseFullMask);
        ButtonClaimAll.OnTap(() =>
        {
            if (Box.MailIdList.Count == 0 || claimPause.TryBegin()) DoClaimAllRewards();
        });
        Listen<ProtoMailListRes>(_ => RefreshMailContents());
        Listen<ProtoClaimMailAttachmentRes>(reply => Discard([reply.MailId]));
        Listen<ProtoDeleteMailsRes>(reply => Discard(Readable(reply.MailId)));
        Listen<ProtoClaimAllMailAttachmentRes>(reply => Discard(Readable(reply.MailId)));
    }

    public override void OnUIStart()
    {
        PopIn(root);
        RefreshMailContents();
    }

    public void RefreshMailContents()
    {
        UiUtil.RemoveAllChildren(ScrollContentTransform, immediate: true);
        _mailTitleCtrls.Clear();
        Box.ForceSortMailsByTime();
        foreach (var mailId in Box.MailIdList) LoadMailTitleInfo(Box.MailDataDict[mailId]);
        ShowWhetherEmpty();
    }

    /// <summary>Adds an envelope at the end.</summary>
    public void LoadMailTitleInfo(ProtoMailInfo mailInfo)
    {
        var envelope = _mailTitleCtrls[mailInfo.MailId] = MailTitleGo.CopyTo(ScrollContentTransform);
        envelope.Refresh(this, mailInfo);
        envelope.SceneObject.SetActive(true);
    }

    public void ShowMailContent(ProtoMailInfo mailInfo) => MailContentCtrl.ShowMailContent(mailInfo);

    /// <summary>Takes a mail's envelope away, if there is one.</summary>
    public void RemoveMail(long mailId)
    {
        if (_mailTitleCtrls.Remove(mailId, out var envelope)) envelope.SceneObject.Destroy();
        ShowWhetherEmpty();
    }

    public void DoClaimAllRewards()
    {
        if (Box.MailIdList.Count == 0) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_no_email_to_claim_for_reward);
        else UiUtil.AskServer(new ProtoClaimAllMailAttachmentReq());
    }

    static IEnumerable<long> Readable(IEnumerable<string> mailIds) =>
        mailIds.Where(StringUtils.IsReadable<long>).Select(id => StringUtils.ToInt64(id));

    void Discard(IEnumerable<long> mailIds)
    {
        foreach (var mailId in mailIds) RemoveMail(mailId);
        MailContentCtrl.SceneObject.SetActive(false);
    }

    void ShowWhetherEmpty()
    {
        var isEmpty = _mailTitleCtrls.Count == 0;
        NoMailHintGo.SetActive(isEmpty);
        Postman.SetActive(!isEmpty);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonClaimAll, isEmpty);
    }
}
