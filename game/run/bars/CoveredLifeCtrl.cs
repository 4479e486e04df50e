namespace Zolm.Logic.Ui.Battle;

/// <summary>Repeats the hero's life bar on a panel that covers it.</summary>
public sealed class CoveredLifeCtrl : Component
{
    public HpBarCtrl Bar = null!;

    protected override void OnWake() => Bar.SetAlwaysShowMaxHpVal(true);

    protected override void OnUpdate() => Bar.Repeat(BWar.Instance.PlayerHpBarCtrl.HpBarCtrl);
}
