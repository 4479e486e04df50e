namespace Zolm.Logic.Ui;

/// <summary>Shows which field the player is typing in.</summary>
public sealed class FocusMark : Component
{
    public InputField Field = null!;
    public SceneObject Mark = null!;

    protected override void OnLateUpdate() => Mark.SetActive(Field.IsFocused);
}
