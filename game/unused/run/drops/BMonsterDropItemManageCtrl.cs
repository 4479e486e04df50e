namespace Zolm.Logic.Ui.Battle;

public sealed partial class BMonsterDropItemManageCtrl
{
    public void OnExitBattle() => ClearAllDroppedItems();
}
