/*
 * Shows that the texture cache treats the two kinds differently: pictures go by age when the bytes
 * run out, texts when they have not been drawn for a while.
 */
using SkiaSharp;

namespace Pip.Tests;

public sealed class TextureCacheTests : DrawingTest
{
    [Fact]
    public void Every_text_goes_that_is_no_longer_drawn_and_of_too_many_pictures_the_oldest()
    {
        var pictures = Enumerable.Range(0, 4).Select(_ => Picture(8, (_, _) => SKColors.Red)).ToList();
        var now = 0L;
        // 8 * 8 pixels of 4 bytes with the smaller copies are 256 + 64 + 16 + 4 = 340, so three
        // make 1020 and a fourth is too much.
        using var textures = new TextureCache(context: null, mostBytes: 1100); // two and a text, each with its smaller copies
        foreach (var picture in pictures)
        {
            textures.BeginFrame(now += 1_000);
            textures.Of(picture);
        }

        var text = textures.Keep(new Texture(Pixels.Decode(Picture(8, (_, _) => SKColors.Red))));

        // The second frame counts the time from the first.
        for (var frame = 0; frame < 2; frame++) textures.BeginFrame(now += 60_000);

        Assert.Equal([false, false, true, true], pictures.Select(picture => textures.CanDraw(picture.Texture)));
        Assert.False(textures.CanDraw(text));
    }
}
