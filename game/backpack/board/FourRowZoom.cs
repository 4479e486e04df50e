namespace Zolm.Logic.Ui;

/// <summary>Shows a board of four rows a little smaller. At full size it would hide the hero and touch both edges of the screen.</summary>
public sealed class FourRowZoom : Component
{
    public float Zoom = .82f;

    /// <summary>The height of four rows in their leather, at full size.</summary>
    public float FullHeight;

    /// <summary>The grid, with its pivot on its upper edge, and the parent of the items.</summary>
    public Transform[] Zoomed = [];

    /// <summary>Its upper edge comes down by the height that is saved.</summary>
    public Transform Backdrop = null!;

    public void Fit(int rows)
    {
        var zoom = rows > 3 ? Zoom : 1;
        foreach (var part in Zoomed) part.LocalScale = new Vector3(zoom);
        Backdrop.OffsetMax = Backdrop.OffsetMax with { Y = (zoom - 1) * FullHeight };
    }
}
