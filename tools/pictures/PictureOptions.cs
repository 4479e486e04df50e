using System.Globalization;

namespace Pip.Tools;

/// <summary>What the picture command was asked for.</summary>
/// <param name="Subjects">Names of samples, or paths of templates.</param>
/// <param name="File">Where the PNG goes.</param>
sealed record PictureOptions(string[] Subjects, string File)
{
    public const string Usage =
        "picture <sample, Beginning* or template path>... <out.png> [--locale zh_cn,en] [--scale 0.5] [--seconds 0.1,0.4,2]\n" +
        "               for a template also: [--world]; for a sample: [--dev] [--stage 3] [--tap ButtonMore]...";

    /// <summary>Each subject is drawn in each of these.</summary>
    public string[] Locales { get; init; } = ["zh_cn"];

    /// <summary>Pixels to a canvas unit.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>The moments at which each subject is drawn, counted from its appearing; with none, when it has settled.</summary>
    public float[] Seconds { get; init; } = [];

    /// <summary>Puts the template into the world instead of onto the canvas, where a unit is a hundredth as long.</summary>
    public bool InWorld { get; init; }

    /// <summary>Starts the game with the developer tools.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>The stage that the player has come to, if not the first.</summary>
    public int? Stage { get; init; }

    /// <summary>The names or paths of what is tapped, one after another, once the sample is open.</summary>
    public string[] Taps { get; init; } = [];

    public static PictureOptions Parse(string[] arguments)
    {
        var file = Array.FindIndex(arguments, argument => argument.EndsWith(".png"));
        if (file < 1) throw new UsageException($"usage: {Usage}");
        var (options, rest) = (new PictureOptions(arguments[..file], arguments[file]), arguments[(file + 1)..]);
        while (rest.Length > 0)
        {
            (options, rest) = rest switch
            {
                ["--locale", var locales, .. var more] => (options with { Locales = Each(locales, Locale) }, more),
                ["--scale", var scale, .. var more] => (options with { Scale = Number(scale, .01f, 4) }, more),
                ["--seconds", var seconds, .. var more] => (options with { Seconds = Each(seconds, text => Number(text, 0, 3600)) }, more),
                ["--world", .. var more] => (options with { InWorld = true }, more),
                ["--dev", .. var more] => (options with { IsDeveloper = true }, more),
                ["--stage", var stage, .. var more] => (options with { Stage = (int)Number(stage, 1, 999) }, more),
                ["--tap", var path, .. var more] => (options with { Taps = [.. options.Taps, path] }, more),
                _ => throw new UsageException($"\"{string.Join(' ', rest.Take(2))}\" is not understood\nusage: {Usage}"),
            };
        }
        return options;
    }

    static T[] Each<T>(string list, Func<string, T> read) => [.. list.Split(',').Select(read)];

    static string Locale(string text) =>
        text is "zh_cn" or "zh_tw" or "en" ? text : throw new UsageException($"\"{text}\" is not zh_cn, zh_tw or en");

    static float Number(string text, float least, float most) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw new UsageException($"\"{text}\" is not a number from {least} to {most}");
}
