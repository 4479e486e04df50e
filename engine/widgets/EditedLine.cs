using System.Globalization;
using System.Text;

namespace Pip.Engine;

/// <summary>
/// One line of text with a caret and a selection. It moves and cuts only between whole characters as a reader sees them,
/// so an emoji or a letter with its accent is never split.
/// </summary>
sealed class EditedLine
{
    int anchor;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    public int SelectionStart => Math.Min(anchor, Caret);

    public int SelectionEnd => Math.Max(anchor, Caret);

    public bool HasSelection => anchor != Caret;

    public string Selected => Text[SelectionStart..SelectionEnd];

    public void SelectAll() => (anchor, Caret) = (0, Text.Length);

    /// <summary>Goes to the last boundary that isn't beyond the index.</summary>
    public void MoveTo(int index, bool select)
    {
        Caret = Boundaries(Text).LastOrDefault(boundary => boundary <= index);
        if (!select) anchor = Caret;
    }

    public void MoveLeft(bool select) => MoveTo(HasSelection && !select ? SelectionStart : Caret - 1, select);

    public void MoveRight(bool select) =>
        MoveTo(HasSelection && !select ? SelectionEnd : Caret + StringInfo.GetNextTextElementLength(Text, Caret), select);

    /// <summary>Puts as much of a text in place of the selection as the limit allows; a limit of 0 is none.</summary>
    public void Replace(string text, int limit)
    {
        var (before, after) = (Text[..SelectionStart], Text[SelectionEnd..]);
        text = Clean(text, limit > 0 ? limit - new StringInfo(before + after).LengthInTextElements : int.MaxValue);
        Text = before + text + after;
        anchor = Caret = before.Length + text.Length;
    }

    /// <summary>The first characters without control signs. The rest isn't read: it may be a book that was copied by mistake.</summary>
    static string Clean(string text, int most)
    {
        var clean = new StringBuilder();
        for (int at = 0, length; at < text.Length && most > 0; at += length)
        {
            length = StringInfo.GetNextTextElementLength(text, at);
            if (char.IsControl(text[at])) continue;
            clean.Append(text, at, length);
            most--;
        }
        return clean.ToString();
    }

    static int[] Boundaries(string text) => [.. StringInfo.ParseCombiningCharacters(text), text.Length];
}
