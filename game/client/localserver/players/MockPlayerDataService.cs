namespace Zolm.Logic.Ui.MockServer;

/// <summary>The local server's answers about the player: the profile here, the shop and the heroes in the files beside this one.</summary>
public static partial class MockPlayerDataService
{
    const string DefaultHeadFrame = "21";
    const string DefaultTitle = "61";

    static MockItemDataService Items => MockItemDataService.Instance;

    /// <summary>The reply to the login.</summary>
    public static PlayerEnterGameResp OnPlayerEnterGameReq()
    {
        var player = MockDb.GetPlayersBean();
        var settings = player.PlayerSettingDataDict.Select(entry => new ProtoPlayerSettingRecord { Key = entry.Key, Value = entry.Value });
        return new()
        {
            PlayerInfo = new()
            {
                Account = player.account,
                PlayerId = player.id,
                Name = player.name,
                Level = player.level,
                Exp = (int)player.exp,
                Head = player.head,
                HeadKuang = DefaultHeadFrame,
                ChenHaoItemId = DefaultTitle,
                IdAlias = player.idAlias,
            },
            SettingData = new() { Record = { settings } },
        };
    }

    /// <summary>Stores one setting; there is no reply.</summary>
    public static void ProtoSetPlayerSettingDataRecordReq(ProtoSetPlayerSettingDataRecordReq req) =>
        MockDb.ChangePlayer(player => player.setPlayerClientSetting(req.Key, req.Value));

    /// <summary>Stores the player's portrait and tells the client.</summary>
    public static void notifyPlayerHeadIconChanged(string newHead)
    {
        MockDb.ChangePlayer(player => player.head = newHead);
        ServerMocker.Push(new ProtoChangePlayerHeadImgRes { HeadId = newHead });
    }
}
