namespace zolm.confapi;

/// <summary>A task whose progress the server reports.</summary>
public sealed class TasksConf : KeyAbleConf<string>
{
    public string Id = "";

    // Part of the file's form, but without effect on the game.
    public string Description = "";
    public int TaskConditionType;
    public int Condition;
    public string[] Rewards = [];
    public int BgGold;

    public override string GetConfKey() => Id;
}

public sealed class TasksConfTable : ConfTable<TasksConfTable, string, TasksConf>;
