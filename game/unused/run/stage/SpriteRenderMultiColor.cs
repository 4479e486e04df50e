namespace Zolm.Logic.Ui.Battle;

/// <summary>Gives a sprite one of several colours.</summary>
public sealed class SpriteRenderMultiColor : Component
{
    public Color[] color = [];
    public int colorIndex;
    public SpriteRenderer? target;

    /// <summary>An index beyond the last leaves the colour as it is; a negative one takes the first.</summary>
    public void SetColorIndex(int index)
    {
        if (target == null) return;
        colorIndex = index;
        if (Math.Max(index, 0) < color.Length) target.Color = color[Math.Max(index, 0)];
    }

    protected override void OnStart() => SetColorIndex(colorIndex);
}
