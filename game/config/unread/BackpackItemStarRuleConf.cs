/*
 * Describes a row that is identified by its text Id and carries an array of position strings, with
 * the table type for such rows.
 */
namespace zolm.confapi;

/// <summary>A named pattern of stars.</summary>
public sealed class BackpackItemStarRuleConf : KeyAbleConf<string>
{
    public string Id = "";
    public string Comments = "";
    public string[] XYPositions = [];

    public override string GetConfKey() => Id;
}

public sealed class BackpackItemStarRuleConfTable : ConfTable<BackpackItemStarRuleConfTable, string, BackpackItemStarRuleConf>;
