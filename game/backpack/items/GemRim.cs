namespace Zolm.Logic.Ui;

/// <summary>The setting round the gem in a socket, which parts it from a host of the same colour. An empty socket has none.</summary>
public sealed class GemRim : Visual
{
    public Sprite Picture = null!;
    public float Zoom = 1;

    protected override void Draw(IPainter painter)
    {
        if (!BackPackGeZiUtil.IsEmpty(Transform)) painter.DrawSprite(Picture, Matrix3x2.CreateScale(Zoom), Color, Material);
    }
}
