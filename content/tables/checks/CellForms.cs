namespace Pip.Content;

/// <summary>The small languages that several tables write inside their texts.</summary>
static class CellForms
{
    public static void Attributes(this Cell cell) => cell.Parts("attribute:value", code => code.Code<BattleAttr>(), Number);

    /// <summary>A price is paid in something that players are given.</summary>
    public static Cell Currency(this Cell cell) => cell.Row<ItemConf>().Must(cell.Tables.Gives, "is given by nothing, so nobody could pay");

    /// <summary>Rewards name a category that can be granted, a thing of that category and a count or a range of counts.</summary>
    public static void Rewards(this Cell cell) => cell.Entries("category:id:count[:weight:level]", parts =>
    {
        var id = parts[1];
        _ = parts[0].Row<ItemCategoryConf>().Passed() switch
        {
            ItemCategoryConf.Item => id.Row<ItemConf>(),
            ItemCategoryConf.Hero or ItemCategoryConf.HeroFragment => id.Row<HeroConf>(),
            ItemCategoryConf.DropPackage => id.Row<DropConf>(),
            _ => id.Whole(),
        };
        parts[2].Entries("least[-most]", range => Array.ForEach(range, count => count.Whole().AtLeast(1)), '-');
        foreach (var extra in parts[3..]) extra.Whole();
    });

    /// <summary>What an item does at its throw or its hit.</summary>
    public static void BattleActions(this Cell cell) => cell.Entries("action:value[:value]", parts =>
    {
        var action = (BattleActionEffectType?)parts[0].Code<BattleActionEffectType>().Passed();
        if (action is BattleActionEffectType.AddPlayerLegionAttr or BattleActionEffectType.AddTargetAttr)
            parts[1].Code<BattleAttr>().Holds(parts.Length == 3, $"{action} takes an attribute and a value");
        if (action is BattleActionEffectType.AddTargetAttr)
            parts[1].Must(code => !Enum.Parse<BattleAttr>(code).HoldsStill(), "would hold for good whom the item hits");
        // A slowing turns to ice by any third part.
        foreach (var argument in parts[1..(action is BattleActionEffectType.SlowTargetByPercentage ? 2 : ^0)]) argument.Number();
    });

    /// <summary>Whoever has it neither walks nor strikes.</summary>
    public static bool HoldsStill(this BattleAttr state) => state is BattleAttr.BattleAttrStateStun or BattleAttr.BattleAttrStateFrozen;

    public static void Number(Cell cell) => cell.Number();

    public static void Whole(Cell cell) => cell.Whole();

    public static void FromOne(Cell cell) => cell.Whole().AtLeast(1);

    public static void BackpackItem(Cell cell) => cell.Row<BackpackItemConf>();

    /// <summary>The one whole number that has passed its rules, if it has.</summary>
    public static int? Passed(this Cell cell) => cell.Values is [var value] && int.TryParse(value, out var code) ? code : null;
}
