namespace Pip.Engine;

/// <summary>Tweens of numbers, colours and texts. An object's transform, picture and label are separate targets.</summary>
public static class ValueTweens
{
    public static void StopTweens(this EngineObject target) => World.Current.Tweens.StopAllOf(target);

    public static Tween TweenValue(this EngineObject target, Func<float> get, Action<float> set, float to, float seconds) =>
        Between(target, get, set, to, seconds, float.Lerp);

    public static Tween TweenCount(this EngineObject target, Func<long> get, Action<long> set, long to, float seconds) =>
        Between(target, get, set, to, seconds, (from, end, share) => share == 1 ? end : from + (long)Math.Round((end - from) * (double)share));

    public static Tween TweenColor(this Visual visual, Color to, float seconds) =>
        Between(visual, () => visual.Color, color => visual.Color = color, to, seconds, Color.Lerp);

    public static Tween TweenAlpha(this Visual visual, float to, float seconds) =>
        visual.TweenValue(() => visual.Alpha, alpha => visual.Alpha = alpha, to, seconds);

    public static Tween TweenAlpha(this CanvasGroup group, float to, float seconds) =>
        group.TweenValue(() => group.Alpha, alpha => group.Alpha = alpha, to, seconds);

    internal static Tween Between<T>(EngineObject target, Func<T> get, Action<T> set, T to, float seconds, Func<T, T, float, T> mix) =>
        new(target, seconds, () =>
        {
            var from = get();
            return share => set(mix(from, to, share));
        });
}
