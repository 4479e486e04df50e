namespace Pip.Tests;

public partial class MailDataServiceTests
{
    [Fact]
    public void Only_an_empty_box_asks_for_no_deletion()
    {
        Mails.DoRemoveAllRead();
        Assert.Empty(Server.Requests);
        Server.Push(new ProtoMailListRes { Mail = { Mail(1) } });
        Mails.DoRemoveAllRead();
        Assert.IsType<ProtoDeleteAllReadMailsReq>(Assert.Single(Server.Requests));
    }
}
