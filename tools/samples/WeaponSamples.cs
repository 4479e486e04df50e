using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>The trader's shed.</summary>
sealed class WeaponSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Page("shop", "ButtonShop", items: 0, slots: 1),
        Page("sold", "ButtonShop", items: int.MaxValue, slots: 1),
        Page("new", "Tabs/ButtonEquip", items: 0, slots: 1),
        Page("some", "Tabs/ButtonEquip", items: 7, slots: 2),
        Page("top", "Tabs/ButtonEquip", items: int.MaxValue, slots: 3),
    ];

    static Sample Page(string state, string tab, int items, int slots) => new($"{nameof(UIPlayerEquipWeapon)}.{state}", game =>
    {
        Own(items, slots);
        UIManager.OpenUIAsync<UIPlayerEquipWeapon>();
        game.WaitFor<UIPlayerEquipWeapon>();
        game.Step().Tap(tab);
    });

    /// <summary>The first items of the table, packed as far as the slots go.</summary>
    internal static void Own(int items, int slots) => MockDb.ChangePlayer(player =>
    {
        List<int> all = [];
        BackpackItemConfUtil.SinkAllLevel1BackpackItems(all);
        foreach (var itemId in all.Take(items)) player.OnUnlockGuideItem(itemId);
        (player.AbleToUseInitItems, player.totalExtraUnlockEquipBackpackItems) = ([.. all.Take(Math.Min(items, slots))], slots - 1);
    });
}
