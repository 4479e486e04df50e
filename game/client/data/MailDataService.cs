namespace ScriptsGame.DataService;

/// <summary>The mail box. The records are the messages' own: changing one changes the cache.</summary>
public sealed partial class MailDataService : SingletonComponent<MailDataService>
{
    const int Unread = 0;
    const int Read = 1;
    const int NotClaimed = 0;

    public Dictionary<long, ProtoMailInfo> MailDataDict { get; } = [];

    /// <summary>The order in which the mails are shown.</summary>
    public List<long> MailIdList { get; } = [];

    public ProtoMailInfo? GetMailInfo(long mailId) => MailDataDict.GetValueOrDefault(mailId);

    /// <summary>Whether the mail is unread or holds something to claim.</summary>
    public bool IsNeedToShowRedPointHint(ProtoMailInfo mail) =>
        mail.MailStatus == Unread || (mail.Attachments.Count > 0 && mail.AttachmentStatus == NotClaimed);

    public bool HasRedPointHint()
    {
        foreach (var mail in MailDataDict.Values)
            if (IsNeedToShowRedPointHint(mail)) return true;
        return false;
    }

    /// <summary>Puts the newest first.</summary>
    public void ForceSortMailsByTime()
    {
        MailIdList.Clear();
        MailIdList.AddRange(MailDataDict.Values.OrderByDescending(mail => mail.SendTime).Select(mail => mail.MailId));
    }

    public void ReqMails() => SocketManager.SendReq(new ProtoMailListReq());

    protected override void OnWake()
    {
        SceneObject.KeepAcrossScenes();
        Listen<ProtoMailListRes>(TakeList);
        Listen<ProtoNewMailsNotifyRes>(TakeNew);
        Listen<ProtoReadMailRes>(MarkRead);
        Listen<ProtoClaimMailAttachmentRes>(Remove);
        Listen<ProtoClaimAllMailAttachmentRes>(Remove);
        Listen<ProtoDeleteMailsRes>(Remove);
        Listen<ProtoDeleteAllReadMailsRes>(Remove);
    }

    void TakeList(ProtoMailListRes reply)
    {
        MailDataDict.Clear();
        MailIdList.Clear();
        foreach (var mail in reply.Mail)
            if (!TryAdd(mail)) MailDataDict[mail.MailId] = mail;
    }

    void TakeNew(ProtoNewMailsNotifyRes push)
    {
        foreach (var mail in push.Mails) TryAdd(mail);
    }

    bool TryAdd(ProtoMailInfo mail)
    {
        var isNew = MailDataDict.TryAdd(mail.MailId, mail);
        if (isNew) MailIdList.Add(mail.MailId);
        return isNew;
    }

    void MarkRead(ProtoReadMailRes reply)
    {
        if (GetMailInfo(reply.MailId) is { MailStatus: Unread } mail) mail.MailStatus = Read;
    }

    void Remove(ProtoClaimMailAttachmentRes reply) => Remove(reply.MailId);
    void Remove(ProtoClaimAllMailAttachmentRes reply) => RemoveAll(reply.MailId);
    void Remove(ProtoDeleteMailsRes reply) => RemoveAll(reply.MailId);
    void Remove(ProtoDeleteAllReadMailsRes reply) => RemoveAll(reply.MailId);

    void RemoveAll(IEnumerable<string> mailIds)
    {
        foreach (var mailId in mailIds.Where(StringUtils.IsReadable<long>)) Remove(StringUtils.ToInt64(mailId));
    }

    void Remove(long mailId)
    {
        MailDataDict.Remove(mailId);
        MailIdList.Remove(mailId);
    }
}
