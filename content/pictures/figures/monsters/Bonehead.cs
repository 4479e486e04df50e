/*
 * Builds a skeleton with a big skull, whose name, coat and eye colours come from the constructor.
 * The parameterless constructor supplies the default set. A derived class can recolour the figure,
 * or override Weapon to change what it holds and leave Build alone.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>More skull than skeleton; it fights with a spare bone.</summary>
class Bonehead(string name, SKColor coat, SKColor eyes) : Figure(name, Gait.Step, shadow: 62)
{
    public Bonehead() : this("bonehead", Hue.Navy, Tone.Jade.Light(.3f)) { }

    public override Portrait Portrait => new(-128, 170, Tone.Purple.Dark(.15f));

    protected override void Build(Rig rig)
    {
        rig.Feet(20, c =>
        {
            c.Rod("M17 -34 V-10", Hue.Bone, 8);
            c.Ball(23, -6, 16, 9, Hue.Bone, 4.5f);
        });
        rig.Arms(26, -68, c =>
        {
            c.Rod("M26 -68 Q50 -48 72 -58", Hue.Bone, 8);
            // Weapon draws upright with its grip at the origin, and this call moves it to the hand
            // and tilts it. An override must keep to that origin, or the weapon leaves the hand.
            // The knuckle comes next, to cover the grip.
            c.At(74, -58, Weapon, turn: 24);
            c.Ball(74, -58, 10, 10, Hue.Bone, 4.5f);
        }, left: c =>
        {
            c.Rod("M26 -68 Q48 -62 52 -40", Hue.Bone, 8);
            c.Ball(53, -36, 10, 10, Hue.Bone, 4.5f);
        });
        rig.Body(c =>
        {
            c.Shape("M-28 -82 H28 L36 -22 L20 -30 L10 -20 L-2 -30 L-16 -20 L-24 -30 L-36 -24Z", coat);
            c.Line("M0 -76 V-38 M-17 -62 Q0 -56 17 -62 M-14 -48 Q0 -43 14 -48", Hue.Bone, 5.5f);
        });
        rig.Head(-78, c =>
        {
            c.Shape("M0 -194 Q66 -194 66 -134 Q66 -104 38 -98 V-86 Q38 -76 26 -76 H-26 Q-38 -76 -38 -86 V-98 " +
                "Q-66 -104 -66 -134 Q-66 -194 0 -194Z", Hue.Bone, 6, 8);
            c.Line("M-20 -90 V-77 M0 -90 V-77 M20 -90 V-77 M22 -192 L16 -178 L28 -171 L24 -162", Tone.Ink, 4);
            c.Area("M0 -118 L8 -102 H-8Z", Tone.Ink);
            c.BothSides(() => c.Area("M8 -138 L48 -156 Q56 -116 30 -114 Q10 -114 8 -138Z", Tone.Ink));
        });
        // The dark sockets belong to the head, and just the glowing pupils are in the eye part. No
        // shut drawing is passed.
        rig.Eyes(-130, c => c.BothSides(() =>
        {
            c.Dot(29, -131, 9, 10, eyes);
            c.Dot(28, -131, 4, 5, SKColors.White);
        }));
    }

    /// <summary>Upright, and held at the origin.</summary>
    protected virtual void Weapon(SKCanvas c) => c.Shape("M-6 16 V-56 A11 11 0 1 1 0 -72 A11 11 0 1 1 6 -56 V16Z", Hue.Cream, 4.5f, 3);
}
