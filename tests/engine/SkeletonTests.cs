/*
 * Plays a two-part figure and judges it by the pixels that come out. DataOf paints a sheet and
 * builds the data by way of the JSON file format, the constructor puts the figure on a canvas,
 * Step lets time pass at 60 frames a second, and Seen names the colours at chosen points. The ends
 * of animations are gathered in a list by a listener of the Ended event. Points are measured from
 * the middle of the canvas with y upwards, and the figure stands with its feet on (0, 0).
 */
using SkiaSharp;

namespace Pip.Tests;

public sealed class SkeletonTests : EngineTest
{
    // A red body, 40 wide and 100 high, and behind it a blue arm that reaches 100 to the right from the top of it.
    static readonly SkeletonPart[] Parts =
    [
        new("arm", 0, 100, "body", new PartPicture(0, 100, 200, 40, Left: 0, Top: 110, PixelsPerUnit: 2)),
        new("body", 0, 0, Picture: new PartPicture(0, 0, 40, 100, Left: -20, Top: 100)),
    ];

    /// <summary>
    /// The times of the keys are shares of the length and not seconds: vanish lasts .5 and has its
    /// last key at 1, yet the figure is wholly gone when it ends. Raise turns the arm about its
    /// joint at (0, 100), so that it stands upright from 100 to 200.
    /// </summary>
    static readonly SkeletonAnimation[] Animations =
    [
        new("leap", 1, new() { ["body"] = [new(0), new(1, Y: 300)] }),
        new("raise", .5f, new() { ["arm"] = [new(0, Turn: 90)] }),
        new("vanish", .5f, new() { ["body"] = [new(0), new(1, Alpha: 0)] }),
    ];

    readonly Transform canvas;
    readonly Skeleton skeleton;
    readonly List<string> ended = [];

    public SkeletonTests()
    {
        var scene = Template("""
            <Object>
              <Camera Name="MainCamera" Tag="MainCamera" At="0 0 -10"/>
              <Canvas Name="Canvas" Size="1080 1920" Scale="0.01"><Skeleton Name="Figure"/></Canvas>
            </Object>
            """).CopyTo(null);
        skeleton = scene.GetComponentInChildren<Skeleton>()!;
        // Kept so that copies can be put on the same canvas, without which they would not be drawn
        // beside the figure.
        canvas = skeleton.Transform.Parent!;
        skeleton.Data = DataOf(Parts, Animations);
        skeleton.Ended += ended.Add;
    }

    /// <summary>
    /// Each row holds a piece of the expected message and the contradiction that causes it. The
    /// message has to name the faulty place, since that is what the maker of a file has to go by.
    /// </summary>
    public static TheoryData<string, SkeletonPart[], SkeletonAnimation[]> BrokenFiles => new()
    {
        { "part \"arm\": there is no part \"body\"", Parts[..1], [] },
        { "circle", [new("a", 0, 0, "b"), new("b", 0, 0, "a")], [] },
        { "animation \"wag\": there is no part \"tail\"", Parts, [new("wag", 1, new() { ["tail"] = [new(0)] })] },
        { "order of time", Parts, [new("wag", 1, new() { ["arm"] = [new(1), new(0)] })] },
        { "takes no time", Parts, [new("wag", 0, [])] },
        { "two animations", Parts, [Animations[0], Animations[0]] },
    };

    [Fact]
    public void Parts_follow_their_parents_and_the_first_track_keeps_its_last_pose()
    {
        // Parts are drawn in the order of their list: at (10, 95) arm and body overlap, and red
        // wins because the body comes later.
        Assert.Equal("red red blue none", Seen((0, 50), (10, 95), (80, 100), (-80, 100)));

        skeleton.Play("leap");
        Step(30);
        // Half of the leap has lifted the body by 150, so its lower edge lies between 140 and 160.
        // The arm has no keys in it and rises from 100 to 250 only through its parent.
        Assert.Equal("none red blue", Seen((0, 140), (0, 160), (80, 250)));

        Step(90);
        Assert.Equal("none red blue", Seen((0, 290), (0, 310), (80, 400)));
        Assert.Equal(["leap"], ended);
        Assert.Null(skeleton.Playing());
    }

    [Fact]
    public void A_higher_track_moves_only_its_own_parts_and_gives_them_back()
    {
        skeleton.Play("leap");
        Step(70);
        skeleton.Play("raise", track: 1);
        Step(15);
        // The body keeps the 300 from the finished leap on track 0, while track 1 turns the arm:
        // it now covers 400 to 500 above the body instead of reaching to the right.
        Assert.Equal("red blue none", Seen((0, 350), (0, 480), (80, 400)));

        Step(30);
        // Raise is over after 30 frames. Unlike the first track, a higher one does not hold its
        // last pose, so the arm points right again.
        Assert.Equal("red none blue", Seen((0, 350), (0, 480), (80, 400)));
    }

    [Fact]
    public void A_hidden_part_shows_only_in_an_animation_that_moves_it()
    {
        skeleton.Data = DataOf([Parts[0] with { Hidden = true }, Parts[1]], Animations);
        Assert.Equal("red none", Seen((0, 50), (80, 100)));

        skeleton.Play("raise");
        // No frame has passed since Play, so the first pose has to be in place at once.
        Assert.Equal("red blue", Seen((0, 50), (0, 180)));
    }

    [Fact]
    public void Facing_tint_and_fading_reach_every_part()
    {
        skeleton.FacesLeft = true;
        skeleton.Color = new Color(0, 1, 1);
        // The tint multiplies: red (1, 0, 0) by (0, 1, 1) gives black, and blue stays as it is.
        // Facing left mirrors the arm to negative x.
        Assert.Equal("black blue none", Seen((0, 50), (-80, 100), (80, 100)));

        skeleton.Play("vanish");
        Step(40);
        // Only the body has keys in vanish; the arm goes too because it takes on its parent's
        // alpha.
        Assert.Equal("none none", Seen((0, 50), (-80, 100)));
    }

    [Theory]
    [InlineData(1, 1, 4)]
    [InlineData(2, 1, 8)]
    [InlineData(1, .5f, 2)]
    [InlineData(1, 0, 0)]
    public void A_loop_ends_once_a_round_at_its_own_and_the_games_speed(float own, float game, int rounds)
    {
        (skeleton.TimeScale, Time.Scale) = (own, game);
        skeleton.Play("raise", loop: true);
        // 125 frames are a little over 2 seconds, or four rounds of .5. The five spare frames keep
        // the count from hanging on the exact frame of the last end, and are fewer than the 15 of
        // the shortest round here.
        Step(125);
        Assert.Equal(rounds, ended.Count);
    }

    [Fact]
    public void A_listener_can_start_the_next_animation_until_it_is_reset_away()
    {
        skeleton.Ended += _ => skeleton.Play("leap", loop: true);
        skeleton.Play("raise");
        Step(40);
        Assert.Equal("leap", skeleton.Playing());

        skeleton.Reset();
        skeleton.Play("raise");
        Step(40);
        Assert.Null(skeleton.Playing());
        // The second raise has ended as well but is not in the list: Reset has dropped both
        // listeners, the one from the constructor included.
        Assert.Equal(["raise"], ended);
    }

    [Fact]
    public void Copies_play_their_own_animation_each_at_its_own_moment_and_anew_when_shown_again()
    {
        skeleton.Animation = "leap";
        // A copy of an inactive figure starts inactive, so each can get its place and its listener
        // before it begins to play.
        skeleton.SceneObject.SetActive(false);
        var endFrames = new List<int>();
        foreach (var x in new[] { 100, 200 })
        {
            var copy = skeleton.CopyTo(canvas);
            copy.Transform.AnchoredPosition = new(x, 0);
            copy.Ended += _ => endFrames.Add(Time.FrameCount);
            copy.SceneObject.SetActive(true);
        }
        // The leap lasts 60 frames, so each copy passes its end once in this time, wherever in the
        // animation it began. Two different frames show that they did not begin at the same point.
        Step(60);
        Assert.Equal(2, endFrames.Distinct().Count());

        skeleton.Play("vanish");
        skeleton.SceneObject.SetActive(true);
        // Being shown starts the figure's own Animation again, whatever was asked for while it was
        // hidden.
        Assert.Equal("leap", skeleton.Playing());
    }

    [Fact]
    public void A_missing_name_is_logged_once_and_what_played_goes_on()
    {
        skeleton.Play("leap");
        skeleton.Play("dance");
        skeleton.CopyTo(canvas).Play("dance");

        // Two figures have asked for the missing name, but they share their data and it is
        // reported once.
        Assert.Contains("\"dance\"", Assert.Single(Log).Message);
        Assert.Equal("leap", skeleton.Playing());
    }

    [Fact]
    public void Without_data_nothing_plays_and_nothing_is_drawn()
    {
        skeleton.Play("leap");
        skeleton.Data = null;
        skeleton.Play("leap");
        Step(70);

        Assert.Equal("none", Seen((0, 50)));
        Assert.Empty(ended);
        // With no data there is no name to miss, so Play does not complain either.
        Assert.Empty(Log);
    }

    [Theory]
    [MemberData(nameof(BrokenFiles))]
    public void A_file_that_contradicts_itself_is_refused_with_the_place(string fault, SkeletonPart[] parts,
        SkeletonAnimation[] animations) =>
        Assert.Contains(fault, Assert.Throws<InvalidDataException>(() => DataOf(parts, animations)).Message);

    static SkeletonData DataOf(SkeletonPart[] parts, SkeletonAnimation[] animations)
    {
        using var sheet = new SKBitmap(200, 140);
        // Lime fills what no part uses. If a part were cut from the wrong place, Seen would report
        // it as a hex number.
        sheet.Erase(SKColors.Lime);
        sheet.Erase(SKColors.Red, SKRectI.Create(0, 0, 40, 100));
        sheet.Erase(SKColors.Blue, SKRectI.Create(0, 100, 200, 40));
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        // Writing the file and parsing it again puts the format to the test along with the figure.
        return new SkeletonData(SkeletonFile.Parse(new SkeletonFile("sheet.png", parts, animations).ToJson()), new Sprite(png.ToArray()));
    }

    /// <summary>The colours at some points of the canvas, measured from its middle.</summary>
    static string Seen(params (int X, int Y)[] points)
    {
        using var picture = SceneRenderer.Snapshot();
        // The picture is 1080 by 1920 with y downwards, so (80, 250) is read at pixel (620, 710).
        // The corner pixel serves as the background, and any unexpected mixture is given in hex to
        // make a failed test readable.
        return string.Join(' ', points.Select(point => (uint)picture.GetPixel(540 + point.X, 960 - point.Y) switch
        {
            0xFFFF0000 => "red",
            0xFF0000FF => "blue",
            0xFF000000 => "black",
            var other => other == (uint)picture.GetPixel(0, 0) ? "none" : $"{other:X}",
        }));
    }
}
