/*
 * Describes a buff row whose target, value, begin and end are all given as text, with the table
 * type that finds its key type in the row's Code.
 */
namespace zolm.confapi;

/// <summary>A buff in fights that a server computes.</summary>
public sealed class BackpackSkillBuffConf : KeyAbleConf<string>
{
    public string Code = "";
    public string Name = "";
    public float DurationTime;
    public string BuffTarget = "";
    public string BuffVal = "";
    public string BuffBeginActionType = "";
    public string BuffEndActionType = "";
    public int EnterBattleRage;

    public override string GetConfKey() => Code;
}

public sealed class BackpackSkillBuffConfTable : ConfTable<BackpackSkillBuffConfTable, string, BackpackSkillBuffConf>;
