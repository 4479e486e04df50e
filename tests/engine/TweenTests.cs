namespace Pip.Tests;

public sealed class TweenTests : EngineTest
{
    readonly Transform target;
    int completions;

    public TweenTests() => target = new SceneObject("target").Transform;

    [Theory]
    [InlineData(Ease.OutQuad, .5f, .75f)]
    [InlineData(Ease.InQuint, .5f, .03125f)]
    [InlineData(Ease.OutExpo, .5f, .96875f)]
    [InlineData(Ease.OutCirc, .4f, .8f)]
    [InlineData(Ease.OutBack, .5f, 1.0877f)]
    [InlineData(Ease.InOutBack, .25f, -.0997f)]
    [InlineData(Ease.OutElastic, .15f, 1.3536f)]
    [InlineData(Ease.OutBounce, .5f, .7656f)]
    public void Eases_follow_their_standard_curves(Ease ease, float time, float expected) => Assert.Equal(expected, ease.At(time), 1e-4f);

    [Fact]
    public void A_tween_starts_from_where_its_delay_finds_it_and_goes_back_and_forth_while_inactive()
    {
        target.TweenAnchoredX(30, 10 * Frame).Delayed(5 * Frame).Eased(Ease.Linear).Looped(2, backAndForth: true).Then(() => completions++);
        target.SceneObject.SetActive(false);
        Step(2);
        target.AnchoredPosition = new Vector2(10, 7);
        Step(18);
        Assert.Equal(20, target.AnchoredPosition.X, .01f);
        Step(20);
        Assert.Equal((new Vector2(10, 7), 1), (target.AnchoredPosition, completions));
    }

    [Fact]
    public void Stopping_and_destroying_neither_jump_to_the_end_nor_complete()
    {
        var doomed = new SceneObject("doomed").Transform;
        foreach (var each in (Transform[])[target, doomed]) each.TweenScale(3, 1).Eased(Ease.Linear).Then(() => completions++);
        Step(30);
        target.StopTweens();
        doomed.SceneObject.DestroyNow();
        Step(60);
        Assert.Equal(2, target.LocalScale.X, .01f);
        Assert.Equal(0, completions);
    }

    [Fact]
    public void A_path_passes_its_points_two_shakes_return_and_no_time_completes_even_while_paused()
    {
        target.TweenPath([new(1, 1, 0), new(2, 0, 0)], 1).Eased(Ease.Linear);
        Step(30);
        Assert.True(Vector3.Distance(new Vector3(1, 1, 0), target.Position) < .01f);
        Step(30);

        target.ShakePosition(new Vector3(5), 1);
        Step(7);
        target.ShakePosition(new Vector3(5), .95f);
        Assert.NotEqual(new Vector3(2, 0, 0), target.Position);
        Step(60);
        Assert.Equal(new Vector3(2, 0, 0), target.Position);

        Time.Scale = 0;
        target.TweenAngle(90, 0).Then(() => completions++);
        Step();
        Assert.Equal((90f, 1), (target.LocalAngle, completions));
    }
}
