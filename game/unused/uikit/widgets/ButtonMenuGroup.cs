namespace ScriptsGame.Util;

/// <summary>Marks a row of menu buttons; its screen decides what they do.</summary>
public sealed class ButtonMenuGroup : Component;

/// <summary>The two looks of one menu button.</summary>
public sealed class ButtonMenuGroupItem : Component
{
    public Button ButtonNormal = null!;
    public SceneObject ButtonSelectedGo = null!;
}
