using SkiaSharp;

namespace Pip.Tests;

public sealed class ImageTests : DrawingTest
{
    static readonly SKColor Red = SKColors.Red;
    static readonly SKColor Blue = SKColors.Blue;

    [Fact]
    public void Borders_keep_their_width_hang_over_and_shrink_when_they_dont_fit()
    {
        var framed = Picture(60, (x, y) => x is < 20 or >= 40 || y is < 20 or >= 40 ? Red : Blue, border: 20, overhang: 4);
        var image = ImageOf(framed, """Size="400 200" """);
        Assert.Equal([Blue, Red, Red, Nothing], ColorsAt((180, 0), (188, 0), (202, 0), (206, 0)));

        image.Transform.Height = 16; // half of what the borders need
        Assert.Equal([Red, Nothing, Nothing], ColorsAt((201, 0), (203, 0), (0, 12)));
        Assert.Equal(new Vector2(52), image.NativeSize);
    }

    [Fact]
    public void Tiles_come_in_whole_numbers()
    {
        ImageOf(Picture(100, (x, _) => x < 50 ? Red : Blue), """Size="240 100" Type="Tiled" """);
        Assert.Equal([Red, Blue, Red, Blue], ColorsAt((-115, 0), (-5, 0), (5, 0), (115, 0)));
    }

    [Theory]
    [InlineData("Right", .5f, "x..x")]
    [InlineData("Left", .5f, ".xx.")]
    [InlineData("Up", .5f, "..xx")]
    [InlineData("Down", .5f, "xx..")]
    [InlineData("Clockwise", .25f, ".x..")]
    [InlineData("CounterClockwise", .7f, "x.xx")]
    [InlineData("Clockwise", 0, "....")]
    public void A_partly_filled_image_shows_its_part_of_the_picture(string fill, float amount, string quartersFromUpperLeft)
    {
        SKColor[] quarters = [Red, Blue, SKColors.Lime, SKColors.Yellow];
        var picture = Picture(100, (x, y) => quarters[y < 50 ? x / 50 : 3 - x / 50]);
        ImageOf(picture, $"""Size="200" Fill="{fill}" FillAmount="{amount}" """);

        var expected = quarters.Select((color, index) => quartersFromUpperLeft[index] == 'x' ? color : Nothing);
        Assert.Equal(expected, ColorsAt((-50, 50), (50, 50), (50, -50), (-50, -50)));
    }

    [Theory]
    [InlineData("Normal", 0xFFFF0000)]
    [InlineData("Grey", 0xFF574242)]
    [InlineData("Additive", 0xFFFF1430)]
    [InlineData("Flash", 0xFFC29E99)]
    public void Each_material_changes_the_colour_in_its_way(string material, uint expected)
    {
        ImageOf(Picture(8, (_, _) => Red), $"""Size="100" Material="{material}" """);
        AssertNear(expected, ColorsAt((0, 0))[0], by: 1);
    }

    [Fact]
    public void A_turned_picture_larger_than_the_screen_stays_straight_and_reaches_every_corner()
    {
        ImageOf(Picture(400, (x, _) => x < 200 ? Red : Blue), """Size="2300" Angle="45" """);
        Assert.Equal([Red, Blue, Red, Blue], ColorsAt((-500, 480), (-500, 520), (-539.5f, -959.5f), (539.5f, 959.5f)));
    }

    [Fact]
    public void Groups_fade_what_is_below_them()
    {
        Show("""
            <Image Size="100" Color="#000000">
              <CanvasGroup Name="Outer" Alpha=".5"><CanvasGroup Name="Inner" Alpha=".5"><Image Size="100"/></CanvasGroup></CanvasGroup>
            </Image>
            """);
        AssertNear(0xFF404040, ColorsAt((0, 0))[0], by: 1);
    }

    [Fact]
    public void A_group_that_fades_as_one_picture_lets_nothing_shine_through_the_plate_under_its_words()
    {
        Show("""
            <Image Size="100" Color="#000000">
              <CanvasGroup Name="Window" Alpha=".5" FadesAsOne="true">
                <Image Size="100"/>
                <Image Size="40" Color="#000000"/>
                <CanvasGroup Name="Part" At="35 0" Alpha=".5"><Image Size="20" Color="#000000"/></CanvasGroup>
              </CanvasGroup>
              <Image At="-35 0" Size="20"/>
            </Image>
            """);
        var colors = ColorsAt((0, 35), (0, 0), (35, 0), (-35, 0));
        foreach (var (expected, color) in new uint[] { 0xFF808080, 0xFF000000, 0xFF404040, 0xFFFFFFFF }.Zip(colors))
            AssertNear(expected, color, by: 1);
    }

    [Fact]
    public void A_fine_pattern_that_is_scaled_down_turns_even()
    {
        ImageOf(Picture(256, (x, _) => x % 8 < 4 ? SKColors.White : SKColors.Black), """Size="23" """);
        Assert.All(ColorsAt((-3, 0), (-2, 0), (-1, 0), (0, 0), (1, 0)), color => AssertNear(0xFF808080, color, by: 8));
    }

    [Fact]
    public void A_backdrop_blurs_what_is_behind_it_and_not_what_is_before_it()
    {
        Show("""
            <Image Margin="0" Color="#000000">
              <Image At="-200 0" Size="400 1000"/>
              <Backdrop Margin="0" Blur="10" Alpha="0"/>
              <Image At="-200 800" Size="400 100"/>
            </Image>
            """);
        var colors = ColorsAt((0, 0), (-100, 0), (-1, 800), (1, 800));
        AssertNear(0xFF808080, colors[0], by: 32);
        Assert.Equal([SKColors.White, SKColors.White, SKColors.Black], colors[1..]);
    }

    [Fact]
    public void An_afterimage_shows_what_is_gone_where_it_was_and_fades()
    {
        var window = Show("""
            <Object Anchor="Top" At="100 -60" Size="0">
              <Backdrop Size="0"/>
              <Image Name="Plate" At="50 0" Size="20"/>
            </Object>
            """);
        Step();
        Afterimage.Leave(window);
        window.Destroy();
        Step();
        Assert.Null(SceneObject.Find("Plate"));
        var early = ColorsAt((150, 900), (130, 900));
        Assert.Equal(Nothing, early[1]);
        Assert.InRange(early[0].Red, 200, 250);

        Step(5);
        Assert.InRange(ColorsAt((150, 900))[0].Red, 100, 180);
        Step(5);
        Assert.Equal((Nothing, 0), (ColorsAt((150, 900))[0], Canvas.ChildCount));
    }

    [Theory]
    [InlineData("#ffffff")]
    [InlineData("#ffe0c0")] // goes out as triangles
    public void No_gap_opens_between_slices_that_meet_in_the_middle_of_a_pixel(string tint)
    {
        Screen.FitInto(new Vector2(450, 800));
        var image = ImageOf(Picture(90, (_, _) => SKColors.White, border: 30), $"""Size="200" Color="{tint}" """);
        for (var y = -796; y <= 800; y += 36)
        {
            image.Transform.AnchoredPosition = new Vector2(0, y);
            Assert.DoesNotContain(Nothing, ColorsAt([.. Enumerable.Range(-95, 190).Select(row => (0f, (float)(y + row)))]));
        }
    }

    [Theory]
    [InlineData(40)] // in its head
    [InlineData(1000)] // in its pixels
    public void A_picture_that_breaks_off_is_named_once_and_the_rest_is_drawn(int length)
    {
        Show("""<Image Size="100"/>""");
        var noise = new Random(1);
        var damaged = new Sprite(Picture(50, (_, _) => new SKColor((uint)noise.Next())).Png[..length]) { Name = "torn" };
        ImageOf(damaged, """Size="100" """);
        ImageOf(damaged, """Size="100" """);

        Assert.Equal([SKColors.White], ColorsAt((0, 0)));
        Assert.Contains("torn", Assert.Single(Log).Message);
    }

    [Fact]
    public void A_frame_animation_starts_anew_when_it_is_activated_again()
    {
        var image = Show("""<Image Active="false"><FrameAnimation FramesPerSecond="10" Loop="false"/></Image>""").GetComponent<Image>()!;
        var frames = image.GetComponent<FrameAnimation>()!.Frames = [Picture(1, (_, _) => Red), Picture(1, (_, _) => Blue)];
        image.SceneObject.SetActive(true);
        Step(15);
        Assert.Same(frames[1], image.Sprite);

        image.SceneObject.SetActive(false);
        image.SceneObject.SetActive(true);
        Assert.Same(frames[0], image.Sprite);
    }

    static void AssertNear(SKColor expected, SKColor actual, int by) => Assert.True(
        new[] { expected.Red - actual.Red, expected.Green - actual.Green, expected.Blue - actual.Blue }.Max(Math.Abs) <= by,
        $"{actual} is not near {expected}");

    Image ImageOf(Sprite sprite, string attributes)
    {
        var image = Show($"<Image {attributes}/>").GetComponent<Image>()!;
        image.Sprite = sprite;
        return image;
    }
}
