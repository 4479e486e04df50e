using Google.Protobuf;

namespace Pip.Tests;

/// <summary>A player at home on a remote server, which the test answers by hand.</summary>
public abstract class OnlineTest : RemoteGameTest
{
    protected const int Bruna = 1002;
    protected const long HeroObjectId = 70;

    protected OnlineTest()
    {
        SystemLanguage = "English";
        LaunchToHome();
        Game.SkipGuide().CloseWindowsAtHome();
    }

    protected HeadlessGame StartRun(string battleId = "")
    {
        Game.Tap("pveButton");
        return BeginRun(battleId);
    }

    protected HeadlessGame BeginRun(string battleId = "")
    {
        var run = new ProtoBackpackData { BattleMode = "3", PveUsingStageCode = "1", PveMaxStageCode = "4", HeroObjectId = HeroObjectId };
        run.BattleId = battleId;
        Answer<ProtoBackpackStartNewBattleReq>(new ProtoBackpackStartNewBattleRes { BackpackData = run });
        Game.WaitFor<UIBackPackBattleRoundHome>();
        return Game.WaitUntil(() => Game.Run.Phase != RunPhase.Opening);
    }

    /// <summary>Only a login by hand helps, which the server will accept.</summary>
    protected void LoseLogin()
    {
        Server.RefusesToken = true;
        Server.HangUp();
        AwaitDialog();
        Server.RefusesToken = false;
    }

    protected void AwaitServersReturn()
    {
        Server.IsGameServerDown = false;
        var logins = Logins;
        Await(() =>
        {
            Skip(.05);
            return Logins > logins;
        });
        Game.Log.AllowErrors("Websocket error");
    }

    /// <summary>Waits for the first request of a kind, and returns it once the game has had the replies.</summary>
    protected T Answer<T>(params IMessage[] replies)
    {
        Await(() => Count<T>() > 0);
        Receive(replies);
        Game.Advance(.5);
        return Server.Received.OfType<T>().First();
    }
}
