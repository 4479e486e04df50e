/*
 * Checks that showing off an item's activation raises its picture to about upHeight after half a
 * second and leaves it hidden after 1.1 seconds.
 */
namespace Pip.Tests;

public sealed partial class ItemAttackTests
{
    [Fact]
    public void An_item_can_be_shown_off_without_a_blow()
    {
        Pack();
        Fight();
        var attack = Game.Find<BBagItemAttackEffectCtrl>();
        attack.ShowBattleActivatedEffect();
        Game.Advance(.5);
        Assert.Equal(attack.upHeight, attack.Look.Picture.Transform.LocalPosition.Y, .1f);
        Game.Advance(.6);
        Assert.False(attack.Look.Picture.Enabled);
    }
}
