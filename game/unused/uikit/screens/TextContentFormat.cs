using System.Diagnostics.CodeAnalysis;

namespace Zolm.Logic.Ui;

public static class TextContentFormat
{
    public const string NO_BREAKING_SPACE = "\u00A0";

    /// <summary>Makes a text one that neither wraps at its spaces nor breaks its lines.</summary>
    [return: NotNullIfNotNull(nameof(content))]
    public static string? HandleTextContentFormat(string? content) => content?.Replace(" ", NO_BREAKING_SPACE).Replace("\n", "");
}
