/*
 * Asks the camp anew on each update how far the towers of a kind reach, and sizes or hides that
 * kind's ring to match, so nothing has to report a change.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>Shows a ring for each kind of attacking tower that stands.</summary>
public sealed class BAtkRadiusManager : Component
{
    public BAtkRadiusCtrl? AtkRadiusCtrlArrowTower;
    public BAtkRadiusCtrl? AtkRadiusCtrlTelsaTower;
    public BAtkRadiusCtrl? AtkRadiusCtrlIceTower;
    public BAtkRadiusCtrl? AtkRadiusCtrlBombTower;

    protected override void OnUpdate()
    {
        Show(AtkRadiusCtrlArrowTower, BuildingCategory.ArrowTower);
        Show(AtkRadiusCtrlTelsaTower, BuildingCategory.TeslaTower);
        Show(AtkRadiusCtrlIceTower, BuildingCategory.BingShuangTower);
        Show(AtkRadiusCtrlBombTower, BuildingCategory.BombTower);
    }

    static void Show(BAtkRadiusCtrl? ring, BuildingCategory kind)
    {
        // A largest radius of 4 scales the ring to 4; at 0 or less it is hidden.
        if (BWarBattleUnitPosManager.Instance.GetBuildingAtkMaxRadius(kind) is > 0 and var radius) ring?.ShowAtkRadius(radius);
        else ring?.HideAtkRadius();
    }
}
