namespace Pip.Tests;

public partial class MailDataServiceTests : StandInServerTest
{
    static MailDataService Mails => MailDataService.Instance;

    [Fact]
    public void Each_mail_is_listed_once_and_the_newest_sorts_first_however_old_the_others_are()
    {
        Server.Push(new ProtoMailListRes { Mail = { Mail(1, sent: 9), Mail(2, sent: 7), Mail(1, sent: 5) } });
        Server.Push(new ProtoNewMailsNotifyRes { Mails = { Mail(2, sent: 1), Mail(3, sent: 3_000_000_000) } });
        Assert.Equal([1, 2, 3], Mails.MailIdList);

        Mails.ForceSortMailsByTime();
        Assert.Equal([3, 2, 1], Mails.MailIdList);
    }

    [Fact]
    public void The_red_dot_stays_until_all_is_read_and_claimed()
    {
        var parcel = Mail(1);
        parcel.Attachments.Add(new ProtoItemInfo());
        Server.Push(new ProtoMailListRes { Mail = { parcel, Mail(2) } });
        Server.Push(new ProtoReadMailRes { MailId = 1 });
        Server.Push(new ProtoReadMailRes { MailId = 2 });
        Assert.True(Mails.HasRedPointHint());

        Server.Push(new ProtoClaimMailAttachmentRes { MailId = 1 });
        Assert.False(Mails.HasRedPointHint());
    }

    [Fact]
    public void Deleted_and_claimed_mails_are_gone()
    {
        Server.Push(new ProtoMailListRes { Mail = { Mail(1), Mail(2), Mail(3) } });
        Server.Push(new ProtoDeleteAllReadMailsRes { MailId = { "1", "77" } });
        Server.Push(new ProtoDeleteMailsRes { MailId = { "2" } });
        Server.Push(new ProtoClaimAllMailAttachmentRes { MailId = { "3" } });

        Assert.Empty(Mails.MailDataDict);
    }

    static ProtoMailInfo Mail(long id, long sent = 0) => new() { MailId = id, SendTime = sent };
}
