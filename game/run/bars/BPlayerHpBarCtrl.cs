namespace Zolm.Logic.Ui.Battle;

/// <summary>Holds the hero's life bar.</summary>
public sealed class BPlayerHpBarCtrl : Component
{
    public HpBarCtrl HpBarCtrl = null!;

    /// <summary>Where rewards of life fly to.</summary>
    public Transform HpFlyToPosTransform = null!;

    protected override void OnWake()
    {
        BWar.Instance.PlayerHpBarCtrl = this;
        HpBarCtrl.SetAlwaysShowMaxHpVal(true);
    }
}
