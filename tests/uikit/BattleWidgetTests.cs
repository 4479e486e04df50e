/*
 * Checks the chest's opening animation and the component that hands a sorting layer and order to
 * the visuals below it. Both tests move the game's time by hand and then read what the images
 * show.
 */
namespace Pip.Tests;

public sealed class BattleWidgetTests : ScreenKitTest
{
    [Fact]
    public void A_chest_flies_in_then_shakes_in_its_own_picture_and_then_calls_back()
    {
        // The 1 passed to ShowChestOpenAnimation picks the second of these pictures, counted from
        // 0, which is why the test looks for "shut".
        const string chests = """<MultiImage target="." image="places/chest.png, places/chest-shut.png"/>""";
        var chest = Game.Show($"""
            <Object>
              <ChestOpenShakeAnimationCtrl chestFlyInMultiImage="chestFlyInGo"/>
              <Image Name="chestFlyInGo">{chests}</Image>
              <Object Name="chestShakeRootGo" Active="false">
                <Image Name="chestShakeUpMultiImage">{chests}</Image>
                <Image Name="chestShakeDownMultiImage">{chests}</Image>
              </Object>
            </Object>
            """).GetComponent<ChestOpenShakeAnimationCtrl>()!;
        // The chest starts hidden, so the animation has to show it by itself.
        chest.SceneObject.SetActive(false);
        var isOpen = false;

        chest.ShowChestOpenAnimation(1, () => isOpen = true);
        // At .3 seconds the chest is still flying in, at .45 both shaking halves have replaced it,
        // and by .55 the callback has come.
        Assert.Equal(["chestFlyInGo"], ShutChestsAfter(.3));
        Assert.Equal(["chestShakeUpMultiImage", "chestShakeDownMultiImage"], ShutChestsAfter(.15));
        Assert.False(isOpen);
        Game.Advance(.1);
        Assert.True(isOpen);

        IEnumerable<string> ShutChestsAfter(double seconds) =>
            Game.Advance(seconds).FindAll<Image>().Where(image => image.Sprite?.Name.Contains("shut") == true).Select(image => image.Name);
    }

    [Fact]
    public void An_effect_keeps_the_layer_and_order_it_is_given()
    {
        var effect = Game.Show(Game.Load<SceneObject>("Effect/skill_fire")!);
        var layer = effect.AddComponent<RenderLayer>();
        // Distinct leaves a single pair only if all visuals agree, so one that was passed over
        // would show up as a second pair.
        IEnumerable<(SortingLayer?, int?)> Places() =>
            effect.GetComponentsInChildren<Visual>().Select(visual => (visual.SortingLayer, visual.SortingOrder)).Distinct();

        layer.sortingLayer = SortingLayer.VFX;
        Game.Step();
        Assert.Equal([(SortingLayer.VFX, 0)], Places());
        layer.sortingOrder = 7;
        Game.Step();
        Assert.Equal([(SortingLayer.VFX, 7)], Places());
    }
}
