namespace Zolm.Logic.Ui;

/// <summary>The layer for what all screens share. The launch opens it and nothing closes it.</summary>
public sealed class UICommon : UIPanelLogic
{
    public override bool OutlivesScreens => true;
}
