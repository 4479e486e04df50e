namespace Zolm.Logic.Ui.Battle;

/// <summary>Repeats the hero's life bar on a panel that covers it.</summary>
public sealed class CoveredLifeCtrl : Component
{
    public HpBarCtrl Bar = null!;

    protected override void OnWake() => Bar.SetAlwaysShowMaxHpVal(true);

    // At once, or the life lost since the panel was last shown would run down as if he had just been struck.
    protected override void OnEnable() => Repeat();

    protected override void OnUpdate() => Repeat();

    void Repeat() => Bar.Repeat(BWar.Instance.PlayerHpBarCtrl.HpBarCtrl);
}
