/*
 * Describes a skill row with number lists for heroes and effects and text lists for values, with
 * its table type.
 */
namespace zolm.confapi;

/// <summary>A skill in fights that a server computes.</summary>
public sealed class BackpackSkillConf : KeyAbleConf<int>
{
    public int Code;
    public string Name = "";
    public int[] Heroes = [];
    public int[] Effects = [];
    public string[] EffectDynamicVals = [];
    public string[] AttrAdd = [];
    public string DescriptionCN = "";
    public string Description = "";
    public int MaxReleaseCount;
    public int Sealable;
    public string Icon = "";

    /// <summary>
    /// Read from the field at each call: a row whose Code was not filled in gives 0.
    /// </summary>
    public override int GetConfKey() => Code;
}

public sealed class BackpackSkillConfTable : ConfTable<BackpackSkillConfTable, int, BackpackSkillConf>;
