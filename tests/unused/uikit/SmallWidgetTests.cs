/*
 * Checks a flying icon, a mask that fits itself to its scroll view, and picture sequences that run
 * together. Each test steps the shared Game by hand, so the outcome depends on game time and not
 * on the speed of the machine.
 */
namespace Pip.Tests;

public sealed partial class SmallWidgetTests
{
    [Fact]
    public void A_plain_flyer_pales_on_the_second_half_of_its_way_and_ends_at_its_goal()
    {
        // Equal shortest and longest times and no delay take the chance out of the flight: it
        // lasts exactly one second.
        var flyer = Game.Show("""<Image><FlyIconCtrl icon="." minFlyTime="1" maxFlyTime="1" maxBeginDelayTime="0"/></Image>""")
            .GetComponent<FlyIconCtrl>()!;
        flyer.DoFly(Game.Load<Sprite>("icons/coins.png")!, Vector3.Zero, new Vector3(3, 4, 0));
        Game.Advance(.45);
        Assert.Equal(1, flyer.icon.Alpha);
        Game.Advance(.5);
        Assert.Equal(.5f, flyer.icon.Alpha, .02f);
        // At .95 seconds an even speed would give only 3.8, so the flyer has to slow down towards
        // its goal to pass.
        Assert.Equal(4, flyer.Transform.Position.Y, .05f);
        Assert.False(Game.Advance(.1).IsShown<FlyIconCtrl>());
    }

    [Fact]
    public void A_sprite_mask_covers_its_scroll_view_once_that_is_laid_out_and_follows_its_size()
    {
        var view = Game.Show("""
            <Object Size="40">
              <Object Name="Mask"><SpriteMask Sprite="itemiconimage/coins.png"/><ScrollViewSpriteMaskSizeAutoSetter/></Object>
            </Object>
            """).Transform;
        var mask = Game.Find("Mask").Transform;
        Assert.Equal(Vector3.One, mask.LocalScale);

        foreach (var (width, scale) in ((float, float)[])[(384, 200), (576, 300)])
        {
            view.Size = new Vector2(width, 192);
            Game.Step();
            // Both sides are divided by 1.92: 384 gives 200, 576 gives 300 and the constant height
            // of 192 gives 100. One step must be enough to follow.
            Assert.Equal(new Vector3(scale, 100, 1), mask.LocalScale);
        }
    }

    [Fact]
    public void Picture_sequences_keep_in_step_and_skip_no_picture()
    {
        const string sequence = """
            <Image><ImageSequenceAnimator imageToAnimate="." sprites="icons/coins.png, icons/tv.png, icons/bolt.png"/></Image>
            """;
        var first = Game.Show(sequence).GetComponent<Image>()!;
        // The second sequence starts a little later on purpose. The two can only agree in each
        // frame if the picture comes from a common clock instead of each one's own start.
        Game.Advance(.04);
        var second = Game.Show(sequence).GetComponent<Image>()!;

        var changes = 0;
        for (var frame = 0; frame < 120; frame++)
        {
            var before = first.Sprite;
            Game.Step();
            Assert.Same(first.Sprite, second.Sprite);
            if (first.Sprite != before) changes++;
        }
        // About 20 changes in 120 frames means a new picture every 6 frames, with one change of
        // leeway at either end.
        Assert.InRange(changes, 19, 21);
    }
}
