namespace Zolm.Logic.Ui;

/// <summary>Invites the player to the players' group, in a build that names one.</summary>
public sealed class UICommunity : UIPanelLogic
{
    public Transform root = null!;
    public Button ButtonClose = null!;
    public Button ButtonCloseFullMask = null!;
    public Button ButtonJoinQQ = null!;

    public static bool HasInvitation => InviteUrl != "";

    // It may carry the group's key, so it is never logged.
    static string InviteUrl => AppProperty.GetString(GameChannelPropertyConf.CommunityInviteUrl, "");

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose, ButtonCloseFullMask);
        ButtonJoinQQ.Clicked.Add(() => Platform.Current.OpenUrl(InviteUrl));
    }

    public override void OnUIStart() => PopIn(root);
}
