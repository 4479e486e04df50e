using System.Buffers.Binary;
using System.IO.Hashing;
using System.Text;
using SkiaSharp;

namespace Pip.Tests;

public sealed class LoadingInAWindowTests : DrawingTest
{
    const int Pages = 60;

    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1080, 1920));
    readonly SceneRenderer renderer = new();
    readonly Bundle bundle;

    public LoadingInAWindowTests()
    {
        var png = Picture(256, (x, y) => new SKColor((byte)x, (byte)y, 0)).Png;
        bundle = Bundle.FromBytes(Bundle.Pack(Enumerable.Range(0, Pages).SelectMany(page => new[]
        {
            ($"art/{page}.png", png),
            ($"pages/{page}", Encoding.UTF8.GetBytes($"""
                <Object Size="256">
                  <Image Sprite="art/{page}.png"/>
                  <Object Name="Row" Active="false"><CopiedAhead Times="2"/></Object>
                </Object>
                """)),
        })))!;
        FramesUntil(() => renderer.IsWarm);
    }

    [Fact]
    public void Many_requests_at_once_are_spread_over_frames_and_each_gets_its_asset()
    {
        var requests = Enumerable.Range(0, Pages).Select(page => new AssetRequest(bundle, $"pages/{page}")).ToList();
        Assert.InRange(requests.Count(request => request.IsDone), 0, Pages - 1);

        FramesUntil(() => requests.Count(request => request.IsDone) == Pages);
        Assert.Equal(Enumerable.Range(0, Pages).Select(page => $"{page}"), requests.Select(request => request.Asset!.Name));
    }

    [Fact]
    public void A_template_that_takes_long_to_read_is_handed_over_in_a_later_frame()
    {
        var objects = string.Concat(Enumerable.Repeat("<Object/>", 10_000));
        var large = Bundle.FromBytes(Bundle.Pack([("pages/large", Encoding.UTF8.GetBytes($"<Object>{objects}</Object>"))]))!;
        var request = new AssetRequest(large, "pages/large");
        Assert.False(request.IsDone);
        Assert.NotNull(request.Asset);
        FramesUntil(() => request.IsDone);
    }

    [Fact]
    public void An_expected_template_is_there_at_once_and_its_first_frame_makes_no_texture()
    {
        World.Expect("pages/7");
        World.Expect("pages/none");
        FramesUntil(() => renderer.IsWarm);
        var made = renderer.TexturesMade;

        var request = new AssetRequest(bundle, "pages/7");
        Assert.True(request.IsDone);
        var template = (SceneObject)request.Asset!;
        var page = template.CopyTo(Canvas);
        Assert.NotSame(page, template.CopyTo(Canvas));
        var row = page.Transform.Find("Row")!.SceneObject;
        Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => row.CopyTo(page.Transform)).Distinct().Count());
        renderer.Draw(surface, Vector2.Zero);

        Assert.Equal(made, renderer.TexturesMade);
        Assert.Equal(new SKColor(128, 128, 0), surface.PeekPixels().GetPixelColor(540, 960));
    }

    [Fact]
    public void A_picture_for_which_there_is_no_room_is_named_and_ends_neither_its_load_nor_the_game()
    {
        var png = Picture(8, (_, _) => SKColors.Red).Png;
        foreach (var side in new[] { 16, 20 }) BinaryPrimitives.WriteInt32BigEndian(png.AsSpan(side), 1_000_000);
        BinaryPrimitives.WriteUInt32BigEndian(png.AsSpan(29), Crc32.HashToUInt32(png.AsSpan(12..29)));
        var request = new AssetRequest(Bundle.FromBytes(Bundle.Pack([("art/vast.png", png)]))!, "art/vast.png");

        FramesUntil(() => request.IsDone && renderer.IsWarm);
        Assert.Contains("art/vast.png", Assert.Single(Log).Message);
    }

    [Fact]
    public void A_picture_whose_file_has_changed_since_it_was_loaded_is_named()
    {
        var file = Path.Combine(Folder, "art.assetbundle");
        var noise = new Random(1);
        File.WriteAllBytes(file, Bundle.Pack([("art/noise.png", Picture(90, (_, _) => new SKColor((uint)noise.Next())).Png)]));
        var picture = (Sprite)Bundle.Open(file)!.Load("art/noise.png")!;
        FramesUntil(() => renderer.IsWarm);
        Assert.Empty(Log);

        File.WriteAllBytes(file, new byte[new FileInfo(file).Length]);
        Show("""<Image Size="90"/>""").GetComponent<Image>()!.Sprite = picture;
        using var other = new SceneRenderer();
        renderer.Dispose();
        other.Draw(surface, Vector2.Zero);
        Assert.Contains("art/noise.png", Assert.Single(Log).Message);
    }

    void FramesUntil(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 20_000, "The loading never ends.");
            World.Step(1 / 60d);
            renderer.WarmUp(surface, Vector2.Zero);
            System.Threading.Thread.Sleep(1);
        }
    }
}
