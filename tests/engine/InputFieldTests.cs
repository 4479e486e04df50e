namespace Pip.Tests;

public sealed class InputFieldTests : ScreenTest
{
    readonly InputField input;

    public InputFieldTests()
    {
        Show("""
            <Object Name="Field" Size="300 90">
              <InputField/><RectClip/><Object Name="Selection"/><Object Name="Placeholder"/>
              <Label Name="TextLabel" Margin="10" Alignment="Left"/><Object Name="Caret"/>
            </Object>
            """);
        input = Game.Find<InputField>();
    }

    [Fact]
    public void The_limit_and_the_keys_cut_only_between_whole_characters()
    {
        input.CharacterLimit = 3;
        Game.Type("Field", "皮\n👍🏽e\u0301x");
        Assert.Equal("皮👍🏽e\u0301", input.Text);

        Game.PressKey(Key.Left).PressKey(Key.Backspace).Type("普普");
        Assert.Equal("皮普e\u0301", input.Text);
        Game.PressKey(Key.Delete).PressKey(Key.Delete).PressKey(Key.Home).PressKey(Key.Backspace);
        Assert.Equal("皮普", input.Text);
    }

    [Fact]
    public void A_selection_is_cut_and_pasted()
    {
        Game.Type("Field", "abcd").PressKey(Key.Left, KeyModifiers.Shift).PressKey(Key.Left, KeyModifiers.Shift);
        Assert.True(Game.Find("Selection").Transform.Width > 0);
        Game.PressKey(Key.X, KeyModifiers.Command).PressKey(Key.Home).PressKey(Key.V, KeyModifiers.Command);
        Assert.Equal("cdab", input.Text);

        Game.PressAt(Point(140, 0)).MoveTo(Point(-149, 0)).Release().Type("x");
        Assert.Equal("x", input.Text);
    }

    [Fact]
    public void A_composition_is_shown_but_counts_only_once_chosen()
    {
        Assert.True(Game.Tap("Field").IsShown("Placeholder"));
        Game.Type("a").World.Input.Compose("pipu");
        Game.PressKey(Key.Backspace);
        Assert.Equal(("a", "apipu"), (input.Text, Game.TextOf("Field")));
        Assert.Equal(Point(-150, -45).X, Game.World.Input.TextArea!.Value.Min.X, .01);

        Game.Type("皮普").TapAt(Point(0, 500)).Type("unheard");
        Assert.Equal(("a皮普", "a皮普"), (input.Text, Game.TextOf("Field")));
        Assert.Null(Game.World.Input.TextArea);
    }

    [Fact]
    public void The_caret_stays_in_view_in_a_long_text()
    {
        Game.Type("Field", new string('皮', 30));
        Assert.InRange(input.Caret!.LocalPosition.X, 120, 140);
        Game.PressKey(Key.Home);
        Assert.Equal(-140, input.Caret.LocalPosition.X, .1);
    }
}
