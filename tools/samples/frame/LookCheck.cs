using System.Text.RegularExpressions;

namespace Pip.Tools;

/// <summary>
/// Finds what spoils a screen: texts that overlap, are cut off, badly broken, or too small or too pale to read, prices left empty, rows
/// that can't hold what is in them, and controls that can't be pressed.
/// </summary>
public static partial class LookCheck
{
    /// <summary>In canvas units; the smallest text that a template asks for has 26.</summary>
    const float SmallestFontSize = 18;

    /// <summary>A line's box is this much of the font size larger than its letters, on each side.</summary>
    const float AirAroundLetters = .15f;

    /// <summary>How far a large icon or a motion may reach out of a row.</summary>
    const float MostOverhang = 30;

    public static List<string> FaultsOf(HeadlessGame game, SceneObject shown)
    {
        // What lies behind the shade of a window is not meant to be read or pressed.
        List<Component> parts = [.. shown.GetComponentsInChildren<Component>().Where(part => part.IsRunning && !IsFaded(part))];
        parts = parts[(parts.FindLastIndex(part => part is Backdrop) + 1)..];

        List<Words> texts = [.. parts.OfType<Label>().Where(label => !string.IsNullOrWhiteSpace(label.Text)).Select(Words.Of)];
        return
        [
            .. texts.Where(text => text.FontSize < SmallestFontSize).Select(text => $"{text} is too small: {text.FontSize:F0}"),
            .. texts.Where(text => text.IsCutOff).Select(text => $"{text} is cut off"),
            .. texts.Where(text => text.IsBadlyBroken).Select(text => $"{text} is badly broken: {string.Join(" / ", text.Lines)}"),
            .. texts.Where(RunsOverLine).Select(text => $"{text} runs over the line of its sheet"),
            .. Contrast.FindPale(texts.Where(text => text.IsWhole).Select(text => (text.Label, text.Box, text.FontSize)))
                .Select(text => $"{Words.Of(text.Label)} is too pale: {text.Contrast:F1}"),
            .. texts.SelectMany((text, index) => texts[..index].Where(text.Overlaps).Select(other => $"{text} overlaps {other}")),
            // Prices and descriptions take a colour by what they say.
            .. parts.OfType<FontMultiColor>().Where(coloured => coloured.target is { Text: "" })
                .Select(coloured => $"{coloured.SceneObject.Path} is left empty"),
            .. parts.OfType<Transform>().Where(SticksOut).Select(part => $"{part.SceneObject.Path} sticks out of its row"),
            .. parts.OfType<Widget>()
                .Where(control => control.Interactable && !IsScrolledAway(control) && !Answers(control))
                .Select(control => $"{control.SceneObject.Path} can't be pressed"),
        ];

        bool RunsOverLine(Words text) => parts.TakeWhile(part => part != text.Label).OfType<Image>()
            .LastOrDefault(image => OnCanvas(image.Transform).Contains(text.Seen.Center)) is { } ground
            && LineOf(ground) is > 0 and var inset && !Holds(OnCanvas(ground.Transform, ground.Transform.Rect.Grown(-inset)), text.Seen);

        // A padlock on a button takes the press in its place.
        bool Answers(Widget control) => control.GetComponentsInChildren<Widget>().Any(part => game.CanTap(part.SceneObject));
    }

    /// <summary>
    /// A line's end between a number and what it counts, a bonus and its name, within "at least", after the first character of a Chinese
    /// clause, or before a last word that is left alone.
    /// </summary>
    [GeneratedRegex(@"\d\n[\p{IsCJKUnifiedIdeographs}a-z]|[\w)]\n[+x-]\d|\bat\nleast|至少\n|[!-~] [!-~]+\n[!-~]{1,15}(?=\n|$)"
        + @"|[，；：。！？]\p{IsCJKUnifiedIdeographs}\n|\p{IsCJKUnifiedIdeographs}{4}.*\n\p{IsCJKUnifiedIdeographs}{1,2}[。！？]?(?=\n|$)")]
    private static partial Regex BadBreak { get; }

    static bool IsFaded(Component part) =>
        part is Label { Alpha: < .5f } || part.Transform.TransformPoint(Vector3.One) == part.Transform.Position
        || Above<CanvasGroup>(part).Any(group => group.Alpha < .5f);

    static bool IsScrolledAway(Widget control) =>
        Above<RectClip>(control).Any(clip => Scrolls(clip) && !Holds(OnCanvas(clip.Transform), OnCanvas(control.Transform)));

    static bool Scrolls(RectClip clip) => Above<ScrollView>(clip).Any();

    // A row without a size only says where its parts begin.
    static bool SticksOut(Transform part) =>
        part.Parent is { Size: { X: > 0, Y: > 0 } } row && row.GetComponent<LinearLayout>() != null
        && part.GetComponent<LayoutElement>() is not { Ignore: true }
        && !Holds(OnCanvas(row, row.Rect.Grown(MostOverhang)), OnCanvas(part));

    static IEnumerable<T> Above<T>(Component part) where T : Component
    {
        for (var at = part.Transform; at != null; at = at.Parent)
            if (at.GetComponent<T>() is { IsRunning: true } found) yield return found;
    }

    static Rect OnCanvas(Transform owner, Rect? local = null)
    {
        var rect = local ?? owner.Rect;
        var (one, other) = (Corner(rect.Min), Corner(rect.Max));
        return new Rect(Vector2.Min(one, other), Vector2.Abs(other - one));

        Vector2 Corner(Vector2 point) =>
            Camera.Main!.WorldToScreenPoint(owner.TransformPoint(new Vector3(point, 0))) / Screen.PixelsPerCanvasUnit;
    }

    /// <summary>How far inside the edge of parchment its thin line lies; 0 for any other ground.</summary>
    static float LineOf(Image ground) => ground.Sprite?.Name switch { "paper" or "paper-grain" => 20, "window-grain" => 54, _ => 0 };

    static bool Holds(Rect outer, Rect inner) => Vector2.Distance(outer.Intersection(inner).Size, inner.Size) < 1;

    sealed record Words(Label Label, Rect Box, float FontSize)
    {
        public IEnumerable<string> Lines => Label.Block.Lines;

        // A line feed of the text's own is meant.
        public bool IsBadlyBroken => BadBreak.Matches(string.Join('\n', Lines))
            .Any(part => !Regex.Replace(Label.Text, "<.*?>", "").Contains(part.Value));

        public bool IsCutOff
        {
            get
            {
                var clips = Above<RectClip>(Label).TakeWhile(clip => !Scrolls(clip)).Select(clip => OnCanvas(clip.Transform));
                if (!Above<RectClip>(Label).Any()) clips = [new Rect(default, Screen.Size / Screen.PixelsPerCanvasUnit)];
                return clips.Any(clip => !Holds(clip, Box));
            }
        }

        public Rect Seen { get; } = Above<RectClip>(Label).Aggregate(Box, (seen, clip) => seen.Intersection(OnCanvas(clip.Transform)));

        /// <summary>Whether nothing of it is scrolled away.</summary>
        public bool IsWhole => Holds(Seen, Box);

        public static Words Of(Label label)
        {
            var (rect, fontSize, owner) = (label.TextRect, label.Block.FontSize, label.Transform);
            var air = new Vector2(0, fontSize * AirAroundLetters);
            var scale = Vector3.Distance(owner.TransformPoint(Vector3.UnitY), owner.Position) * Sprite.PixelsPerUnit;
            return new Words(label, OnCanvas(owner, new Rect(rect.Min + air, rect.Size - 2 * air)), fontSize * scale);
        }

        public bool Overlaps(Words other) => Seen.Intersection(other.Seen).Size is { X: > 2, Y: > 2 };

        public override string ToString() => $"\"{Label.Text}\" ({Label.Transform.Parent?.Name}/{Label.Name})";
    }
}
