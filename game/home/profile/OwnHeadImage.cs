namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>Shows the player's head. The template's own picture stays for a player who hasn't chosen one.</summary>
public sealed class OwnHeadImage : Component
{
    public Image ImageHead = null!;

    protected override void OnStart()
    {
        if (Role.MyRole.head != "") UiUtil.RefreshUIHeadIcon(ImageHead, Role.MyRole.head);
    }
}
