namespace Zolm.Logic.Ui;

/// <summary>A server's fight, read from the player's side: who is who, and what its ids name. Any part may be missing.</summary>
public sealed class FightRecord
{
    const int UsualFrameMilliseconds = 50;

    readonly Dictionary<int, ProtoBackpackFightSceneObjectInfo> objects = [];

    public FightRecord(ProtoBackpackBattleResultNotifyRes push)
    {
        Push = push;
        Result = push.Result ?? new();
        foreach (var sceneObject in Result.FightSceneObject) Keep(sceneObject);
        var legions = Result.FightSceneObject.Where(each => each.ObjectType == (int)BackpackFightSyncObjectType.Legion).ToList();
        Own = legions.FindLast(legion => legion.PlayerId == MyPlayerId) ?? legions.FirstOrDefault();
        Other = legions.Find(legion => legion.LegionId != Own!.LegionId);
    }

    public ProtoBackpackBattleResultNotifyRes Push { get; }

    public ProtoBackpackFightResultData Result { get; }

    /// <summary>The player's legion as the fight began; the first one, in a fight between two others.</summary>
    public ProtoBackpackFightSceneObjectInfo? Own { get; }

    public ProtoBackpackFightSceneObjectInfo? Other { get; }

    public ProtoBackpackFightPlayerInfo A => Result.FightPlayerInfoA ?? new();

    public ProtoBackpackFightPlayerInfo B => Result.FightPlayerInfoB ?? new();

    public int FrameMilliseconds => Result.FrameUpdateInterval > 0 ? Result.FrameUpdateInterval : UsualFrameMilliseconds;

    public bool IsWon => Result.WinnerPlayerId == MyPlayerId;

    static string MyPlayerId => $"{Role.Role.MyRole.id}";

    /// <summary>A number that was sent as text. An empty text is 0; one that is no finite number throws.</summary>
    public static float Number(string text) =>
        StringUtils.ToSingle(text) is var number && float.IsFinite(number) ? number : throw new FormatException($"{text} is no number.");

    public static bool IsItem(ProtoBackpackFightSceneObjectInfo sceneObject) =>
        sceneObject.ObjectType == (int)BackpackFightSyncObjectType.Item;

    public IEnumerable<ProtoBackpackFightSceneObjectInfo> Items() => objects.Values.Where(IsItem);

    public float SecondsAt(int frameLogicId) => (long)frameLogicId * FrameMilliseconds / 1000f;

    public bool IsOwn(int legionId) => legionId == Own?.LegionId;

    public ProtoBackpackFightPlayerInfo PlayerOf(ProtoBackpackFightSceneObjectInfo legion) => legion.PlayerId == A.PlayerId ? A : B;

    public ProtoBackpackFightSceneObjectInfo? Find(int objectId) => objects.GetValueOrDefault(objectId);

    /// <summary>An unknown id throws.</summary>
    public ProtoBackpackFightSceneObjectInfo Get(int objectId) =>
        Find(objectId) ?? throw new KeyNotFoundException($"The fight has no object {objectId}.");

    /// <summary>An id that is no item's throws.</summary>
    public ProtoBackpackFightSceneObjectInfo Item(int objectId) =>
        Get(objectId) is var item && IsItem(item) ? item : throw new KeyNotFoundException($"The fight's object {objectId} is no item.");

    public void Keep(ProtoBackpackFightSceneObjectInfo sceneObject) => objects[sceneObject.ObjectId] = sceneObject;
}
