namespace Zolm.Logic.Ui.Battle;

/// <summary>Keeps the hero's life bar and his counters of shield and gained attack up to date.</summary>
sealed class HeroGauges
{
    int shownShield = -1;
    int shownAttack = -1;

    static BPlayerKeyBuffCtrl Counters => BWar.Instance.PlayerKeyBuffCtrl;

    public static void ShowLife(float life, float most)
    {
        var (bar, shown) = (BWar.Instance.PlayerHpBarCtrl.HpBarCtrl, Math.Min(life, most));
        bar.UpdateHpVal(GameUtil.Whole(shown), GameUtil.Whole(most));
        bar.UpdateHpBarProgress(most > 0 ? shown / most : 1, hideWhileProgressFull: false);
    }

    public void ShowShield(int shield, bool quietly)
    {
        if (shield == shownShield) return;
        shownShield = shield;
        if (quietly) Counters.SetInitShieldVal(shield);
        else Counters.RefreshShieldVal(shield);
    }

    public void ShowAttack(int attack, bool quietly)
    {
        if (attack == shownAttack) return;
        shownAttack = attack;
        if (quietly) Counters.SetInitAtkVal(attack);
        else Counters.RefreshAtkVal(attack);
    }
}
