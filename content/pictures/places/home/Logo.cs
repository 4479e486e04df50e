using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The game's name: a small line over a large one.</summary>
static class Logo
{
    public const int Width = 900, Height = 620;

    public static void Chinese(SKCanvas c)
    {
        ArchedWord(c, "背包", 376, 290, 26);
        ArchedWord(c, "皮普的", 124, 156, 20);
    }

    public static void English(SKCanvas c)
    {
        ArchedWord(c, "Pack", 368, 300, 26);
        ArchedWord(c, "Pip and the", 142, 124, 20);
    }

    /// <summary>Letters on an arch, with a gold edge in their ink. Each coat goes on all of them before the next.</summary>
    static void ArchedWord(SKCanvas c, string word, float y, float size, float bend)
    {
        var width = Lettering.Width(word, size);
        Coat((c, letter) => c.Text(letter, 0, 12, size, Tone.Ink, Tone.Ink, thick: .34f));
        Coat((c, letter) => c.Text(letter, 0, 0, size, Tone.Gold, Tone.Gold, thick: .25f));
        Coat((c, letter) => c.Text(letter, 0, 0, size, Tone.White, Tone.Ink, thick: .15f, bottom: new SKColor(0xFFFFDF8C)));

        void Coat(Action<SKCanvas, string> paint)
        {
            for (var i = 0; i < word.Length; i++)
            {
                var offCentre = (Lettering.Width(word[..i], size) + Lettering.Width(word[..(i + 1)], size)) / width - 1;
                c.At((Width + offCentre * width) / 2, y + offCentre * offCentre * bend, c => paint(c, word[i..(i + 1)]),
                    turn: offCentre * bend * .32f);
            }
        }
    }
}
