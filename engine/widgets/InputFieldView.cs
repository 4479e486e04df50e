/*
 * Show compares the line, composition and focus with what it showed last, and rewrites the label
 * only when they differ. The slide and the marks are worked out at each call. The label has to
 * slide first, because the caret and selection are placed through its transform.
 */
namespace Pip.Engine;

/// <summary>Keeps an input field's label, placeholder, caret and selection in step with its text.</summary>
sealed class InputFieldView(InputField input, EditedLine line)
{
    const float BlinkSeconds = 1;

    /// <summary>Kept between the caret and the field's edge.</summary>
    const float CaretRoom = 4;

    (string Text, string Composition, int Start, int End, bool IsFocused) shown;
    float changedAt;
    float slide;

    public void Show(string composition)
    {
        var label = input.TextLabel;
        var state = (line.Text, composition, line.SelectionStart, line.SelectionEnd, input.IsFocused);
        // The first call always differs, as the text in shown is still null, so the label gets its
        // settings even for an empty line.
        if (state != shown)
        {
            (shown, changedAt) = (state, Time.RealTime);
            (label.RichText, label.Wrap, label.ShrinkToFit) = (false, false, false);
            // With "bc" selected in "abcd", composing "xy" shows "axyd"; the line itself stays
            // unchanged.
            label.Text = composition == "" ? line.Text : line.Text[..line.SelectionStart] + composition + line.Text[line.SelectionEnd..];
        }

        // What is being composed looks selected, since it isn't final.
        var start = line.SelectionStart;
        var end = composition == "" ? line.SelectionEnd : start + composition.Length;
        var caret = composition == "" ? line.Caret : end;
        // Without focus the label slides back to the start of its text.
        SlideTo(label, shown.IsFocused ? caret : 0);

        input.Placeholder?.SetActive(label.Text == "");
        input.Selection?.SceneObject.SetActive(shown.IsFocused && end > start);
        // Counted from the last change, so the caret stays visible while the player types or moves
        // it.
        input.Caret?.SceneObject.SetActive(shown.IsFocused && (Time.RealTime - changedAt) % BlinkSeconds < BlinkSeconds / 2);
        if (!shown.IsFocused) return;

        var (left, right) = (label.CaretAt(start).X, label.CaretAt(end).X);
        input.Selection?.Width = right - left;
        MoveTo(input.Selection, left + (right - left) * (input.Selection?.Pivot.X ?? 0));
        MoveTo(input.Caret, label.CaretAt(caret).X);
    }

    void SlideTo(Label label, int index)
    {
        var edge = label.Transform.Rect.Max.X - CaretRoom;
        // With a label from 0 to 100 the edge is 96. A caret at 150 in a text of 200 needs a slide
        // of 54 to 104, so 0 becomes 54. A text that fits gets a negative most, and ends at 0.
        var least = label.CaretAt(index).X - edge;
        var most = Math.Min(label.CaretAt(index).X - label.Transform.Rect.Min.X, label.CaretAt(label.Text.Length).X - edge);
        var wanted = Math.Max(Math.Min(Math.Max(slide, least), most), 0);
        label.Transform.AnchoredPosition += new Vector2(slide - wanted, 0);
        slide = wanted;
    }

    void MoveTo(Transform? mark, float xInLabel)
    {
        if (mark?.Parent is not { } parent) return;
        // Taken through world space, since the mark's parent may be another than the label.
        var x = parent.InverseTransformPoint(input.TextLabel.Transform.TransformPoint(new Vector3(xInLabel, 0, 0))).X;
        mark.LocalPosition = mark.LocalPosition with { X = x };
    }
}
