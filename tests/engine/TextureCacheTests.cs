using SkiaSharp;

namespace Pip.Tests;

public sealed class TextureCacheTests : DrawingTest
{
    [Fact]
    public void Of_too_many_pictures_those_go_that_were_drawn_longest_ago()
    {
        var pictures = Enumerable.Range(0, 4).Select(_ => Picture(8, (_, _) => SKColors.Red)).ToList();
        var now = 0L;
        using var textures = new TextureCache(context: null, mostBytes: 700); // two, each with its smaller copies
        foreach (var picture in pictures)
        {
            textures.BeginFrame(now += 1_000);
            textures.Of(picture);
        }

        // The second frame counts the time from the first.
        for (var frame = 0; frame < 2; frame++) textures.BeginFrame(now += 60_000);

        Assert.Equal([false, false, true, true], pictures.Select(picture => textures.CanDraw(picture.Texture)));
    }
}
