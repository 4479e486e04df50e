namespace Velk.Asset;

public static partial class GProfiler
{
    public static void BeginWatch(Enum emKey) => BeginWatch(emKey.ToString());

    public static void EndWatch(Enum emKey) => EndWatch(emKey.ToString());
}
