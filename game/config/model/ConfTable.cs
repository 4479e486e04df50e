namespace zolm.confapi;

/// <summary>A configuration table of any kind, as loading and checking see it.</summary>
public abstract partial class ConfTable
{
    public const string AssetFolder = "config/confapigen/";

    public abstract Type RowType { get; }

    /// <summary>The rows in file order.</summary>
    public abstract IReadOnlyList<KeyAbleConf> Rows { get; }

    /// <summary>The path of the asset that a table class is read from.</summary>
    public static string AssetPath(Type tableType) => $"{AssetFolder}{tableType.Name}.json";

    /// <summary>Indexes the rows by their keys.</summary>
    /// <exception cref="ConfTableException">Two rows have the same key.</exception>
    public abstract void BuildDictionary();

    public override string ToString() => $"{{\"List\":[{string.Join(',', Rows)}]}}";

    /// <summary>Makes this the one that its class answers, or leaves the class without one.</summary>
    internal abstract void Publish(bool isLoaded);

    internal abstract void SetRows(List<KeyAbleConf> rows);
}

/// <summary>The rows of one kind, in file order and by key.</summary>
public abstract class ConfTable<TTable, TKey, TRow> : ConfTable
    where TTable : ConfTable<TTable, TKey, TRow>, new()
    where TKey : notnull
    where TRow : KeyAbleConf<TKey>
{
    static readonly PerWorld<TTable?> Loaded = new();

    readonly Dictionary<TKey, TRow> rowsByKey = [];
    List<TRow> rows = [];

    /// <summary>The loaded table. It is null until start-up has loaded it; code that runs so early asks <see cref="IsLoaded"/>.</summary>
    public static TTable Instance => Loaded.Value!;

    public static bool IsLoaded => Instance is not null;

    /// <summary>The rows in file order.</summary>
    public IReadOnlyList<TRow> List => rows;

    public IReadOnlyDictionary<TKey, TRow> Dict => rowsByKey;

    public sealed override Type RowType => typeof(TRow);

    public sealed override IReadOnlyList<KeyAbleConf> Rows => List;

    /// <summary>The row with this key, or null.</summary>
    public TRow? GetRecord(TKey key) => rowsByKey.TryGetValue(key, out var row) ? row : null;

    public sealed override void BuildDictionary()
    {
        rowsByKey.Clear();
        rowsByKey.EnsureCapacity(rows.Count);
        foreach (var row in rows)
            if (!rowsByKey.TryAdd(row.GetConfKey(), row)) throw new ConfTableException(GetType(), $"Add duplicated conf data: {row}");
    }

    internal sealed override void Publish(bool isLoaded) => Loaded.Value = isLoaded ? (TTable)this : null;

    internal sealed override void SetRows(List<KeyAbleConf> read) => rows = read.ConvertAll(row => (TRow)row);
}
