namespace Velk.Util;

public static partial class Number2StringCacher
{
    static readonly PerWorld<Dictionary<string, Dictionary<float, string>>> FloatTextsByFormat = new(() => []);

    public static string Float2String(float v, string format = "{0}") => TextOf(v, format, GetFloat2StrDictContainer(format));

    public static Dictionary<float, string> GetFloat2StrDictContainer(string format) =>
        FloatTextsByFormat.Value.GetValueOrDefault(format) ?? (FloatTextsByFormat.Value[format] = []);
}
