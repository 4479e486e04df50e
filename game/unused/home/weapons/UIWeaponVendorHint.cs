namespace Zolm.Logic.Ui;

/// <summary>The trader introduces himself, once.</summary>
public sealed class UIWeaponVendorHint : UIPanelLogic
{
    public Transform rootTransform = null!;
    public Button ButtonClose = null!;
    public Button ButtonClose2 = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose, ButtonClose2);

    public override void OnUIEnable() => PopIn(rootTransform);
}
