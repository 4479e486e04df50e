namespace Zolm.Logic.Ui.Battle;

public sealed partial class BWarSceneCtrl
{
    public bool IsBattling() => IsWorking();

    public void MoveWarSceneObjectRootPosForHideUI(float animationTime)
    {
        MoveTo(originalPos - battleOffsetPosForHideUI, animationTime);
        BWar.Instance.BattleMapCtrl.MoveMapALittleDownOnBattling();
    }

    public void BackWarSceneObjectRootPosForHideUI(float animationTime)
    {
        MoveWarSceneObjectRootPosALittleDown(animationTime);
        BWar.Instance.BattleMapCtrl.BackMapPositionOnBattling();
    }

    public void OnBattleWin(bool hasBoss) => OnBattleWin();

    public void OnBattleEnd(bool win, bool hasBoss) => OnBattleEnd(win);
}
