/*
 * Checks effects that run on game time: a delayed destruction, a fly-in, a wobble and a typed
 * text. xUnit makes a new instance for each case, so each has its own empty game and clock, which
 * Dispose ends. The tests advance to just before and just after the moment when something should
 * happen.
 */
namespace Pip.Tests;

public sealed partial class SmallMotionTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.Empty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_countdown_to_destruction_begins_again_when_its_time_is_set()
    {
        var doomed = game.Show("<Object><DelayDestroyDirectly/></Object>");
        game.Advance(1);
        // One second is already gone. The object is still there 5.9 seconds after its creation, so
        // the five seconds count from this assignment; .2 more make 5.1.
        doomed.GetComponent<DelayDestroyDirectly>()!.DelayTime = 5;
        game.Advance(4.9);
        Assert.False(doomed.IsDestroyed);
        game.Advance(.2);
        Assert.True(doomed.IsDestroyed);
    }

    /// <summary>
    /// The card starts 500 away from its goal (10, 20) along one axis: from the top at 20 + 500 =
    /// 520, from the right at 10 + 500 = 510. An undefined direction such as 9 comes from the left,
    /// at 10 - 500 = -490.
    /// </summary>
    [Theory]
    [InlineData(FlyInAnimationDir.TopToBottom, 10, 520)]
    [InlineData(FlyInAnimationDir.BottomToTop, 10, -480)]
    [InlineData(FlyInAnimationDir.RightToLeft, 510, 20)]
    [InlineData((FlyInAnimationDir)9, -490, 20)]
    public void A_fly_in_comes_from_its_side_and_calls_back_at_rest(FlyInAnimationDir direction, float x, float y)
    {
        var card = game.Show("<Object/>").Transform;
        Vector2? arrivedAt = null;
        UiAnimationUtil.ShowFlyInAnimation(card, direction, new Vector2(10, 20), 500, .35f, () => arrivedAt = card.AnchoredPosition);
        Assert.Equal(new Vector2(x, y), card.AnchoredPosition);
        game.Advance(.4);
        Assert.Equal(new Vector2(10, 20), arrivedAt);
    }

    [Fact]
    public void A_tag_wobbles_at_most_every_five_seconds_and_rests_at_its_own_angle()
    {
        var tag = game.Show("""<Object Angle="8"><AnimationShopDiscountItemCtrl loopIntervalSeconds="2"/></Object>""").Transform;
        // The interval of 2 asked for in the markup is raised to five seconds, so nothing has
        // moved at 4.9.
        game.Advance(4.9);
        Assert.Equal((8, Vector3.One), (tag.LocalAngle, tag.LocalScale));
        game.Advance(.45);
        // The swing is measured from the tag's own angle of 8. The remainder folds a difference of
        // 345 into -15, so either way of stating the angle passes.
        Assert.Equal(-15, float.Ieee754Remainder(tag.LocalAngle - 8, 360), 3f);
    }

    [Fact]
    public void A_typed_text_takes_no_time_for_markup_and_never_shows_half_of_it()
    {
        var label = game.Show("<Label/>").GetComponent<Label>()!;
        List<string> seen = [];
        label.TweenText("a<color=#FF0000>红😀</color>b", 1).Eased(Ease.Linear).EachStep(() => seen.Add(label.Text));
        game.Advance(1.1);
        // Four visible characters give five states. A tag comes whole with the character before
        // it, and the emoji, two UTF-16 units, comes in one step.
        Assert.Equal(
            ["", "a<color=#FF0000>", "a<color=#FF0000>红", "a<color=#FF0000>红😀</color>", "a<color=#FF0000>红😀</color>b"],
            seen.Distinct());
    }
}
