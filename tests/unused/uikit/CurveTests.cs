/*
 * Checks two curved paths: the arithmetic of a Bezier segment, and a timed arc that must land
 * where its end is now, not where it was at the start.
 */
namespace Pip.Tests;

public sealed partial class CurveTests
{
    [Fact]
    public void A_segment_bends_towards_its_handles()
    {
        var arch = new BezierSegment(new(Vector3.Zero, new(0, 4, 0)), new(new(6, 0, 0), new(6, 4, 0)));

        // At .5 the four points weigh 1, 3, 3 and 1 eighths, so y is (3 * 4 + 3 * 4) / 8 = 3. The
        // 14 is the way round by the handles, 4 + 6 + 4.
        Assert.Equal((new Vector3(3, 3, 0), 6f, 14f), (arch.GetPoint(.5f), arch.LineDistance, arch.LineDistanceAll));
    }

    [Fact]
    public void An_arc_follows_a_moving_end()
    {
        using var game = HeadlessGame.Empty();
        game.Show("""
            <Object>
              <Object Name="beginTransform"/>
              <Object Name="End" At="400 0"/>
              <ParabolicTest Name="Ball" beginTransform="beginTransform" toTargetTransform="End" duration="1"/>
            </Object>
            """);
        var ball = game.Find("Ball").Transform;
        game.Advance(.5);
        Assert.Equal(1.5, ball.Position.Z, tolerance: .01);

        game.Find("End").Transform.Position = new(1, 2, 0);
        game.Advance(1);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), ball.Position), .001);
    }
}
