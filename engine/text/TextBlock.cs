using System.Runtime.InteropServices;

namespace Pip.Engine;

/// <summary>All that decides which letters a text has.</summary>
readonly record struct TextContent(string Text, Font? Font, FontFace Face, bool RichText, Sprite[] Pictures);

/// <summary>All that decides where the letters stand.</summary>
/// <param name="FontSize">The size before any shrinking.</param>
/// <param name="LineHeight">From one line to the next, in font sizes.</param>
/// <param name="Align">0 left, 1 right.</param>
/// <param name="WrapWidth">Infinite where lines end only at line feeds.</param>
/// <param name="Fit">The letters shrink to stay within this; infinite where they needn't.</param>
readonly record struct TextFrame(float FontSize, float LineHeight, float Align, float WrapWidth, Vector2 Fit);

/// <summary>A text set in lines. It is set anew only when something has changed.</summary>
public sealed class TextBlock
{
    /// <summary>The height of a single line, in font sizes.</summary>
    internal const float LineBox = 1.2f;

    const float ShrinkStep = .96f;
    const float SmallestWrappedShare = .4f;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    TextFrame frame;
    float widest;

    /// <summary>After shrinking.</summary>
    public float FontSize { get; private set; }

    public Vector2 Size => new Vector2(widest, LineBox + (lines.Count - 1) * frame.LineHeight) * FontSize;

    /// <summary>What each line shows, without markup.</summary>
    public IEnumerable<string> Lines => lines.Select(line =>
        string.Concat(letters[line.First..line.VisibleEnd].Select(letter => char.ConvertFromUtf32(letter.Character))));

    internal TextContent Content { get; private set; }

    internal ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>Rises whenever the letters have moved.</summary>
    internal int Version { get; private set; }

    internal bool HasPictures { get; private set; }

    /// <summary>What the painter keeps of the block between frames.</summary>
    internal TextPicture? Picture { get; set; }

    /// <summary>The left end of a letter at the middle of its line, from the block's upper left corner with y going up.</summary>
    internal Vector2 PositionOf(in Letter letter) => PositionAt(letter.X, letter.Line);

    /// <summary>Where a caret stands before the character at an index of the text.</summary>
    internal Vector2 CaretAt(int index)
    {
        foreach (ref readonly var letter in Letters)
            if (letter.Index >= index) return PositionOf(letter);
        var endsEmpty = lines[^1].First == letters.Count;
        return PositionAt(endsEmpty ? widest * frame.Align : letters[^1].X + letters[^1].Glyph.Advance, lines.Count - 1);
    }

    /// <summary>The index in the text whose caret is nearest to a point.</summary>
    internal int IndexAt(Vector2 point)
    {
        var row = Math.Clamp((int)MathF.Round((-point.Y / FontSize - LineBox / 2) / frame.LineHeight), 0, lines.Count - 1);
        foreach (ref readonly var letter in Letters[lines[row].First..])
            if (letter.Line > row || letter.Character == '\n' || point.X / FontSize < letter.X + letter.Glyph.Advance / 2)
                return letter.Index;
        return Content.Text.Length;
    }

    internal TextBlock Set(in TextContent content, in TextFrame newFrame)
    {
        var isNewText = content != Content;
        if (!isNewText && newFrame == frame) return this;
        if (isNewText)
        {
            Markup.Read(content, letters);
            HasPictures = letters.Exists(static letter => letter.Picture is not null);
        }
        var (isSameButForRoom, formerSize) = (!isNewText && newFrame with { Fit = frame.Fit } == frame, FontSize);
        (Content, frame) = (content, newFrame);
        FitLines();
        if (frame.Align == .5f && lines.Count > 1 && float.IsFinite(frame.WrapWidth)) BreakLines(evenly: true);
        PlaceLetters();
        if (!isSameButForRoom || FontSize != formerSize) Version++;
        return this;
    }

    void FitLines()
    {
        FontSize = frame.FontSize;
        var mayShrink = float.IsFinite(frame.WrapWidth) && float.IsFinite(frame.Fit.X);
        while (true)
        {
            var splitsWord = BreakLines(evenly: false);
            var isTooLarge = splitsWord || (lines.Count > 1 && Size.Y > frame.Fit.Y + .5f);
            if (!mayShrink || !isTooLarge || FontSize <= frame.FontSize * SmallestWrappedShare) break;
            FontSize *= ShrinkStep;
        }
        if (Size.X > frame.Fit.X + .5f) FontSize *= frame.Fit.X / Size.X;
    }

    /// <summary>Answers whether a word had to be split.</summary>
    /// <param name="evenly">
    /// Whether two lines hold a sentence each where they can, and others get about the same length: that looks best in the middle.
    /// </param>
    bool BreakLines(bool evenly)
    {
        lines.Clear();
        widest = 0;
        var (first, splitsAny) = (0, false);
        var room = frame.WrapWidth / FontSize;
        do
        {
            if (evenly && (first == 0 || letters[first - 1].Character == '\n'))
            {
                room = frame.WrapWidth / FontSize;
                var sentence = LineBreaks.SentenceOnSecondLine(Letters[first..], room);
                if (sentence > 0) AddLine(first, first += sentence);
                else room = LineBreaks.LeastRoomOf(Letters[first..], room);
            }
            var end = first + LineBreaks.FirstLineOf(Letters[first..], room, out var splitsWord);
            AddLine(first, end);
            (first, splitsAny) = (end, splitsAny || splitsWord);
        }
        while (first < letters.Count);
        if (Letters is [.., { Character: '\n' }]) AddLine(first, first);
        return splitsAny;
    }

    void AddLine(int first, int end)
    {
        // Blanks at the very end count, as a caret may stand behind them.
        var visibleEnd = end;
        if (end < letters.Count || Letters is [.., { Character: '\n' }])
            while (visibleEnd > first && letters[visibleEnd - 1].Character is ' ' or '\n' or '\r') visibleEnd--;

        var width = 0f;
        foreach (ref readonly var letter in Letters[first..visibleEnd]) width += letter.Glyph.Advance;
        lines.Add(new Line(first, visibleEnd, end, width));
        widest = Math.Max(widest, width);
    }

    void PlaceLetters()
    {
        for (var row = 0; row < lines.Count; row++)
        {
            var x = (widest - lines[row].Width) * frame.Align;
            foreach (ref var letter in CollectionsMarshal.AsSpan(letters)[lines[row].First..lines[row].End])
            {
                (letter.X, letter.Line) = (x, row);
                x += letter.Glyph.Advance;
            }
        }
    }

    Vector2 PositionAt(float x, int row) => new Vector2(x, -LineBox / 2 - row * frame.LineHeight) * FontSize;

    readonly record struct Line(int First, int VisibleEnd, int End, float Width);
}
