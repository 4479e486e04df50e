namespace Pip.Engine;

/// <summary>The player's stored texts and numbers. What changed is saved from the end of the frame on.</summary>
public static class Preferences
{
    public const string FileName = "preferences.json";

    /// <summary>A key that ends so holds a second copy of the value under the key before it.</summary>
    public const string CopySuffix = ".good";

    /// <summary>Done once all that has changed by this frame's end is on the disk, or has failed to get there.</summary>
    public static IWaitable SaveOfThisFrame => Store.SaveOfThisFrame;

    static StoredValues Store => World.Current.StoredPreferences;

    public static bool Has(string key) => Store[key] != null;

    public static int GetInt(string key, int fallback = 0) => Store[key] as int? ?? fallback;

    public static string GetString(string key, string fallback = "") => Store[key] as string ?? fallback;

    public static void SetInt(string key, int value) => Store[key] = value;

    public static void SetString(string key, string value) => Store[key] = value;

    public static void Delete(string key) => Store[key] = null;

    /// <summary>Saves even if nothing has changed, which shows whether it can be done.</summary>
    public static void Save() => Store.SaveAgain();
}

/// <summary>Tokens and keys, in a file of their own that only the user can read.</summary>
public static class SecretStore
{
    public const string FileName = "secrets.json";

    public static string? Get(string key) => World.Current.StoredSecrets[key] as string;

    public static void Set(string key, string? value) => World.Current.StoredSecrets[key] = value;

    public static void Delete(string key) => Set(key, null);
}
