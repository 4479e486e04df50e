using System.Diagnostics;
using System.Runtime.CompilerServices;
using Google.Protobuf;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>
/// A whole game that plays on a <see cref="TestRemoteServer"/>. While a test waits for the network the game's clock stands still,
/// so a time-out expires only where the test advances time, however slow the machine is.
/// </summary>
public abstract class RemoteGameTest : IDisposable
{
    protected const string DeviceId = "device-5e1b";
    protected const string NoLinkText = "未能与服务器建立链接，请重试！";

    /// <summary>Shorter once anybody has waited in vain, as a slip in the link lets all of these tests wait.</summary>
    protected static TimeSpan Patience { get; private set; } = TimeSpan.FromMinutes(1);

    HeadlessGame? game;

    protected TestRemoteServer Server { get; } = new();

    protected HeadlessGame Game => game!;

    /// <summary>Each login progress that the game has reported.</summary>
    protected List<double> Progress { get; } = [];

    protected int Logins => Progress.Count(progress => progress == 1);

    protected string[] CalledPaths => [.. Server.Calls.Select(call => call.Path)];

    protected static IEnumerable<string?> LoginCache =>
        new[] { "accountId", "token", "encryptKey", "LastLoginGameServer" }.Select(SecretStore.Get);

    protected string SystemLanguage { get; set; } = "Chinese";

    protected bool ShowsNetworkHint => Game.IsShown("NetworkErrorHintCtrl");

    public void Dispose()
    {
        using (Server) game?.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the program. No frame has run yet.</summary>
    protected void Launch(bool trustsServer = true) => game = HeadlessGame.Launch(
        _ =>
        {
            ServerMocker.Instance!.EnableMocker = false;
            AppSetting.Instance!.manuallyLoginServerUrl = Server.LoginUrl.GetLeftPart(UriPartial.Authority);
            EventManager.AddListener(ZolmEvent.RoleLoginProgress, data => Progress.Add((double)data.Param1!));
        },
        Device(trustsServer));

    /// <summary>The boot scene's services alone: nothing loads and nobody logs in.</summary>
    protected void LaunchServicesOnly(bool trustsServer = true)
    {
        game = HeadlessGame.WithServices(Device(trustsServer));
        ServerMocker.Instance!.EnableMocker = false;
    }

    protected void LaunchToHome()
    {
        Launch();
        AwaitHome();
    }

    /// <summary>Time runs only once the launch has all its answers: the start screen's bar needs it to reach its end.</summary>
    protected void AwaitHome()
    {
        var loginsBefore = Logins;
        Await(() => Logins > loginsBefore && BackpackDataService.HasSyncStageRewardData);
        AwaitSent();
        AwaitReceived();
        Game.WaitUntilHome().Advance(1);
    }

    /// <summary>Runs frames in which no time passes.</summary>
    protected void Await(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Game.World.Step(0))
        {
            if (Server.Complaint is { } complaint) Assert.Fail($"The server {complaint}");
            System.Threading.Thread.Sleep(1);
            if (waited.Elapsed < Patience) continue;
            Patience = TimeSpan.FromSeconds(10);
            Assert.Fail($"Waited in vain for {what}. The log ends:\n{Game.Log.Tail}");
        }
    }

    /// <summary>Lets the seconds pass in a single frame.</summary>
    protected void Skip(double seconds) => Game.World.Step(seconds);

    /// <summary>What the dialog says, once it is open.</summary>
    protected string AwaitDialog()
    {
        Await(Game.IsShown<UIManuallyReLoginCtrl>);
        return Game.TextOf("UIManuallyReLoginCtrl/TextHintMessage");
    }

    /// <summary>Returns once the server has had all that the game sent so far.</summary>
    protected void AwaitSent()
    {
        var before = Count<Pong>();
        SocketManager.SendReq(new Pong());
        Await(() => Count<Pong>() > before);
    }

    /// <summary>Has the server send one more message, and returns once the game has had it and all before it.</summary>
    protected void AwaitReceived()
    {
        var hasCome = false;
        ZolmDataResponse.AddCallback<Pong>(_ => hasCome = true);
        Server.Send(new Pong());
        Await(() => hasCome);
    }

    /// <summary>Has the server send these, and returns a frame after the game has had them.</summary>
    protected void Receive(params IMessage[] messages)
    {
        var sending = Server.Send(messages);
        Await(() => sending.IsCompleted);
        AwaitReceived();
        Game.Step();
    }

    /// <summary>Taps one after another, and gives what opens the time for it.</summary>
    protected void Tap(params string[] paths)
    {
        foreach (var path in paths) Game.Tap(path).Advance(1);
    }

    /// <summary>The server looks for an opponent, and the game shows that.</summary>
    protected void BeginSearch()
    {
        Server.Send(new ProtoBackpackStartToBattleRes { Matching = true });
        Await(Game.IsShown<UIBattleMatching>);
        Game.Step();
    }

    protected static ProtoItemInfo Coins(int count) =>
        new() { ItemType = ItemCategoryConf.Item, ItemId = ItemConf.Coin, TotalCount = count };

    /// <summary>How many of these the server has had.</summary>
    protected int Count<T>() => Server.Received.OfType<T>().Count();

    protected int LogLines(string words) => Game.Log.Entries.Count(entry => entry.Message.Contains(words));

    /// <summary>The debug log is on from the first line, as it is the likeliest to give a secret away.</summary>
    Func<string, Platform> Device(bool trustsServer) => folder =>
    {
        var preferences = Path.Combine(folder, Preferences.FileName);
        if (!File.Exists(preferences)) File.WriteAllText(preferences, $$"""{"{{LogUtil.LogLevelKey}}": {{(int)LogUtil.LogLevel.Debug}}}""");
        var root = trustsServer ? TestCertificates.Root : null;
        return new Platform(folder) { DeviceId = DeviceId, SystemLanguage = SystemLanguage, TrustedRoot = root };
    };
}
