namespace Zolm.Logic.Ui;

/// <summary>The bubble that describes a skill: as wide as its text, which wraps beyond <see cref="TextMaxWidth"/>.</summary>
public sealed class ProfileSkillDescCtrl : Component
{
    public Label TextHintInfo = null!;
    public SizeFitter TextContentSizeFitter = null!;
    public int TextMaxWidth = 700;

    public void ShowHintInfo(string info)
    {
        TextHintInfo.Text = info;
        TextContentSizeFitter.Horizontal = TextHintInfo.PreferredWidth < TextMaxWidth;
        if (!TextContentSizeFitter.Horizontal) TextHintInfo.Transform.Width = TextMaxWidth;
        UiUtil.Restart(SceneObject);
        Layout.Rebuild(Transform);
    }

    /// <summary>Hangs the bubble under an icon, as far as its parent has room to the sides; above, a title would cover it.</summary>
    public void PlaceUnder(Transform icon)
    {
        var (room, above) = (Transform.Parent!.Rect, icon.BoundsIn(Transform.Parent));
        var reach = Math.Max(0, (room.Size.X - Transform.Width) / 2);
        Transform.LocalPosition = new Vector3(Math.Clamp(above.Center.X, room.Center.X - reach, room.Center.X + reach), above.Min.Y, 0);
    }
}
