/*
 * Puts the picture for the player's own head code into an image as the component starts.
 */
namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>Shows the player's head.</summary>
public sealed class OwnHeadImage : Component
{
    public Image ImageHead = null!;

    protected override void OnStart() => UiUtil.ShowPlayersHead(ImageHead, Role.MyRole.head);
}
