/*
 * Describes a row identified by stage and round together, the value type that joins the two into
 * one key, and the table type that ties row and key.
 */
namespace zolm.confapi;

/// <summary>An event fixed for one day of one stage.</summary>
public sealed class BackpackStageRoundCustomEventConf : KeyAbleConf<BackpackStageRoundCustomEventConfKey>
{
    public int StageCode;
    public int Round;
    public string FixedOneEvent = "";
    public int MonsterType;
    public int OnlyFixedEvent;
    public int AllowGenNormalNoLuckyEvent;

    /// <summary>
    /// Stage 2, round 3 gives the key (2, 3), which differs from (3, 2).
    /// </summary>
    public override BackpackStageRoundCustomEventConfKey GetConfKey() => new(StageCode, Round);
}

public readonly record struct BackpackStageRoundCustomEventConfKey(int StageCode, int Round)
{
    /// <summary>
    /// Must use no more than the two compared parts, so that equal keys hash alike.
    /// </summary>
    public override int GetHashCode() => ConfKey.Hash(StageCode, Round);

    public override string ToString() => ConfJson.Write(this);
}

public sealed partial class BackpackStageRoundCustomEventConfTable
    : ConfTable<BackpackStageRoundCustomEventConfTable, BackpackStageRoundCustomEventConfKey, BackpackStageRoundCustomEventConf>
{
}
