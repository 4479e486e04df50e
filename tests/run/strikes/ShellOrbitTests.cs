/*
 * Flies one SceneObject along ShellOrbit paths in an empty game and checks where it is and how
 * often its landing is told. Fly configures a path, starts it last and counts its landing; xUnit
 * makes a new instance for each test case, so landings begins at 0.
 */
namespace Pip.Tests;

public sealed class ShellOrbitTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.Empty();
    readonly SceneObject shell = new("Shell");
    int landings;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(OrbitType.Line, 0)]
    [InlineData(OrbitType.Parabolic, 3)]
    public void Half_way_is_half_way_in_game_time_and_the_landing_is_told_once(OrbitType shape, float rise)
    {
        // The second flight takes the shell over: more than 20 game seconds pass, enough for the 9
        // s flight too, yet one landing is counted. At scale 2, .25 s is half of the 1 s flight.
        Fly(shape == OrbitType.Line ? OrbitType.Parabolic : OrbitType.Line, seconds: 9);
        Fly(shape, seconds: 1);
        Time.Scale = 2;
        game.Advance(.25);
        Assert.Equal(0, Vector3.Distance(new Vector3(5, 0, rise), shell.Transform.Position), .01f);
        game.Advance(10);
        Assert.Equal(1, landings);
    }

    [Fact]
    public void It_follows_its_target_and_flies_on_to_where_that_was_last()
    {
        var target = new SceneObject("Target").Transform;
        var path = Fly(OrbitType.Line, seconds: 1, target);
        target.Position = new Vector3(0, 0, 6);
        game.Advance(.5);
        target.DestroyNow();
        game.Advance(1);
        Assert.Equal((1, new Vector3(0, 0, 6)), (landings, path.GetTargetPosition()));
        Assert.Equal(6, shell.Transform.Position.Z, .15f);
    }

    [Fact]
    public void A_landing_can_start_the_next_flight_of_the_same_object_even_while_time_stands_still()
    {
        Time.Scale = 0;
        // This SetOnEnd replaces the counting callback from Fly, so the one landing counted is
        // that of the second flight.
        Fly(OrbitType.Line, seconds: 0).SetOnEnd(_ => Fly(OrbitType.Line, seconds: 0));
        game.Step(4);
        Assert.Equal((1, Vector3.Zero), (landings, shell.Transform.Position));
    }

    ShellOrbit Fly(OrbitType shape, float seconds, Transform? target = null)
    {
        var path = ShellOrbit.Create(shape, shell, seconds, target, new Vector3(10, 0, 0), isTrackTarget: true)
            .SetPosition(Vector3.Zero).SetHeight(4).SetOnEnd(_ => landings++);
        path.Begion();
        return path;
    }
}
