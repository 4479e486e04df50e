namespace zolm.confapi;

/// <summary>An activity that the server can run.</summary>
public sealed class ActivityConf : KeyAbleConf<int>
{
    public int Code;
    public ActivityType ActivityTypeValue;

    // Part of the file's form, but without effect on the game.
    public int ShowOrder;
    public string Icon = "";
    public string UIPanelCompName = "";
    public string StartTime = "";
    public string EndTime = "";
    public string CronStartTime = "";
    public string CronEndTime = "";
    public int ResetPerDay;
    public string Name = "";
    public string Description = "";
    public string[] StepRewards = [];
    public string[] Parameters = [];

    public override int GetConfKey() => Code;
}

public sealed class ActivityConfTable : ConfTable<ActivityConfTable, int, ActivityConf>;
