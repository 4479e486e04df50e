using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class BattleAttrIconContainerCtrlTests
{
    [Theory]
    [InlineData(BattleAttrMaxHP, 250.9f, "250", "+250.90", "250.90")]
    [InlineData(BattleAttrKnockbackRate, 5, "5.0%", "+5.0%", "5.0%")]
    [InlineData(BattleAttrCriticalDamage, 12.34f, "12.3%", "+12.34%", "+12.34%")]
    [InlineData(BattleAttrReflectDMGFactor, 1, "x1.00", "x1.00", "+1.00")]
    [InlineData(BattleAttrBattleAnimationSpeedUp, 1.5f, "1.50", "x1.50", "x1.50")]
    [InlineData(BattleAttrDefenseFactor, 1.5f, "1.50", "x1.50", "1.50")]
    [InlineData(BattleAttrLuck, 3.9f, "+3", "+3", "+3")]
    [InlineData(BattleAttrLuck, -3.9f, "-3", "-3", "-3")]
    [InlineData(BattleAttrShield, 2, "2.00", "+2.00", "2.00")]
    public void Profile_card_and_training_each_write_a_value_their_own_way(
        BattleAttr attr, float value, string general, string card, string training)
    {
        Assert.Equal(general, BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(attr, value));
        Assert.Equal(card, BattleAttrIconContainerCtrl.FormatBattleAttrDisplayValForCard(attr, value));
        Assert.Equal(training, BattleAttrIconContainerCtrl.FormatBattleAttrDisplayValForTraining(attr, value));
    }
}
