namespace Pip.Tools;

/// <summary>One screen in one state, for the picture command and for the tests over all screens.</summary>
/// <param name="Name">The object that is shown, then a dot and its state, if it has several: "UIHomeCard.poor".</param>
/// <param name="Open">Brings it up from a fresh player's home screen.</param>
public sealed record Sample(string Name, Action<HeadlessGame> Open)
{
    /// <summary>What a player taps, one after another, to get home. With none, no tap leads there.</summary>
    public string[] Leave { get; init; } = ["ButtonClose"];

    /// <summary>How long the screen moves, once it is shown, before it is looked at.</summary>
    public float Seconds { get; init; } = 2;

    public bool IsForDevelopers { get; init; }

    /// <summary><see cref="Open"/> runs before the game's first frame instead of at home.</summary>
    public bool IsBeforeHome { get; init; }

    /// <summary>Whether <see cref="Open"/> works again in the same game, once the panel has been closed.</summary>
    public bool OpensAgain { get; init; } = true;

    public string Shown => Name.Split('.')[0];

    /// <summary>A panel that needs nothing but to be opened.</summary>
    public static Sample Of<T>(string state = "", Action<HeadlessGame>? prepare = null) where T : UIPanelLogic =>
        new($"{typeof(T).Name}.{state}".TrimEnd('.'), game =>
        {
            prepare?.Invoke(game);
            UIManager.OpenUIAsync<T>();
        });

    /// <summary>What can be brought up only once in a game, and from where no tap leads home.</summary>
    public static Sample Once(string name, Action<HeadlessGame> open) => new(name, open) { Leave = [], OpensAgain = false };

    /// <summary>The same sample in a run: once these taps have closed what it shows, the way home is by giving up.</summary>
    public Sample LeftByGivingUp(params string[] close) =>
        this with { Leave = [.. close, "topAreaGroupGo/ButtonGiveup", "BattleGiveupCtrl/ButtonGiveup"] };

    /// <summary>A new game, at the point from which the sample is opened.</summary>
    public HeadlessGame Start(string locale, bool isDeveloper = false)
    {
        string[] arguments = isDeveloper || IsForDevelopers ? [AppSetting.DeveloperArgument] : [];
        return IsBeforeHome ? HeadlessGame.Launch(Prepare, Device) : HeadlessGame.AtHome(Prepare, Device);

        void Prepare(HeadlessGame game) => LanguageSetting.SetLanguageLocale(locale);

        Platform Device(string folder) => new(folder) { Arguments = arguments };
    }

    /// <summary>Opens it and waits until it is there.</summary>
    public SceneObject Show(HeadlessGame game)
    {
        Open(game);
        return game.WaitUntil(() => game.IsShown(Shown), what: Shown).Find(Shown);
    }
}
