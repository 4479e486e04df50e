namespace Pip.Tests;

public sealed class CurveTests
{
    [Fact]
    public void A_segment_bends_towards_its_handles()
    {
        var arch = new BezierSegment(new(Vector3.Zero, new(0, 4, 0)), new(new(6, 0, 0), new(6, 4, 0)));

        Assert.Equal((new Vector3(3, 3, 0), 6f, 14f), (arch.GetPoint(.5f), arch.LineDistance, arch.LineDistanceAll));
    }

    [Fact]
    public void An_arc_and_a_line_follow_a_moving_end_and_the_line_hides_when_that_is_gone()
    {
        using var game = HeadlessGame.Empty();
        game.Show("""
            <Object>
              <Object Name="beginTransform"/>
              <Object Name="End" At="400 0"/>
              <ParabolicTest Name="Ball" beginTransform="beginTransform" toTargetTransform="End" duration="1"/>
              <LineRenderer Name="Line"><LineRenderPosCtrl/></LineRenderer>
            </Object>
            """);
        var (ball, end, line) = (game.Find("Ball"), game.Find("End"), game.Find<LineRenderer>());
        line.GetComponent<LineRenderPosCtrl>()!.SetTrackFirstAndLastSceneObject(game.Find("beginTransform"), end);
        game.Advance(.5);
        Assert.Equal(1.5, ball.Transform.Position.Z, tolerance: .01);

        end.Transform.Position = new(1, 2, 0);
        game.Advance(1);
        Assert.All([ball.Transform.Position, line.Points[1]], point => Assert.Equal(0, Vector3.Distance(new(1, 2, 0), point), .001));

        ball.DestroyNow();
        end.DestroyNow();
        Assert.False(game.Step().IsShown("Line"));
    }
}
