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

    /// <summary>Stands the bubble on top of an icon, as far as its parent has room to the sides.</summary>
    public void PlaceAbove(Transform icon)
    {
        var (room, below) = (Transform.Parent!.Rect, icon.BoundsIn(Transform.Parent));
        var reach = Math.Max(0, (room.Size.X - Transform.Width) / 2);
        Transform.LocalPosition = new Vector3(Math.Clamp(below.Center.X, room.Center.X - reach, room.Center.X + reach), below.Max.Y, 0);
    }
}
