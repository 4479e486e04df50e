namespace Zolm.Logic.Ui;

/// <summary>The screen between runs.</summary>
public sealed class UIGameHome : UIPanelLogic
{
    public static UIGameHome? Instance { get; private set; }

    /// <summary>Set before opening the screen, it keeps that one start from announcing anything.</summary>
    public static bool DisablePopWin { get; set; }

    public override void OnUIAwake() => Instance = this;

    public override void OnUIStart() => DisablePopWin = false;

    public override void OnUIDestroy()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}
