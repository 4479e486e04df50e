/*
 * Shows small scenes written as markup, lets game time pass and compares pictures, alpha, places
 * and sizes with known figures. Motions are sampled while they run as well as after their end, so
 * the times passed to Advance depend on the durations inside the components.
 */
namespace Pip.Tests;

public sealed partial class SmallMotionTests
{
    [Theory]
    [InlineData(false, "kit/puff.png")]
    [InlineData(true, "kit/ring.png")]
    public void An_effects_pictures_play_from_the_first_and_then_loop_or_keep_the_last(bool loops, string afterwards)
    {
        var effect = game.Show($"""
            <SpriteRenderer>
              <EffectSpriteFrameAnimation frames="kit/ring.png, kit/glow.png, kit/puff.png" totalFrames="5" loop="{loops}"/>
            </SpriteRenderer>
            """);
        var (picture, animation) = (effect.GetComponent<SpriteRenderer>()!, effect.GetComponent<EffectSpriteFrameAnimation>()!);
        // Nothing advances the game between Show and this check, so the first picture must already
        // be set without waiting for a change of frame.
        Assert.Same(animation.frames[0], picture.Sprite);
        game.Advance(.7);
        // After .7 seconds the loop has come round to the second picture, while the single run
        // holds the third and counts as complete.
        Assert.Equal((game.Load<Sprite>(afterwards), !loops), (picture.Sprite, animation.isComplete));
    }

    [Fact]
    public void What_appears_again_in_mid_motion_still_ends_as_its_template_has_it()
    {
        var root = game.Show("""<Image At="5 50" Alpha=".8"><CanvasGroup/><AnimationImageAlphaChangeCtrl/></Image>""");
        for (var again = 0; again < 10; again++)
        {
            UiUtil.Restart(root);
            UiUtil.ShowUIPopAnimation(root.Transform);
            // The pop begins 40 below the template's 50 in each round. If Restart left the
            // half-moved place standing, the start would drift away from 10 with the repeats.
            Assert.Equal((10, 0), (root.Transform.AnchoredPosition.Y, root.GetComponent<CanvasGroup>()!.Alpha));
            // Two frames leave the motion unfinished, so that the next Restart interrupts it.
            game.Step(2);
        }
        game.Advance(1.6);
        Assert.Equal(new Vector2(5, 50), root.Transform.AnchoredPosition);
        Assert.Equal((1, .8f), (root.GetComponent<CanvasGroup>()!.Alpha, root.GetComponent<Image>()!.Alpha));
    }

    [Fact]
    public void A_delayed_button_unlocks_after_its_time_or_when_it_is_hidden()
    {
        var button = game.Show("""<Button TargetImage="."><Image/><ButtonDelayToInteractableCtrl grayAble="true"/></Button>""")
            .GetComponent<Button>()!;
        (bool, bool) State() => (button.Interactable, UiUtil.IsImageGray(button.TargetImage));

        // The markup sets no delay, so this relies on the component's own being longer than .4
        // seconds.
        game.Advance(.4);
        Assert.Equal((false, true), State());
        // Hiding has to unlock the button and take away the gray at once, without a frame passing.
        button.SceneObject.SetActive(false);
        Assert.Equal((true, false), State());
        button.SceneObject.SetActive(true);
        game.Advance(.6);
        Assert.Equal((true, false), State());
    }

    [Fact]
    public void Fitters_cover_stretch_and_centre()
    {
        game.Show("""
            <Object Name="Page" Size="1080 2400">
              <Object Name="Ground" Size="1000 500"><FullScreenBgScaler/></Object>
              <Object Name="Mark" At="0 -130"/>
              <Object Name="Synced" Size="10"/>
              <AutoAdjustRectYToScreenBottom Name="List" Size="40" rootReferRect="Page" subRect="Mark" SyncSizeRect="Synced"/>
              <Object Name="Between"><RectPosYTwoCenterAdjustCtrl UIPanelRootRect="Page" UpRect="List" DownRect="Mark"/></Object>
            </Object>
            """);
        // To cover the page the larger ratio wins: 1080 / 1000 is 1.08 and 2400 / 500 is 4.8.
        Assert.Equal(4.8f, game.Find("Ground").Transform.LocalScale.X, .001f);
        Assert.Equal(100, game.Find("List").Transform.Height, .01f);
        Assert.Equal(61, game.Find("Synced").Transform.Height, .01f);
        // Half of the -130 at which Mark stands.
        Assert.Equal(-65, game.Find("Between").Transform.AnchoredPosition.Y, .01f);
    }
}
