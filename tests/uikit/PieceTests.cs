/*
 * Presses, types into and measures the button, switch, list, text field, ribbon and item tile, and
 * checks what they then show. The constructor copies the gallery onto the canvas, and the tests
 * find its pieces by path. Its order matters: the asset manager has to be ready before the gallery
 * is loaded, and the gallery loaded before it is copied. The closing step gives the copy its first
 * frame.
 */
namespace Pip.Tests;

/// <summary>Plays with the shared pieces as the gallery shows them.</summary>
public sealed class PieceTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.WithServices();

    public PieceTests()
    {
        game.Canvas.StartTask(AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority));
        game.WaitUntil(() => AssetManager.Instance.Inited);
        var loader = AssetLoader.LoadAsync("gallery")!;
        game.WaitUntil(() => loader.IsCompleted);
        ((SceneObject)loader.Asset!).CopyTo(game.Canvas);
        game.Step();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_button_sinks_while_held_and_comes_back_even_when_hidden_meanwhile()
    {
        var motion = game.Find<ButtonMotion>("ClaimAll");
        (Sprite?, Vector2) Look() => (motion.Face.Sprite, motion.Content!.AnchoredPosition);
        var resting = Look();
        // Game time stands still from here on, so the button has to move without it, as it must in
        // a paused game.
        Time.Scale = 0;

        game.Press("ClaimAll").Step();
        Assert.Same(motion.PressedSprite, motion.Face.Sprite);
        Assert.True(Look().Item2.Y < resting.Item2.Y);
        game.Release().Step();
        Assert.Equal(resting, Look());

        game.Press("ClaimAll").Step();
        // The button is hidden while held, so the release finds it inactive; once shown again it
        // must not stay sunk.
        motion.SceneObject.SetActive(false);
        game.Release();
        motion.SceneObject.SetActive(true);
        game.Advance(.6);
        Assert.Equal(resting, Look());
    }

    [Fact]
    public void Switch_list_and_field_show_what_the_player_does()
    {
        // The knob's place tells the state: left of the middle, below 0, is off and right of it is
        // on. The slide gets .3 seconds to finish.
        var knob = game.Find("Music/Knob").Transform;
        Assert.True(knob.AnchoredPosition.X < 0);
        game.Tap("Music").Advance(.3);
        Assert.True(knob.AnchoredPosition.X > 0);

        game.Type("PlayerName", "Pip").Step();
        Assert.True(game.IsShown("PlayerName/Focused"));
        Assert.Equal(["Pip"], game.Texts("PlayerName"));

        // The first tap opens the list and the second picks from it. Tapping away from the name
        // field also takes its focus, as checked below.
        game.Tap("Language").Tap("Language/Option2").Step();
        Assert.Equal(["English"], game.Texts("Language"));
        Assert.False(game.IsShown("PlayerName/Focused"));
    }

    [Fact]
    public void Words_that_are_too_long_stay_inside_button_and_ribbon()
    {
        game.Find<Label>("ClaimAll/Caption").Text = game.Find<Label>("Frame/Title").Text = "Claim everything that has ever been sent";
        game.Step(2);

        var button = game.Find("ClaimAll").Transform;
        var frame = game.Find("Frame").Transform;
        // The lower bound of half the width catches words that fit only because they were shrunk
        // too far or cut to almost nothing.
        Assert.InRange(game.Find("ClaimAll/Words").Transform.BoundsIn(button).Width, button.Width / 2, button.Width);
        Assert.InRange(game.Find("Frame/Title").Transform.Width, frame.Width / 2, game.Find("Frame/Ribbon").Transform.Width);
    }

    [Fact]
    public void A_tile_drops_gem_and_stars_that_its_new_thing_has_not()
    {
        var tile = game.Find<QualityPlate>("Tip/Tile");
        tile.Show(quality: 4, level: 3);
        Assert.True(tile.Gem.Enabled && game.IsShown("Tip/Star3"));

        // No plate exists for quality 99, so the tile falls back on the first one, and level 1
        // must clear the stars left from level 3.
        tile.Show(quality: 99, level: 1);
        Assert.Same(tile.Plates[0], tile.Plate.Sprite);
        Assert.False(tile.Gem.Enabled || game.IsShown("Tip/Star2"));
    }

    [Fact]
    public void A_shade_presses_the_close_button_only_while_that_can_be_pressed()
    {
        // The outer button fills the screen and relays its clicks to Close, which sits off to one
        // side. The test taps only the shade but counts the clicks of Close.
        game.Show("""<Button Margin="0"><ClickRelay Target="Close"/><Button Name="Close" Size="100" At="400 800"/></Button>""");
        var close = game.Find<Button>("Close");
        var taps = 0;
        close.Clicked.Add(() => taps++);

        game.Tap("Shown");
        // The relay must respect this, so the second tap adds nothing and the count stays at 1.
        close.Interactable = false;
        game.Tap("Shown");
        Assert.Equal(1, taps);
    }
}
