namespace ScriptsGame.Util;

/// <summary>
/// A <see cref="ProtoBackpackItem"/> in a lineup's text. The fields and their order are that file's format; the save has a record of
/// its own, which is like this one but for a name, the order and what stands for none.
/// </summary>
public sealed class BackPackZhenRongItem
{
    public int objectId;
    public int itemId;
    public bool inBag;
    public int spaceIndex;
    public int rotation;
    public string? qianRuToObjectId;
    public int gotRound;
    public bool composeLocked;
    public int triggerByObjectId;
    public int qianRuToKongIndex;
    public List<int>? takeUpGeZis;

    public static BackPackZhenRongItem Of(ProtoBackpackItem record) => new()
    {
        objectId = record.ObjectId,
        itemId = record.ItemId,
        inBag = record.InBag,
        spaceIndex = record.SpaceIndex,
        rotation = record.Rotation,
        qianRuToObjectId = record.QianRuToObjectId,
        gotRound = record.GotRound,
        composeLocked = record.ComposeLocked,
        triggerByObjectId = record.TriggerByObjectId,
        qianRuToKongIndex = record.QianRuToKongIndex,
        takeUpGeZis = record.TakeUpGeZi.Count > 0 ? [.. record.TakeUpGeZi] : null,
    };

    public ProtoBackpackItem ToRecord() => new()
    {
        ObjectId = objectId,
        ItemId = itemId,
        InBag = inBag,
        SpaceIndex = spaceIndex,
        Rotation = rotation,
        QianRuToObjectId = qianRuToObjectId ?? "",
        GotRound = gotRound,
        ComposeLocked = composeLocked,
        TriggerByObjectId = triggerByObjectId,
        QianRuToKongIndex = qianRuToKongIndex,
        TakeUpGeZi = { takeUpGeZis ?? [] },
    };
}
