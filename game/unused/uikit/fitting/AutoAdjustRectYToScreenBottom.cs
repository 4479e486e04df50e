namespace Zolm.Logic.Ui;

/// <summary>Lengthens its rectangle, once, until it nearly reaches a mark further down.</summary>
public sealed class AutoAdjustRectYToScreenBottom : Component
{
    const float RoomAboveMark = 30;
    const float ShareOfSynced = .85f;

    /// <summary>In whose units the distance is measured.</summary>
    public Transform? rootReferRect;

    public Transform subRect = null!;

    /// <summary>Grows along, by a little less.</summary>
    public Transform? SyncSizeRect;

    public bool Adjusted { get; private set; }

    protected override void OnEnable()
    {
        if (Adjusted || rootReferRect == null) return;
        Adjusted = true;
        var distance = Math.Abs(rootReferRect.InverseTransformVector(Transform.Position - subRect.Position).Y);
        var growth = new Vector2(0, distance - RoomAboveMark - Transform.SizeDelta.Y);
        if (growth.Y <= 0) return;
        Transform.SizeDelta += growth;
        SyncSizeRect?.SizeDelta += growth * ShareOfSynced;
    }
}
