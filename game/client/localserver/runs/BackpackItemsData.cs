namespace Zolm.Logic.Ui.MockServer;

/// <summary>The stored items of a run, by their object ids.</summary>
public sealed class BackpackItemsData
{
    public Dictionary<int, BackpackItemInfo> items = [];
}

/// <summary>One stored item of a run.</summary>
public sealed class BackpackItemInfo
{
    public int objectId;
    public int itemId;
    public bool inBag;
    /// <summary>Its cell; negative when it is not on the grid.</summary>
    public int spaceIndex;
    public int rotation;
    /// <summary>The item that this one is set into, if any.</summary>
    public string? qianRuToObjectId;
    public int gotRound;
    public bool composeLocked;
    /// <summary>The socket that it sits in, counted from 1.</summary>
    public int qianRuToKongIndex;
    /// <summary>The cells that it covers; null for none.</summary>
    public List<int>? takeUpGeZis;
    public int triggerObjectId;
}
