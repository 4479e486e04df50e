namespace Zolm.Logic.Ui.Battle;

/// <summary>Healing that the player gets to see.</summary>
static class Healing
{
    /// <summary>Heals a living unit; beside the hero the amount pops up.</summary>
    public static void Give(BUnitCtrl unit, int amount)
    {
        if (unit.IsDeath()) return;
        unit.Heal(amount);
        if (unit.IsPlayerRole()) BWar.Instance.PlayerKeyBuffCtrl.ShowRecoverHpEffect(amount);
    }
}
