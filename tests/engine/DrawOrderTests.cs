using SkiaSharp;

namespace Pip.Tests;

public sealed class DrawOrderTests : DrawingTest
{
    static string Order => string.Join(' ', DrawOrder.Current.Visuals.Select(visual => visual.Name));

    [Fact]
    public void The_order_is_camera_then_layer_then_number_then_hierarchy_and_follows_every_change()
    {
        var top = Show("""
            <Object>
              <Camera Name="Effects" Depth="1" LayerMask="8192"/>
              <Image Name="effect" Layer="13" SortingLayer="War_Terrain"/>
              <Canvas Name="Above" OverrideSorting="true" SortingLayer="VFX" SortingOrder="-9"><Image Name="above"/></Canvas>
              <SpriteRenderer Name="lifted" SortingOrder="200"/>
              <Image Name="parent"><Label Name="child"/></Image>
              <Canvas Name="Following" SortingOrder="500"><Image Name="sibling"/></Canvas>
              <Image Name="sunk" SortingOrder="-1"/>
              <SpriteRenderer Name="ground" SortingLayer="War_Terrain" SortingOrder="999"/>
            </Object>
            """).Transform;
        Assert.Equal("ground sunk parent child sibling lifted above effect", Order);

        top.Find("parent")!.SetAsLastSibling();
        top.Find("Effects")!.SceneObject.SetActive(false);
        Assert.Equal("ground sunk sibling parent child lifted above", Order);

        top.Find("lifted")!.GetComponent<Visual>()!.SortingOrder = -5;
        Assert.Equal("ground lifted sunk sibling parent child above", Order);
    }

    [Fact]
    public void A_layer_is_inherited_and_drawn_by_one_camera_and_what_stands_further_back_is_drawn_first()
    {
        var top = Show("""
            <Object>
              <Camera Name="Battle" Depth="-1" LayerMask="257"/>
              <Image Name="screen"/>
              <Object Name="Field" Layer="8">
                <Image Name="near"><DepthGroup/><Image Name="hat" At="0 0 9"/><Image Name="shadow" SortingOrder="-1"/></Image>
                <Image Name="far" At="0 0 5"><DepthGroup/></Image>
                <Image Name="ground"/>
                <Image Name="unseen" Layer="9"/>
              </Object>
            </Object>
            """).Transform;
        Assert.Equal("shadow ground far near hat screen", Order);

        top.Find("Field/far")!.LocalPosition = new Vector3(0, 50, -1);
        Assert.Equal("shadow ground near hat far screen", Order);

        top.Find("Field/ground")!.SetParent(top, keepWorldPlacement: true);
        Assert.Equal("shadow near hat far screen ground", Order);

        top.Find("Field/near")!.GetComponent<DepthGroup>()!.Lead = 2;
        Assert.Equal("shadow far near hat screen ground", Order);
    }

    [Fact]
    public void A_line_runs_through_points_of_the_world_and_repeats_its_picture()
    {
        var line = Show("""<LineRenderer Name="Line" Angle="90 0 0" Points="0 0 0, 2 0 5, 2 0 0, 2 2 0" Width="0.4" TileLength="1"/>""");
        line.GetComponent<LineRenderer>()!.Sprite = Picture(64, (x, _) => x < 32 ? SKColors.Red : SKColors.Blue);

        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Red, SKColors.Blue], ColorsAt((25, 0), (75, 15), (125, -15), (210, 175)));
        Assert.Equal([Nothing, Nothing, Nothing], ColorsAt((75, 25), (-5, 0), (100, 100)));
    }

    [Theory]
    [InlineData(0, 0, "Back")] // through the hole, and through what doesn't take the pointer
    [InlineData(300, 0, "Shade")]
    [InlineData(0, 60, "Row")]
    [InlineData(0, 90, "Back")] // the row is cut off here
    public void The_pointer_finds_the_frontmost_thing_that_takes_it(float x, float y, string expected)
    {
        var top = Show("""
            <Object Margin="0">
              <Image Name="Back" Margin="0" TakesPointer="true"/>
              <RectClip Name="List" At="0 60" Size="40"><Image Name="Row" Size="100" TakesPointer="true"/></RectClip>
              <CanvasGroup Name="Leaving" TakesPointer="false"><Image Name="Faded" Size="2000" TakesPointer="true"/></CanvasGroup>
              <Image Name="Ornament" Margin="0"/>
              <HoleShade Name="Shade" Margin="0"/>
            </Object>
            """);
        top.GetComponentInChildren<HoleShade>()!.Hole = new Rect(-100, -100, 200, 200);
        Screen.FitInto(new Vector2(540, 2000));

        Assert.Equal(expected, HitTest.At(new Vector2(540 + x, 960 + y) / 2).Target?.Name);
    }

    [Fact]
    public void A_clip_cuts_all_below_it_and_a_mask_only_the_marked_sprites_beside_it()
    {
        var top = Show("""
            <Object>
              <RectClip Name="List" At="0 400" Size="100"><SpriteRenderer Name="Lifted" Scale="2000" SortingOrder="5"/></RectClip>
              <Object Name="Item">
                <SpriteMask Name="Mask" At="-50 0" Size="100 200"/>
                <SpriteRenderer Name="Unmarked" Scale="2000" Color="#0000FF"/>
                <SpriteRenderer Name="Cover" Scale="2000" InsideMaskOnly="true"/>
              </Object>
              <Object Name="Other" At="0 -400"><SpriteRenderer Name="Maskless" Scale="2000" InsideMaskOnly="true"/></Object>
              <Object At="400 0"><SpriteMask Size="100"/><Image Size="200" Color="#0000FF" InsideMaskOnly="true"/></Object>
            </Object>
            """);
        foreach (var renderer in top.GetComponentsInChildren<SpriteRenderer>()) renderer.Sprite = Picture(10, (_, _) => SKColors.White);

        Assert.Equal([SKColors.White, Nothing], ColorsAt((40, 400), (60, 400)));
        Assert.Equal([SKColors.White, SKColors.Blue, Nothing], ColorsAt((-50, 0), (50, 0), (0, -400)));
        Assert.Equal([SKColors.Blue, Nothing], ColorsAt((400, 0), (460, 0)));
    }

    [Fact]
    public void A_visual_that_throws_is_logged_once_and_the_rest_is_drawn()
    {
        new SceneObject("Faulty", Canvas).AddComponent<Faulty>();
        Show("""<Image Name="After" Size="100"/>""");

        Assert.Equal([SKColors.White], ColorsAt((0, 0)));
        ColorsAt();
        Assert.Contains("Canvas/Faulty", Assert.Single(Log).Message);
    }

    [Theory]
    [InlineData("""Margin="0" """, true)]
    [InlineData("""Margin="0 0 1 0" """, false)]
    [InlineData("""Margin="0" Alpha="0.99" """, false)]
    [InlineData("""Margin="0" FillAmount="0.99" """, false)]
    [InlineData("""Size="1920" Angle="45" """, false)]
    public void What_an_image_covers_whole_is_not_drawn(string cover, bool isCovered)
    {
        new SceneObject("Faulty", Canvas).AddComponent<Faulty>();
        Show($"""<Image Name="Cover" {cover}/>""");
        ColorsAt();
        Assert.Equal(isCovered, Log.Count == 0);
    }

    sealed class Faulty : Visual
    {
        protected internal override void Draw(IPainter painter)
        {
            painter.BeginCut(default, Matrix3x2.Identity);
            throw new InvalidOperationException();
        }
    }
}
