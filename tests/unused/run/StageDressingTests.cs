namespace Pip.Tests;

public sealed partial class StageDressingTests
{
    [Theory]
    [InlineData(-3, .25f)]
    [InlineData(1, .5f)]
    [InlineData(2, 1)]
    public void A_sprite_starts_in_its_chosen_colour_and_keeps_its_own_beyond_the_last(int index, float red)
    {
        var (sprite, colours) = (thing.AddComponent<SpriteRenderer>(), thing.AddComponent<SpriteRenderMultiColor>());
        (colours.target, colours.color, colours.colorIndex) = (sprite, [new(.25f, 0, 0), new(.5f, 0, 0)], index);
        game.Step(2);
        Assert.Equal(red, sprite.Color.R, .01f);
    }

    [Fact]
    public void A_spin_goes_on_from_where_it_is_set_by_game_time()
    {
        var spin = thing.AddComponent<LoopRotation>();
        (spin.velocity, Time.Scale) = (Vector3.UnitZ, 2);
        spin.SetLocalRotation(new Vector3(0, 0, 10));
        game.Advance(.5);
        Assert.Equal(110, thing.Transform.LocalAngle, 4f);
    }
}
