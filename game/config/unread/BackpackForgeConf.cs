namespace zolm.confapi;

/// <summary>An offer of the forge.</summary>
public sealed class BackpackForgeConf : KeyAbleConf<string>
{
    public string Id = "";
    public string Title = "";
    public string Desc = "";
    public string ForgeSkillIcon = "";
    public int ForgeAdv;
    public int ForgeCategory;
    public string ForgeCategoryExtraVal = "";
    public int[] ForgeBackpackItemTypes = [];
    public string[] ForgeRandomOneItem = [];
    public int[] ExcludeBackpackItems = [];

    public override string GetConfKey() => Id;
}

public sealed class BackpackForgeConfTable : ConfTable<BackpackForgeConfTable, string, BackpackForgeConf>;
