namespace Zolm.GameProperty;

public static partial class AppProperty
{
    /// <summary>Lets the provider load the properties again; until then the present ones serve.</summary>
    public static void ResetAsNotLoaded() => Ready = false;

    public static float GetFloat(string name, float fallback = 0) => GetPropertyObject(name)?.FloatValue ?? fallback;
}
