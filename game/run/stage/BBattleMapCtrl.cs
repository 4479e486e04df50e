namespace Zolm.Logic.Ui.Battle;

/// <summary>Moves the map a little nearer for a battle. Its depth is along the line of sight, as the camp is painted on it.</summary>
public sealed partial class BBattleMapCtrl : Component
{
    const float BattleDepth = 6;

    public void OnBattleStart()
    {
        SceneObject.SetActive(true);
        MoveTo(1.03f, BattleDepth);
    }

    public void OnBattleEnd() => MoveTo(1.01f, 0);

    protected override void OnWake() => BWar.Instance.BattleMapCtrl = this;

    void MoveTo(float zoom, float depth)
    {
        const float Seconds = .3f;
        Transform.StopTweens();
        Transform.TweenScale(BattleCameraCtrl.Instance.GetBattleMapScaleSize() * zoom, Seconds).Eased(Ease.OutQuart);
        TweenDepth(depth, Seconds);
    }

    void TweenDepth(float depth, float seconds) =>
        Transform.TweenLocalPosition(Transform.LocalPosition with { Z = depth }, seconds).Eased(Ease.OutQuart);
}
