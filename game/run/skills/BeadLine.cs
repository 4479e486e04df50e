namespace Zolm.Logic.Ui.Battle;

/// <summary>Beads that march from one object to another, growing on their way.</summary>
public sealed class BeadLine : Visual
{
    public Sprite Bead = null!;
    public Transform Begin = null!;
    public Transform End = null!;
    public float Width = .5f;
    public float Gap = .9f;

    /// <summary>Units a second.</summary>
    public float Speed = 3;

    protected override void Draw(IPainter painter)
    {
        var from = Transform.InverseTransformPoint(Begin.Position).AsVector2();
        var to = Transform.InverseTransformPoint(End.Position).AsVector2();
        var length = Vector2.Distance(from, to);
        for (var along = Time.RealTime * Speed % Gap; along < length; along += Gap)
        {
            var placement = Matrix3x2.CreateScale(Width / Bead.Size.X * float.Lerp(.5f, 1, along / length));
            placement.Translation = Vector2.Lerp(from, to, along / length);
            painter.DrawSprite(Bead, placement, Color, Material);
        }
    }
}
