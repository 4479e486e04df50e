namespace Zolm.Logic.Ui;

/// <summary>Gives a label one of a list of colours.</summary>
public sealed class FontMultiColor : Component
{
    public Color[] color = [];
    public int colorIndex;
    public Label? target;

    /// <summary>An index below 0 takes the first colour; one past the end leaves the colour as it is.</summary>
    public void SetColorIndex(int index)
    {
        if (target == null) return;
        colorIndex = index;
        if (Math.Max(index, 0) < color.Length) target.Color = color[Math.Max(index, 0)];
    }

    protected override void OnStart() => SetColorIndex(colorIndex);
}
