using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>What the heroes and their helpers share: one build, with a large head on a small coat.</summary>
abstract class Adventurer(string name) : Figure(name, Gait.Step, shadow: 72)
{
    protected const float ShoulderX = 38, ShoulderY = -94, NeckY = -108, EyesY = -148;

    public override float Sharpness => 2;

    protected static SKPath Coat() => Brush.Even(0, -112, 36, -108, 56, -30, 40, -18, 0, -16);

    protected static SKPath Face() => Brush.Even(0, -196, 38, -188, 52, -154, 38, -120, 0, -110);

    protected static void Boots(Rig rig, SKColor colour) => rig.Feet(20, c => c.Box(new(3, -30, 37, 2), 12, colour));

    protected static void Arm(SKCanvas c, SKColor sleeve, SKColor hand)
    {
        c.Shape(Draw.Blob(34, -98, 58, -84, 66, -54, 48, -48, 36, -70), sleeve);
        c.Ball(58, -48, 11, 11, hand);
    }

    /// <summary>An arm held out, its hand closed round something that is drawn upright with its grip at the origin.</summary>
    protected static void HoldingArm(SKCanvas c, SKColor sleeve, SKColor hand, float tilt, Action<SKCanvas> held)
    {
        c.Shape(Draw.Blob(34, -100, 58, -94, 80, -76, 70, -56, 40, -70), sleeve);
        c.At(82, -66, held, turn: tilt);
        c.Ball(82, -66, 12, 12, hand);
    }

    protected static void Belt(SKCanvas c, SKColor colour)
    {
        c.Shape("M-51 -58 Q0 -50 51 -58 L54 -44 Q0 -36 -54 -44Z", colour, 4, 2);
        c.Box(new(-10, -57, 10, -37), 5, Tone.Gold, 4);
    }
}
