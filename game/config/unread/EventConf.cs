/*
 * Describes an event row identified by its text Code, with what it consumes and rewards kept as
 * arrays of strings that are not parsed here.
 */
namespace zolm.confapi;

/// <summary>An event on a map.</summary>
public sealed class EventConf : KeyAbleConf<string>
{
    public string Code = "";
    public string Name = "";
    public string Description = "";
    public int EventType;
    public string FightBg = "";
    public string Monster = "";
    public string[] Consume = [];
    public string[] Rewards = [];

    public override string GetConfKey() => Code;
}

public sealed class EventConfTable : ConfTable<EventConfTable, string, EventConf>;
