namespace zolm.confapi;

/// <summary>An effect of a backpack item, as far as stars and card chains ask about it.</summary>
public sealed class BackpackSkillEffectConf : KeyAbleConf<string>
{
    public string Code = "";
    public BackpackTriggerType TriggerType;

    /// <summary>A <see cref="BackpackTriggerConditionType"/> code, or empty; so is <see cref="TriggerCondType2"/>.</summary>
    public string TriggerCondType1 = "";

    public string TriggerCondVal1 = "";
    public string TriggerCondType2 = "";
    public string TriggerCondVal2 = "";

    /// <summary>Only tested for being above 0.</summary>
    public float Odds;

    // Part of the file's form, but without effect on the game.
    public int LimitTriggerNum;
    public string TriggerVal = "";
    public string StarItemTypes = "";
    public string StarRectItemTypes = "";
    public int BuffUnStackable;
    public int RandomOneAction;
    public string Target1 = "";
    public string ActionType1 = "";
    public string ActionVal1 = "";
    public int ActionTemp1;
    public string ActionPerCondType = "";
    public string ActionPerCondVal = "";
    public string ActionPostBuff1 = "";
    public string Target2 = "";
    public string ActionType2 = "";
    public string ActionVal2 = "";
    public int ActionTemp2;
    public string ActionPostBuff2 = "";
    public string Target3 = "";
    public string ActionType3 = "";
    public string ActionVal3 = "";
    public int ActionTemp3;
    public string ActionPostBuff3 = "";
    public string Target4 = "";
    public string ActionType4 = "";
    public string ActionVal4 = "";
    public int ActionTemp4;
    public string ActionPostBuff4 = "";

    public override string GetConfKey() => Code;
}

public sealed class BackpackSkillEffectConfTable : ConfTable<BackpackSkillEffectConfTable, string, BackpackSkillEffectConf>;
