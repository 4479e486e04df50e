namespace ScriptsGame.DataService;

/// <summary>One change of an item's count; the old count of a new item is 0.</summary>
public sealed record ItemTimesChangedEvent(long ItemUniqueId, int ItemType, int ItemId, long OldVal, long NewVal);
