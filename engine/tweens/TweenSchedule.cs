/*
 * Holds each tween from its constructor's call to Add until the end of a Step that finds it done;
 * stopping only marks it, so StopAllOf can run in the middle of a step.
 */
namespace Pip.Engine;

/// <summary>The running tweens, oldest first: of two on one value, the younger wins.</summary>
sealed class TweenSchedule
{
    readonly List<Tween> running = [];

    public void Add(Tween tween) => running.Add(tween);

    public Tween? Find(Predicate<Tween> fits) => running.Find(tween => !tween.IsDone && fits(tween));

    public void StopAllOf(EngineObject target)
    {
        foreach (var tween in running)
            if (ReferenceEquals(tween.Target, target)) tween.Stop();
    }

    public void Step(float gameSeconds, float seenSeconds)
    {
        // Callbacks may start tweens, which lengthens the list: these wait for the next step, and
        // indexing goes on where a foreach would throw.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = running[i];
            try
            {
                if (!tween.IsDone) tween.Step(tween.RunsOnSeenTime ? seenSeconds : gameSeconds);
            }
            catch (Exception failure)
            {
                // Ended here, a failing tween is logged once and not at each step.
                tween.Stop();
                EngineLog.Exception(failure, $"A tween of {(tween.Target as Component)?.SceneObject.Path ?? tween.Target.Name}");
            }
        }
        running.RemoveAll(static tween => tween.IsDone);
    }
}
