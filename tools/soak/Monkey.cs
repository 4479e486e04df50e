namespace Pip.Tools;

/// <summary>
/// Taps, drags, types, resizes and looks away at random, mostly where there is something to press; and now and then the device does
/// something of its own. Its clicks often come too quickly, and its gems land on the middles of weapons. A seed decides it all.
/// </summary>
public sealed class Monkey(HeadlessGame game, int seed)
{
    static readonly string[] Words = ["1", "2", "3", "8", "0", "-1", "101", "99999999999", "", " ", "皮普", "{0}", "<color=#FF0000>", "😀"];

    // The last step of a way comes first: where it can be taken, the steps before it are behind.
    static readonly string[] WaysOut = [.. SampleSet.All.SelectMany(sample => Enumerable.Reverse(sample.Leave)).Distinct()];

    readonly Random random = new(seed);

    public int Gestures { get; private set; }

    public HashSet<string> PanelsSeen { get; } = [];

    public void Play(int minutes) => Play(minutes * 60, () => true);

    /// <summary>Plays for so many seconds, or for as long as the condition holds.</summary>
    public void Play(float seconds, Func<bool> goesOn)
    {
        for (var end = Time.RealTime + seconds; Time.RealTime < end && goesOn(); Gestures++)
        {
            Gesture();
            game.Step(random.Next(4) == 0 ? random.Next(120) : random.Next(8));
            PanelsSeen.UnionWith(game.Canvas.Children.Select(panel => panel.Name));
            if (game.World.Platform.IsQuitRequested) throw game.Log.Failure("The game wants to quit.");
        }
    }

    /// <summary>Closes whatever is open as a player would, lets all motion end and answers the objects outside the home screen.</summary>
    /// <remarks>Those inside it depend on the stage that it shows.</remarks>
    public List<string> GoHome()
    {
        for (var tries = 0; !game.Advance(5).CanTap("PanelChallenge/ButtonLeft"); tries++)
        {
            if (tries == 10) throw game.Log.Failure($"The way home is barred by: {string.Join(" | ", game.Texts())}");
            if (BWar.Instance.BattleRoundHome != null) new RunPlayer(game).GiveUp();
            else if (game.CanTap("ButtonMenuHome")) game.Tap("ButtonMenuHome");
            else if (WaysOut.FirstOrDefault(game.CanTap) is { } way) game.Tap(way);
            else game.TapAt(SomePoint());   // an open list closes at a tap anywhere
        }
        return Census.ObjectsInUse(game).FindAll(path => !path.StartsWith("Canvas/UIGameHome/"));
    }

    void Gesture()
    {
        switch (random.Next(102))
        {
            case < 5 when SomeOf(Items(item => item.IsGemStone())) is { } gem: SetIn(gem); break;
            case < 25 when SomeItem() is { } item: Drag(item); break;
            case < 30 when SomeItem() is { } item: game.TapAt(item); break;
            case < 60: game.TapAt(SomeControl()); break;
            case < 68: game.Click(SomeControl(), times: random.Next(2, 6)); break;
            case < 78: game.TapAt(SomePoint()); break;
            case < 86: game.PressAt(SomeControl()).MoveTo(SomePoint()).Release(); break;
            case < 89: game.MoveTo(SomePoint()).World.Input.TurnWheel(new Vector2(0, random.Next(-5, 6))); break;
            case < 94: Type(); break;
            case < 96: game.PressKey(random.GetItems(Enum.GetValues<Key>(), 1)[0], (KeyModifiers)random.Next(4)); break;
            case < 98: game.PressAt(SomeControl()).World.Input.LosePointer(); break;
            case < 100: Disturb(); break;
            default: Screen.FitInto(new Vector2(random.Next(180, 3000), random.Next(180, 3000))); break;
        }
    }

    void Disturb()
    {
        switch (random.Next(5))
        {
            case 0:
                game.IsUnseen = true;
                game.Advance(random.Next(60), framesPerSecond: 10).IsUnseen = false;
                break;
            case 1:
                game.World.Input.LosePointer();
                game.HasFocus = false;
                game.Advance(random.Next(60), framesPerSecond: 10).HasFocus = true;
                break;
            case 2: game.Hang(random.Next(20)); break;
            case 3: UIDeviceNotice.Show(new(DeviceTrouble.CannotSave, "")); break;
            default:
                if (BWar.Instance.BattleRoundHome != null) UIManager.OpenUIAsync<UIPlayerProfileBattle>();
                break;
        }
    }

    void Drag(Vector2 item) => game.PressAt(item).MoveTo((random.Next(3) == 0 ? SomeItem() : null) ?? SomePoint()).Release();

    void SetIn(Vector2 gem)
    {
        var weapon = SomeOf(Items(item => item.Row!.EmbedCount > 0));
        game.PressAt(gem).MoveTo(weapon ?? SomePoint()).Release();
    }

    void Type()
    {
        if (SomeOf(game.FindAll<InputField>()) is { } field) game.TapAt(field).PressKey(Key.A, KeyModifiers.Command);
        game.Type(Words[random.Next(Words.Length)]);
    }

    Vector2 SomePoint() => new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;

    Vector2 SomeControl() => SomeOf(game.FindAll<Widget>()) ?? SomePoint();

    // An item of the backpack, or a spell.
    Vector2? SomeItem() => SomeOf([.. Items(_ => true), .. game.FindAll<SkillOperCtrl>().Select(spell => spell.ButtonIcon)]);

    IEnumerable<BackPackItemGeZiCtrl> Items(Func<BackPackItemGeZiCtrl, bool> are) =>
        BWar.Instance.BattleRoundHome?.BuJuCtrl.Items.Where(are) ?? [];

    // The middle of one that can be pressed there.
    Vector2? SomeOf(IEnumerable<Component> controls)
    {
        var shuffled = controls.ToArray();
        random.Shuffle(shuffled);
        return shuffled.Select(Aiming.MiddleInReach).FirstOrDefault(middle => middle != null);
    }
}
