using System.Globalization;

namespace Pip.Tools;

/// <summary>What the picture command was asked for.</summary>
/// <param name="Subject">The path of a template, or the name of a panel.</param>
/// <param name="File">Where the PNG goes.</param>
sealed record PictureOptions(string Subject, string File)
{
    public const string Usage =
        "picture <template path or panel name> <out.png> [--locale zh_cn|zh_tw|en] [--scale 0.5] [--seconds 2] [--world]\n" +
        "               for a panel also: [--dev] [--stage 3] [--with 135 | 101:1:500,100:1002:1] [--tap ButtonMore]...";

    public string Locale { get; init; } = "zh_cn";

    /// <summary>Pixels to a canvas unit.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>How long the subject runs before it is drawn.</summary>
    public float Seconds { get; init; } = 2;

    /// <summary>Puts the template into the world instead of onto the canvas, where a unit is a hundredth as long.</summary>
    public bool InWorld { get; init; }

    /// <summary>Starts the game with the developer tools.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>The stage that the player has come to, if not the first; what opened before it has been announced.</summary>
    public int? Stage { get; init; }

    /// <summary>The names or paths of what is tapped, one after another, once the panel is open.</summary>
    public string[] Taps { get; init; } = [];

    /// <summary>The backpack item, or the rewards, that a panel about such things shows.</summary>
    public string? With { get; init; }

    public static PictureOptions Parse(string[] arguments)
    {
        if (arguments is not [var subject, var file, .. var rest]) throw new UsageException($"usage: {Usage}");
        var options = new PictureOptions(subject, file);
        while (rest.Length > 0)
        {
            (options, rest) = rest switch
            {
                ["--locale", ("zh_cn" or "zh_tw" or "en") and var locale, .. var more] => (options with { Locale = locale }, more),
                ["--scale", var scale, .. var more] => (options with { Scale = Number(scale, .01f, 4) }, more),
                ["--seconds", var seconds, .. var more] => (options with { Seconds = Number(seconds, 0, 3600) }, more),
                ["--world", .. var more] => (options with { InWorld = true }, more),
                ["--dev", .. var more] => (options with { IsDeveloper = true }, more),
                ["--stage", var stage, .. var more] => (options with { Stage = (int)Number(stage, 1, 999) }, more),
                ["--with", var shown, .. var more] => (options with { With = shown }, more),
                ["--tap", var path, .. var more] => (options with { Taps = [.. options.Taps, path] }, more),
                _ => throw new UsageException($"\"{string.Join(' ', rest.Take(2))}\" is not understood\nusage: {Usage}"),
            };
        }
        return options;
    }

    static float Number(string text, float least, float most) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw new UsageException($"\"{text}\" is not a number from {least} to {most}");
}
