namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>Flashes the player's new level, and goes by itself.</summary>
public sealed class UIPlayerLevelUp : UIPanelLogic
{
    public Label TextLevelTo = null!;
    public Transform LevelTagTransform = null!;
    public Transform TextHintUpLevelTitleTransform = null!;

    public override void OnUIStart()
    {
        TextLevelTo.Text = $"{Role.MyRole.level}";
        Swell(TextHintUpLevelTitleTransform, () => { });
        Swell(LevelTagTransform, () => LevelTagTransform.TweenScale(.7f, .5f).Then(UIManager.CloseUI<UIPlayerLevelUp>));
    }

    static void Swell(Transform part, Action then)
    {
        part.LocalScale = Vector3.Zero;
        part.TweenScale(1.5f, .35f).Then(() => part.TweenScale(1, .25f).Then(then));
    }
}
