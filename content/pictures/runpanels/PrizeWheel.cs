using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.RunPanels;

/// <summary>The small turn table: a fairground wheel of five fields.</summary>
static class PrizeWheel
{
    const float Radius = 470;

    /// <summary>Round its hub. The fields are pale, for words stand on them.</summary>
    public static void Wheel(SKCanvas c)
    {
        SKColor[] fields = [Tone.Gold, Tone.Blue, Hue.Pink, Tone.Green, Tone.Purple];
        c.Ball(0, 0, Radius + 40, Radius + 40, Tone.Red, 8);
        foreach (var (index, colour) in fields.Index())
        {
            c.At(0, 0, c => c.Shape($"M0 0 L-276 -380 A{Radius} {Radius} 0 0 1 276 -380Z", colour.Light(.68f), 4, 8), turn: index * 72);
        }
        for (var turn = 0; turn < 360; turn += 18) c.At(0, 0, c => c.Ball(0, -Radius - 21, 12, 12, Hue.Lamp.Light(.5f), 3.5f), turn: turn);
        c.Ball(0, 0, 74, 74, Tone.Gold, 7);
        c.Picture("clover", new(-48, -48, 48, 48), 5);
    }

    /// <summary>What it stands on, round the middle.</summary>
    public static void Trestle(SKCanvas c)
    {
        c.BothSides(() => c.Rod("M110 -120 L210 90", Tone.Wood, 50, 7));
        c.Box(new(-300, 70, 300, 128), 22, Tone.Teal, 8);
    }
}
