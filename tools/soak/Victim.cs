using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>A game that plays at home and in runs until it is killed, and prints all the while how its documents stand.</summary>
sealed class Victim
{
    static readonly string[] Documents = ["PlayersBean", "PlayerBackpackBean", "PlayerItemsDb", "UnclaimedResult"];

    readonly HeadlessGame game;

    /// <summary>For each message on its way to the client, the state at the end of the frame that sent it.</summary>
    readonly Queue<int> statesUnderWay = [];

    string[] documents = [];
    Belongings? shown;
    bool isHome;
    volatile bool isAskedToQuit;
    int state = -1;
    int sentInThisFrame;

    Victim(HeadlessGame game)
    {
        this.game = game;
        NoteState();
        EngineLog.Written += entry =>
        {
            if (entry.IsError) Say(new(Fault: $"{entry.Message}\n{entry.StackTrace}"));
        };

        var server = ServerMocker.Instance!;
        server.Sent += () => sentInThisFrame++;
        AllReplies.Hear(_ => Say(new(Confirmed: statesUnderWay.Dequeue())));

        // A state must be known before its save can begin. Only what destroy hooks change comes too late for that.
        server.StartTask(NoteEveryFrame());
        game.FrameEnded += NoteState;
        game.FrameEnded += QuitIfAsked;
    }

    public static int PlayUntilKilled(string folder, int seed)
    {
        var victim = new Victim(HeadlessGame.Launch(platform: _ => new SlowDevice(folder)));

        // The input ends with the killer, however that ends. A line in it is the player's wish to quit.
        Task.Run(Console.In.ReadLine).ContinueWith(line =>
        {
            if (line.Result == null) Environment.Exit(1);
            victim.isAskedToQuit = true;
        });
        try
        {
            victim.Play(seed);
        }
        catch (DriverException failure)
        {
            Say(new(Fault: failure.Message));
        }
        return 1;
    }

    static void Say(VictimNews news) => Console.WriteLine(JsonSerializer.Serialize(news));

    void Play(int seed)
    {
        Say(new(Place: VictimPlace.Launch));
        game.WaitUntilHome().Advance(1);
        if (game.IsShown<UIDeviceNotice>()) Say(new(Fault: $"The player is told: {string.Join(" | ", game.Texts())}"));
        Say(new(Owned: Belongings.Now()));
        isHome = true;
        Chance.Seed(seed);
        game.FrameEnded += NotePlace();

        var (monkey, dice) = (new Monkey(game, seed), new Random(seed));
        while (true)
        {
            game.Give(ItemConf.Hp, 5).Give(ItemConf.Money, 20).Give(ItemConf.Coin, 200);
            monkey.Play(seconds: dice.Next(2) * dice.Next(90), () => true);
            monkey.GoHome();
            var stage = PlayerDataService.GetCurrentMainStageLevel();
            new RunPlayer(game.Give(ItemConf.Hp, 5).StartRun(stage, withEvents: true)).PlayToEnd();
        }
    }

    static Action NotePlace()
    {
        var said = VictimPlace.Launch;
        return () =>
        {
            var place = BWar.Instance.BattleRoundHome == null ? VictimPlace.Home : VictimPlace.Run;
            if (place != said) Say(new(Place: said = place));
        };
    }

    IEnumerator NoteEveryFrame()
    {
        for (var endOfFrame = new WaitForEndOfFrame(); ; NoteState()) yield return endOfFrame;
    }

    void QuitIfAsked()
    {
        if (!isAskedToQuit) return;
        game.World.Dispose();
        Environment.Exit(0);
    }

    void NoteState()
    {
        var now = Array.ConvertAll(Documents, key => Preferences.GetString(key));
        var nowShown = isHome ? Belongings.Now(shown) : null;
        if (!now.SequenceEqual(documents) || nowShown != shown)
        {
            (documents, shown, state) = (now, nowShown, state + 1);
            Say(new(State: Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(string.Join('\n', now)))), Shown: shown));
        }
        for (; sentInThisFrame > 0; sentInThisFrame--) statesUnderWay.Enqueue(state);
    }

    /// <summary>On a quick disk, hardly any kill would come while a save is under way.</summary>
    sealed class SlowDevice(string folder) : Platform(folder)
    {
        protected override void Store(string file, byte[] bytes, bool isSecret)
        {
            System.Threading.Thread.Sleep(Random.Shared.Next(30));
            base.Store(file, bytes, isSecret);
        }
    }
}
