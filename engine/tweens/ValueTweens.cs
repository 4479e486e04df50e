/*
 * Turns a getter, a setter and a goal into a Tween, which puts itself on the schedule. The
 * function handed to it runs once, when the delay is over, and reads the start; the one that this
 * returns then sets the value at each step. Numbers and colours share Between for this, while
 * TweenText has its own pair.
 */
namespace Pip.Engine;

/// <summary>Tweens of numbers, colours and texts. An object's transform, picture and label are separate targets.</summary>
public static class ValueTweens
{
    public static void StopTweens(this EngineObject target) => World.Current.Tweens.StopAllOf(target);

    public static Tween TweenValue(this EngineObject target, Func<float> get, Action<float> set, float to, float seconds) =>
        Between(target, get, set, to, seconds, float.Lerp);

    /// <summary>
    /// The end is returned as it is, since a large long loses digits as a double. Halves round to
    /// even: from 10 to 20, a share of 0.25 adds 2.5, rounded to 2, and gives 12.
    /// </summary>
    public static Tween TweenCount(this EngineObject target, Func<long> get, Action<long> set, long to, float seconds) => Between(
        target, get, set, to, seconds, (from, end, share) => share == 1 ? end : from + (long)Math.Round((end - from) * (double)share));

    public static Tween TweenColor(this Visual visual, Color to, float seconds) =>
        Between(visual, () => visual.Color, color => visual.Color = color, to, seconds, Color.Lerp);

    public static Tween TweenAlpha(this Visual visual, float to, float seconds) =>
        visual.TweenValue(() => visual.Alpha, alpha => visual.Alpha = alpha, to, seconds);

    public static Tween TweenAlpha(this CanvasGroup group, float to, float seconds) =>
        group.TweenValue(() => group.Alpha, alpha => group.Alpha = alpha, to, seconds);

    public static Tween TweenFill(this Image image, float to, float seconds) =>
        image.TweenValue(() => image.FillAmount, amount => image.FillAmount = amount, to, seconds);

    /// <summary>
    /// Goes through Value, so the slider's listeners hear each step that changes it.
    /// </summary>
    public static Tween TweenSlider(this Slider slider, float to, float seconds) =>
        slider.TweenValue(() => slider.Value, value => slider.Value = value, to, seconds);

    /// <summary>Types a text letter by letter. Markup takes no time, and is never shown in halves.</summary>
    public static Tween TweenText(this Label label, string text, float seconds) => new(label, seconds, () =>
    {
        var starts = Markup.LetterStarts(text, label);
        // No count of letters equals -1, so the first step sets the label even when it types
        // nothing yet.
        var shown = -1;
        return share =>
        {
            var typed = Math.Clamp((int)(share * starts.Length), 0, starts.Length);
            // With 4 letters, a share of 0.5 types 2 and cuts where the third starts. The last
            // letter brings the whole text, with any markup behind it.
            if (typed != shown) label.Text = typed < starts.Length ? text[..starts[typed]] : text;
            shown = typed;
        };
    });

    internal static Tween Between<T>(EngineObject target, Func<T> get, Action<T> set, T to, float seconds, Func<T, T, float, T> mix) =>
        new(target, seconds, () =>
        {
            var from = get();
            return share => set(mix(from, to, share));
        });
}
