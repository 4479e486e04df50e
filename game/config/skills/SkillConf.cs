namespace zolm.confapi;

/// <summary>Something that the player picks or a unit casts: a food, a supply, a spell.</summary>
public sealed class SkillConf : KeyAbleConf<int>
{
    public int Code;

    /// <summary>Shown where there is no text for it, like <see cref="Description"/>.</summary>
    public string Name = "";

    public string Description = "";

    /// <summary>Picture below "skillicon/"; the names "hp" and "MaxHP" make the chosen skill fly to the health bar.</summary>
    public string Icon = "";

    /// <summary>1: the icon brings its own background.</summary>
    public int IconWithBg;

    /// <summary>0 acts when chosen; 1 is kept for the battle, as a button or released by itself.</summary>
    public int ExecutableTimeFrameAfterSelect;

    public BattleSkillCategory SkillCategory;

    /// <summary>1: a dragged skill acts on the player wherever it is dropped.</summary>
    public int ManualToTarget;

    /// <summary>1 common, 2 legendary, 3 mythic.</summary>
    public int Quality;

    /// <summary>Weight in event and wheel draws.</summary>
    public int Weight;

    /// <summary>What a food costs, in notes.</summary>
    public int Price;

    public string DisplayAddVal = "";

    /// <summary>With 0 a button works once, and a skill released by itself comes every 4 seconds.</summary>
    public float CooldownTimeSecond;

    /// <summary>Codes of <see cref="SkillEffectConf"/> rows, run in order.</summary>
    public string[] Effects = [];

    /// <summary>For the chooser or caster.</summary>
    public AttrBonus<BattleAttr>[] AddPlayerAttrs = [];

    /// <summary>Notes to spend in this run.</summary>
    public int GetBattleZhiBi;

    /// <summary>Coins added to the run's reward.</summary>
    public int GetBattleCoin;

    /// <summary>Experience towards the run's next <see cref="LevelBattleConf"/>.</summary>
    public int GetBattleExp;

    /// <summary>Where the chosen icon flies: 1 the field, 2 the level bar, -1 nowhere, else the health bar or the portrait.</summary>
    public int FlyToPos;

    public override int GetConfKey() => Code;
}

public sealed class SkillConfTable : ConfTable<SkillConfTable, int, SkillConf>;
