namespace zolm.confapi;

/// <summary>How a package picks from its contents; both random kinds give one entry.</summary>
public enum ItemDropType
{
    Fix = 1,
    RandomOne = 2,
    RandomEach = 3,
}

/// <summary>The button that an item offers.</summary>
public enum ItemOperateType
{
    None = -1,
    Use = 0,
    Sell = 1,
}

/// <summary>Whether an item record changed or went.</summary>
public enum ItemChangeEventType
{
    Update = 0,
    Delete = 1,
}
