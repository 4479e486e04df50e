/*
 * Checks scene components such as arrows, merged meshes, outlines, followers and probes, partly in
 * the "workshop" scene and partly in scenes written as markup. The test framework makes a new
 * instance for each case, so each has its own game, which Dispose ends. Input goes in through
 * screen points worked out from world places, and results are read from the components after a few
 * steps.
 */
namespace Pip.Tests;

/// <summary>The scene components that no screen uses.</summary>
public sealed class WorkshopTests : IDisposable
{
    /// <summary>
    /// The corners run round the border in order, which lets the outline test compare its points
    /// with the vertices directly.
    /// </summary>
    const string Square = "0 0 0; 1 0 0; 1 1 0; 0 1 0";

    readonly HeadlessGame game = HeadlessGame.WithServices();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_arrow_follows_a_held_pointer_and_reuses_its_points()
    {
        var arrow = ShowWorkshop().Find<BezierArrow>();
        game.PressAt(ScreenPointOf(4, -8)).Step();
        Assert.Equal(4, arrow.elementArrow.Position.X, .01f);
        Assert.Equal(9, arrow.pointCount);
        // Counted while the long arrow is out, to show below that the short one neither makes nor
        // destroys points.
        var made = arrow.container.ChildCount;

        Assert.False(game.Release().IsShown("display"));
        game.PressAt(ScreenPointOf(-3.9f, -8)).Step(2);
        Assert.Equal(1, arrow.pointCount);
        // A single point has no neighbour to measure a spacing from, so a division by zero would
        // show up here as a place that isn't finite.
        Assert.True(float.IsFinite(game.Find("container/pointTemplate").Transform.Position.X));
        Assert.Equal(made, arrow.container.ChildCount);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_arrow_leaves_by_either_end(bool isForward)
    {
        var arrow = ShowWorkshop().Find<BezierArrow>();
        arrow.speedBackWardMin = -.1f;
        if (isForward) arrow.Forward();
        else arrow.Backward();
        // After four frames the arrow must be partly gone: at least one point is left, but fewer
        // than it had.
        Assert.InRange(game.Step(4).FindAll("container/pointTemplate").Count, 1, arrow.pointCount - 1);
        Assert.False(game.Advance(1).IsShown("display"));
    }

    [Fact]
    public void Meshes_merge_by_material_where_they_stood_and_a_blinker_never_goes_out()
    {
        var blinker = ShowWorkshop().Find<MeshRenderer>("Blinker");
        Assert.Equal(8, Assert.Single(game.Find("Merged").GetComponentsInChildren<MeshRenderer>()).Mesh!.Vertices.Length);
        // With Table switched off, the rays can't be answered by it, only by what is still active.
        game.Find("Table").SetActive(false);
        // The two rays differ only in height, so a merged mesh that lost its place in the scene
        // would miss the first or catch the second.
        Assert.NotNull(MeshCollider.Raycast(new Vector3(3.9f, 4.3f, -10), Vector3.UnitZ, -1));
        Assert.Null(MeshCollider.Raycast(new Vector3(3.9f, 2.7f, -10), Vector3.UnitZ, -1));

        var alphas = Enumerable.Range(0, 300).Select(_ => MathF.Round(game.Step().Find<MeshRenderer>(blinker.Name).Alpha * 10)).ToHashSet();
        // Alpha is rounded to tenths. The set must hold 1 to 10 and no 0, so the blinker passes
        // through each step but never sinks to .05 or below.
        Assert.Equal(Enumerable.Range(1, 10).Select(step => (float)step), alphas.Order());
    }

    [Fact]
    public void An_outline_follows_the_border_and_a_closed_mesh_has_none()
    {
        var outlined = game.Show($"""<MeshRenderer Mesh="{Square}"><MeshVertexLineRenderer/></MeshRenderer>""");
        Assert.Equal(Mesh.Parse(Square).Vertices, game.Find<LineRenderer>("MeshVertexLine_0").Points);
        outlined.GetComponent<MeshVertexLineRenderer>()!.AddLine(Mesh.Box(Vector3.Zero, Vector3.One), outlined.Transform);
        // In a closed box each edge belongs to two triangles, so no border remains. The check
        // covers the whole game, so the square's earlier line must be gone too.
        Assert.False(game.Step().IsShown<LineRenderer>());
    }

    [Fact]
    public void A_bolt_leaves_its_line_only_along_its_axis_and_a_rider_sits_on_its_curve()
    {
        var bolt = ShowWorkshop().Find<LineRenderer>("Bolt").Points;
        Assert.Equal(16, bolt.Length);
        // Sixteen points leave 15 gaps over the 8 units from -4 to 4. Their x must stay evenly
        // spaced, while the next check wants at least one to leave the height of 7.
        Assert.All(bolt.Index(), point => Assert.Equal(-4 + point.Index * 8f / 15, point.Item.X, .001f));
        Assert.Contains(bolt, point => Math.Abs(point.Y - 7) > .2f);
        Assert.Equal(new Vector2(300, 60), Vector2.Round(game.Find("Rider").Transform.AnchoredPosition));
    }

    /// <summary>
    /// An odd number of halves ends at a, which is 2, and an even number at b, which is 1.
    /// </summary>
    [Theory]
    [InlineData(1, false, 2)]
    [InlineData(2, true, 1)]
    public void A_twinkle_ends_after_its_halves(int halves, bool hides, float lastScale)
    {
        var twinkler = game.Show($"""<TwinkleScale Name="T" a="2" b="1" count="{halves}" overIsHide="{hides}"/>""");
        game.Advance(3);
        Assert.Equal((lastScale, !hides), (twinkler.Transform.LocalScale.X, twinkler.ActiveSelf));
    }

    /// <summary>
    /// The markup sets no distances, so y and z are the offsets that the components bring along
    /// themselves.
    /// </summary>
    [Theory]
    [InlineData("""<SmoothFollowInScene target="Target"/>""", 40, -25)]
    [InlineData("""<SmoothFollow target="Target" testUpdatePerFrame="true"/>""", 82, -18)]
    public void A_follower_settles_behind_and_above_its_target(string follower, float y, float z)
    {
        game.Show($"""<Object><Object Name="Target"/><Object Name="Eye">{follower}</Object></Object>""");
        var (eye, target) = (game.Advance(10).Find("Eye").Transform, game.Find("Target").Transform);
        Assert.InRange(Vector3.Distance(eye.Position, target.Position + new Vector3(0, y, z)), 0, .01f);
        // The follower must look down and forward, which from behind and above means towards the
        // target.
        Assert.True(eye.Forward is { Y: < 0, Z: > 0 });
    }

    [Fact]
    public void A_window_grows_with_its_content_and_a_collector_finds_its_parts()
    {
        var window = game.Show("""
            <Object>
              <ScrollViewSizeYAutoAdjust Layout="List" rootWinRect="." EnableAutoChange="true"/>
              <UIReferenceCollector Keys="ok, ok, list" Objects="Ok, List, List"/>
              <VerticalLayout Name="List"><Button Name="Ok" Size="200"/></VerticalLayout>
            </Object>
            """);
        Assert.Equal(1346, window.Transform.Height);
        var (collector, taps) = (window.GetComponent<UIReferenceCollector>()!, 0);
        collector.OnClickButton("ok", () => taps++);
        // List has no Button, so this registers nothing and leaves the error that is expected
        // below.
        collector.OnClickButton("list", () => taps++);
        game.Tap("Ok").Log.ExpectError("not found button: list");
        Assert.Equal((600, 1), (window.Transform.Height, taps));
    }

    [Fact]
    public void A_press_passes_through_clear_pixels_and_the_probes_tell_what_they_meet()
    {
        game.Show("""
            <Object>
              <ImageTransparentClickTest/>
              <Button Name="Image1Btn" Size="600"><TriggerCollider TakesPointer="false"/><ColloderTest/></Button>
              <Object Name="Image2Btn" Size="0">
                <Button/>
                <Image Name="Dot" Size="400" Sprite="kit/red-dot.png" TakesPointer="true"><DoAlphaTest/></Image>
              </Object>
              <TriggerCollider Name="Guest" Size="50" TakesPointer="false"/>
            </Object>
            """);
        // Dot lies over the first button. The press at (1, 0) meets its visible part, while the
        // one at (1.9, 1.9) meets a clear corner and goes on to the button beneath.
        game.TapAt(ScreenPointOf(1, 0)).Log.ExpectError("Image2 click");
        game.TapAt(ScreenPointOf(1.9f, 1.9f)).Log.ExpectError("Image1 click");
        // Guest overlaps the button's collider from the start, so the contact is logged without
        // any movement.
        Assert.True(game.Log.Contains("开始接触") && game.Log.Contains("Guest"));
    }

    [Fact]
    public void F4_saves_what_the_camera_sees()
    {
        Screen.FitInto(new Vector2(90, 160));
        Camera.Main!.SceneObject.AddComponent<SaveCamTexture>();
        game.PressKey(Key.F4).Step(3);
        // Single also fails if an earlier picture is still in the working folder, so nothing may
        // be left behind.
        var file = Assert.Single(Directory.GetFiles(".", "rt_12_0_*.png"));
        var size = new Sprite(File.ReadAllBytes(file)).Size;
        // Deleted before the size is compared, so that a wrong size doesn't leave a file to upset
        // the next run.
        File.Delete(file);
        Assert.Equal(new Vector2(90, 160), size);
    }

    /// <summary>
    /// Takes a place on the plane z = 0, where the tests' pointer targets lie.
    /// </summary>
    static Vector2 ScreenPointOf(float x, float y) => Camera.Main!.WorldToScreenPoint(new Vector3(x, y, 0));

    /// <summary>
    /// The two steps let the scene's components start and settle before a test reads them. Returns
    /// the game so that a search can follow directly.
    /// </summary>
    HeadlessGame ShowWorkshop()
    {
        game.Show(game.Load<SceneObject>("workshop")!);
        return game.Step(2);
    }
}
