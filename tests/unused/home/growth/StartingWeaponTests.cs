namespace Pip.Tests;

public sealed partial class StartingWeaponTests
{
    [Fact]
    public void The_older_counter_greets_once_lists_a_bought_weapon_and_stores_the_pick()
    {
        UIManager.OpenUIAsync<UIPlayerInitWeapon>();
        Game.Advance(1);
        Tap("ButtonClose2");
        Tap($"Offer{Club}/ButtonBuy");
        Tap($"Item{Club}/ButtonUse");
        Assert.True(Game.IsShown($"Item{Sword}/ButtonUse") && Game.IsShown($"Item{Club}/UsingHintButtonGo"));

        Restart();
        UIManager.OpenUIAsync<UIPlayerInitWeapon>();
        Assert.False(Game.Advance(1).IsShown<UIWeaponVendorHint>());
        Assert.Equal([$"Item{Club}"], Game.FindAll<PlayerInitWeaponBoughtItemCtrl>().Select(row => row.Name));
    }
}
