using System.Diagnostics.CodeAnalysis;

namespace Zolm.GameProperty;

/// <summary>One setting of the release channel; its reader picks the value of the type it expects.</summary>
public sealed record PropertyObject(string Name, string StringValue = "", int IntValue = 0, float FloatValue = 0);

/// <summary>The settings of this build's release channel, by the names in <see cref="GameChannelPropertyConf"/>.</summary>
public static partial class AppProperty
{
    static readonly PerWorld<Dictionary<string, PropertyObject>> Properties = new(() => []);
    static readonly PerWorld<bool> ready = new();

    public static bool Ready { get => ready.Value; private set => ready.Value = value; }

    /// <summary>Replaces all properties and counts them as loaded.</summary>
    public static void AddProperties(IReadOnlyDictionary<string, PropertyObject>? loaded)
    {
        Properties.Value = loaded is null ? [] : new(loaded);
        Ready = true;
    }

    public static PropertyObject? GetPropertyObject(string name) => Properties.Value.GetValueOrDefault(name);

    /// <summary>The property's text, even an empty one; the fallback only serves when there is no such property.</summary>
    [return: NotNullIfNotNull(nameof(fallback))]
    public static string? GetString(string name, string? fallback = null) => GetPropertyObject(name)?.StringValue ?? fallback;

    public static int GetInt(string name, int fallback = 0) => GetPropertyObject(name)?.IntValue ?? fallback;
}
