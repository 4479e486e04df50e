/*
 * Checks that the star effects keep one entry per owner and use their light objects again.
 */
namespace Pip.Tests;

public sealed partial class ItemEffectTests
{
    [Fact]
    public void A_potion_keeps_one_light_and_a_card_one_record()
    {
        var effects = Grid.ItemEffectsCtrl;
        effects.ShowPotionStarLightEffect(5, 6, Vector3.Zero);
        // The same owner, 5, moves its light and gets no second one. Clearing only switches the
        // light off, and owner 8 then gets the same object.
        effects.ShowPotionStarLightEffect(5, 7, Vector3.One);
        var light = Assert.Single(Game.FindAll("potionStarLightEffectGo"));
        effects.ClearAllPotionEffectData();
        Assert.False(light.ActiveInHierarchy);
        effects.ShowPotionStarLightEffect(8, 6, Vector3.Zero);
        Assert.Equal([light], Game.FindAll("potionStarLightEffectGo"));

        effects.RecordPlayingCardStarLightInfo(5, 512, 6, Sword, geZiIndex: 1);
        effects.RecordPlayingCardStarLightInfo(5, 512, 7, Apple, geZiIndex: 2);
        // The second record for owner 5 replaces the first, so cell 2 is kept.
        Assert.Equal(2, Assert.Single(effects.PlayingCardStarLights.Values).StarGeZiIndex);
    }
}
