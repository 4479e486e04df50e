using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>A player's name as a server sends it. Its label reads no markup.</summary>
static class FighterName
{
    const int MostLetters = 24;

    public static string Shortened(string name) => new StringInfo(name) is { LengthInTextElements: > MostLetters } letters
        ? letters.SubstringByTextElements(0, MostLetters) + "…"
        : name;
}
