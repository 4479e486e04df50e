/*
 * Checks the arithmetic of transforms, rectangles and cameras against results worked out by hand.
 * Most tests build objects from a template, change a parent, an angle or a size, and compare the
 * world placement or the bounds. Expected values without a tolerance are meant to be exact; where
 * rounding can't be avoided, AssertNear allows a distance of .001.
 */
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
        // World angles are read between 0 and 360: -90 gives 270, and 270 + 270 = 540 gives 180.
        // The comparison is exact, so the sines and cosines of right angles may leave no
        // remainder.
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
        // Margin goes left, top, right, bottom: the width is 400 - 10 - 30 = 360 and the height
        // 200 - 20 - 40 = 140. A Rect counts from the bottom, so y is 40.
        Assert.Equal(new Rect(10, 40, 360, 140), window.Find("Inset")!.BoundsIn(window));
        // Box gives left, top, width and height from the upper left corner, so the lower edge is
        // at 200 - 20 - 50 = 130.
        Assert.Equal(new Rect(10, 130, 100, 50), window.Find("Boxed")!.BoundsIn(window));

        window.Size = new Vector2(500, 300);
        // The inset now ends at (470, 280), and the corner, 8 wide, is centred on that point.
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
        // The local (4, 0) is doubled to 8 and turned by 90 to point up, from the parent's (10,
        // 0).
        Assert.Equal(new Vector3(10, 8, 0), follows.Position);
    }

    /// <summary>
    /// The scales differ in sign but not in size between the axes. Unequal sizes under a turned
    /// parent would skew the child, which no position, angle and scale of its own could undo.
    /// </summary>
    [Theory]
    [InlineData("0 0 20", "-1 1 1")]
    [InlineData("90 0 0", "2 2 2")]
    [InlineData("90 0 30", "1 -1 1")]
    [InlineData("10 200 70", "-3 3 3")]
    public void Below_a_mirrored_or_flat_parent_an_object_can_stay_as_it_was(string angles, string scale)
    {
        var parent = Template($"""<Object At="1 2 3" Angle="{angles}" Scale="{scale}"/>""").CopyTo(null).Transform;
        var child = Template("""<Object At="4 0 1" Angle="0 0 40" Scale="1 2 3"/>""").CopyTo(null).Transform;
        // A point away from the child's origin shows an error in its angle or scale as well as in
        // its position.
        var before = child.TransformPoint(Vector3.One);

        child.SetParent(parent, keepWorldPlacement: true);
        AssertNear(before, child.TransformPoint(Vector3.One));
        Assert.Equal(40, child.Angles.Z, tolerance: .01f);
    }

    [Fact]
    public void An_object_looks_at_any_point_and_revolves_about_one()
    {
        var flat = Template("""<Object Angle="90 0 0"/>""").CopyTo(null).Transform;
        var own = new SceneObject("own", flat).Transform;
        // Straight up and straight down are among the targets because there the direction of
        // looking runs along the usual up and can't settle the roll. UnitX comes last, since the
        // checks after the loop build on it.
        foreach (var target in (Vector3[])[new(3, 0, 4), new(-1, 2, -2), Vector3.UnitY, -Vector3.UnitY, Vector3.UnitX])
        {
            own.LookAt(target);
            AssertNear(Vector3.Normalize(target), own.TransformVector(Vector3.UnitZ));
        }
        AssertNear(Vector3.UnitY, own.Up);

        own.RotateAround(new Vector3(0, 5, -2), Vector3.UnitY, 90);
        // Seen from the centre, the object is at (0, -5, 2); the turn about y makes this (2, -5,
        // 0), and adding the centre gives (2, 0, -2).
        AssertNear(new Vector3(2, 0, -2), own.Position);
        AssertNear(-Vector3.UnitZ, own.Forward);
    }

    [Fact]
    public void Cameras_convert_both_ways_in_any_window_also_looking_down()
    {
        // The picture keeps 9 to 16: a height of 960 allows a width of 540, and (2000 - 540) / 2 =
        // 730 is left at each side.
        Assert.Equal(new Rect(730, 0, 540, 960), Screen.FitInto(new Vector2(2000, 960)));
        var above = Template("""<Camera At="0 20 0" Angle="90 0 0" HalfWidth="9"/>""").CopyTo(null).GetComponent<Camera>()!;
        // Looking down, the camera has world z as the upward direction of the screen. HalfWidth 9
        // makes the half height 16, so this point is the upper right corner.
        Assert.Equal(new Vector2(540, 960), above.WorldToScreenPoint(new Vector3(9, 0, 16)));
        Assert.Equal(new Vector3(-9, 0, -16), above.ScreenToWorldPoint(Vector2.Zero, depth: 20));
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < .001f, $"{actual}");
}
