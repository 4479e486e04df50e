namespace Pip.Tests;

public sealed class TransformTests : EngineTest
{
    [Theory]
    [InlineData(90, 0, 90, 0, 1)]
    [InlineData(-90, 0, 270, 0, -1)]
    [InlineData(270, 270, 180, -1, 0)]
    [InlineData(360, 0, 0, 1, 0)]
    public void Right_angles_read_back_exactly(float own, float parents, float expected, float x, float y)
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        (parent.LocalAngle, child.LocalAngle) = (parents, own);
        Assert.Equal(expected, child.Angles.Z);
        Assert.Equal(new Vector3(x, y, 0), child.TransformPoint(Vector3.UnitX));
    }

    [Fact]
    public void Rectangles_follow_their_parent_when_it_is_resized()
    {
        var window = Template("""
            <Object Size="400 200" Pivot="BottomLeft">
              <Object Name="Inset" Margin="10 20 30 40"><Object Name="Corner" Anchor="TopRight" Size="8"/></Object>
              <Object Name="Boxed" Box="10 20 100 50" Pivot="Left"/>
            </Object>
            """).CopyTo(null).Transform;
        Assert.Equal(new Rect(10, 40, 360, 140), window.Find("Inset")!.BoundsIn(window));
        Assert.Equal(new Rect(10, 130, 100, 50), window.Find("Boxed")!.BoundsIn(window));

        window.Size = new Vector2(500, 300);
        Assert.Equal(new Rect(466, 276, 8, 8), window.Find("Inset/Corner")!.BoundsIn(window));
    }

    [Fact]
    public void A_new_parent_keeps_the_world_placement_or_the_local_one_as_asked()
    {
        var parent = Template("""<Object At="10 0" Angle="90" Scale="2 2"/>""").CopyTo(null).Transform;
        var (stays, follows) = (new SceneObject("stays").Transform, new SceneObject("follows").Transform);
        stays.Position = follows.Position = new Vector3(4, 0, 0);

        stays.SetParent(parent, keepWorldPlacement: true);
        follows.SetParent(parent, keepWorldPlacement: false);
        Assert.Equal((new Vector3(4, 0, 0), 0f, Vector3.One), (stays.Position, stays.Angles.Z, stays.WorldScale));
        Assert.Equal(new Vector3(10, 8, 0), follows.Position);
    }

    [Fact]
    public void Cameras_convert_both_ways_in_any_window_also_looking_down()
    {
        Assert.Equal(new Rect(730, 0, 540, 960), Screen.FitInto(new Vector2(2000, 960)));
        var above = Template("""<Camera At="0 20 0" Angle="90 0 0" HalfWidth="9"/>""").CopyTo(null).GetComponent<Camera>()!;
        Assert.Equal(new Vector2(540, 960), above.WorldToScreenPoint(new Vector3(9, 0, 16)));
        Assert.Equal(new Vector3(-9, 0, -16), above.ScreenToWorldPoint(Vector2.Zero, depth: 20));
    }
}
