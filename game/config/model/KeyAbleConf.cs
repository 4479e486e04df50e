namespace zolm.confapi;

/// <summary>
/// A row of a configuration table. Its public fields are the columns, named as in the file, and nobody changes them after loading.
/// A text or list that the file leaves out is empty, never null.
/// </summary>
public abstract partial class KeyAbleConf
{
    /// <summary>The key, for a person to read.</summary>
    public abstract string KeyText { get; }

    public override string ToString() => ConfJson.Write(this);
}

/// <summary>A row that is found by a key of this type.</summary>
public abstract class KeyAbleConf<TKey> : KeyAbleConf where TKey : notnull
{
    public sealed override string KeyText => GetConfKey() switch
    {
        ValueType key and not int => $"({string.Join(", ", ValuesOf(key))})",
        var key => $"{key}",
    };

    public abstract TKey GetConfKey();

    static IEnumerable<object?> ValuesOf(object key) => key.GetType().GetProperties().Select(part => part.GetValue(key));
}
