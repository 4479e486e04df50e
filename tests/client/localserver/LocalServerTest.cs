using Google.Protobuf;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>A new player, logged in to the local server on the shipped tables, with no screen to send requests of its own.</summary>
public abstract class LocalServerTest : GameTest
{
    protected const int FirstHero = 1001;
    protected const int Bruna = 1002;
    protected const int Refused = GameExceptionCode.INVALID_OPERATION;
    protected const int Failed = GameExceptionCode.SYS_ERROR;

    protected LocalServerTest() : base(HeadlessGame.WithServices())
    {
        Prepare();
        LogIn();
    }

    /// <summary>All that the server has sent since the last request.</summary>
    protected List<IMessage> Heard { get; } = [];

    protected static MockItemDataService Items => MockItemDataService.Instance;
    protected static BackpackService Runs => MockBackpackService.backpackService;
    protected static PlayersBean Player => MockDb.GetPlayersBean();

    /// <summary>A currency's count as the client has been told it.</summary>
    protected static long Owned(int itemId) => ItemDataService.Instance.GetItemCount(itemId);

    protected List<IMessage> Hear(Action act)
    {
        Heard.Clear();
        act();
        Game.Advance(0.25);
        return Heard;
    }

    protected List<IMessage> Send(IMessage request) => Hear(() => SocketManager.SendReq(request));

    /// <summary>The reply, which comes after all pushes.</summary>
    protected T Ask<T>(IMessage request) => Assert.IsType<T>(Send(request).LastOrDefault());

    /// <summary>The code of the error that is all the request brings; what is stored must not change.</summary>
    protected int RefusalOf(IMessage request)
    {
        var before = Documents();
        var error = Assert.IsType<ProtoServerErrorNotifyRes>(Assert.Single(Send(request)));
        Assert.Equal(before, Documents());
        return error.Code;
    }

    protected void Give(int itemId, long count, int category = ItemCategoryConf.Item) =>
        Hear(() => Items.Give(LogAction.Gm, "test", new RewardItem(category, itemId, count)));

    protected void LogIn() => Hear(ServerMocker.Instance!.MockLogin);

    protected void Restart(TimeSpan later = default, bool logIn = true)
    {
        Game.Restart(later);
        Prepare();
        if (logIn) LogIn();
    }

    /// <summary>The live documents, so that a change shows even if it was not saved.</summary>
    static string Documents()
    {
        Player.ResetDailyVariableIfNeeded();
        object[] documents = [Player, MockDb.getPlayerBackpackData(), MockDb.GetPlayerItemsDb()];
        return System.Text.Json.JsonSerializer.Serialize(documents, DocumentJson.Options);
    }

    void Prepare()
    {
        var assets = new AssetCopy();
        AllTables.Load(path => assets[path]);
        AllReplies.Hear(Heard.Add);
    }
}
