namespace Zolm.Logic.Ui.Battle;

public sealed partial class BBattleMapCtrl
{
    public void MoveMapALittleDownOnBattling() => TweenDepth(Transform.LocalPosition.Z - 1, .35f);

    public void BackMapPositionOnBattling() => TweenDepth(BattleDepth, .35f);
}
