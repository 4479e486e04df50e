namespace Zolm.Logic.Ui;

/// <summary>Marks the upper and the lower edge of a bag in the fight scene. Nothing is scaled by them.</summary>
public sealed class PanelBattleSceneBagScaler : Component
{
    public Transform? BagTopTransform;
    public Transform? BagBottomTransform;
    public bool autoScaler = true;
}
