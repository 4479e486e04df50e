/*
 * Checks that a line tied to two objects follows the far one as it moves and hides once that is
 * destroyed.
 */
namespace Pip.Tests;

public sealed partial class CurveTests
{
    [Fact]
    public void A_line_follows_a_moving_end_and_hides_when_that_is_gone()
    {
        using var game = HeadlessGame.Empty();
        game.Show("""
            <Object>
              <Object Name="End" At="400 0"/>
              <LineRenderer Name="Line"><LineRenderPosCtrl/></LineRenderer>
            </Object>
            """);
        var (end, line) = (game.Find("End"), game.Find<LineRenderer>());
        // The line's own object is the first end and End the last, so Points[1] is the point that
        // has to follow.
        line.GetComponent<LineRenderPosCtrl>()!.SetTrackFirstAndLastSceneObject(line.SceneObject, end);
        end.Transform.Position = new(1, 2, 0);
        game.Step();
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), line.Points[1]), .001);

        end.DestroyNow();
        Assert.False(game.Step().IsShown("Line"));
    }
}
