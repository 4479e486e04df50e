/*
 * Asks the server to delete the read mails, unless MailIdList is empty.
 */
namespace ScriptsGame.DataService;

public sealed partial class MailDataService
{
    public void DoRemoveAllRead()
    {
        if (MailIdList.Count > 0) SocketManager.SendReq(new ProtoDeleteAllReadMailsReq());
    }
}
