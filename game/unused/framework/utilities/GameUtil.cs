using System.Text;

namespace Velk.Util;

public static partial class GameUtil
{
    public const string EmptyString = "";

    /// <summary>No difference to the server's clock is measured.</summary>
    public const long timeDeltaClientToServer = 0;

    public static readonly DateTime utcBeginTime = DateTime.UnixEpoch;

    static readonly PerWorld<int> randomSeed = new();

    public static int RandomSeed { get => randomSeed.Value; private set => randomSeed.Value = value; }

    /// <summary>Reads six or eight hexadecimal digits, with or without "#" or "0x".</summary>
    public static Color HexToColor(string hex)
    {
        var digits = hex.Replace("0x", "").Replace("#", "");
        return Color.Parse("#" + (digits.Length == 8 ? digits : digits[..6]));
    }

    /// <summary>Null when there are no items.</summary>
    public static List<T>? ToList<T>(T[]? sa) => sa is null or [] ? null : [.. sa];

    public static string GetTransformFullPath(Transform? trans) => trans == null ? "" : trans.SceneObject.Path;

    public static long GetClientUtcTimeInMillis() => DateUtil.CurrentTimeMillisOfUTC();

    public static long GetServerUtcTimeInMillis() => timeDeltaClientToServer + GetClientUtcTimeInMillis();

    /// <summary>Swaps every item with a random one, in place. <see cref="RandomList"/> is the fairer shuffle.</summary>
    public static List<T>? RandomListString<T>(List<T>? list)
    {
        if (list is not { Count: > 1 }) return list;
        for (var i = 0; i < list.Count; i++) Swap(list, i, Chance.Range(0, list.Count));
        return list;
    }

    /// <summary>The first call picks a seed from the clock; each later one seeds the shared generator with the next number.</summary>
    public static void UpdateRandomSeed()
    {
        if (RandomSeed == 0) RandomSeed = Time.Now.Millisecond;
        else Chance.Seed(++RandomSeed);
    }

    /// <summary>A point of a ring around the centre, in x and y.</summary>
    public static Vector3 RandomVec3(Vector3 center, float minRange, float maxRange)
    {
        var radius = Chance.Range(minRange, maxRange);
        var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        return center + new Vector3(sin, cos, 0) * radius;
    }

    /// <summary>A point of a square around the centre, in x and y.</summary>
    public static Vector3 RandomVec3(Vector3 center, float range) =>
        center + new Vector3(Chance.Range(-range, range), Chance.Range(-range, range), 0);

    /// <summary>A number of the range, with a random sign.</summary>
    public static float DirRange(float minRange, float maxRange)
    {
        UpdateRandomSeed();
        var size = Chance.Range(minRange, maxRange);
        UpdateRandomSeed();
        return Chance.Range(-1f, 1f) < 0 ? -size : size;
    }

    /// <summary>The turn about z that points from one place to the other, from −90 to 270 degrees.</summary>
    public static Vector3 GetEulerAngle(Vector3 p1, Vector3 p2)
    {
        var way = p2 - p1;
        return new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan(way.Y / way.X)) + (way.X < 0 ? 180 : 0));
    }

    public static List<string> convertToLineStringList(byte[]? fileContent) =>
        convertToLineStringList(Encoding.UTF8.GetString(fileContent ?? []));

    /// <summary>Whether two files of "frame=checksum" lines agree. Each difference is logged and added to the hint in red.</summary>
    public static bool CompareCRC(string comparingId, string file1, string file2, StringBuilder hintInfo)
    {
        var first = ParseFileToKeyValueDict(File.ReadAllText(file1), "=") ?? [];
        var second = ParseFileToKeyValueDict(File.ReadAllText(file2), "=") ?? [];
        var agree = true;
        foreach (var frame in first.Keys.Union(second.Keys))
        {
            var (one, other) = (first.GetValueOrDefault(frame, ""), second.GetValueOrDefault(frame, ""));
            if (one == other) continue;
            agree = false;
            var difference = $"not equal frame id: {frame} => {one}/{other}";
            EngineLog.Error($"Verify {comparingId}{difference}");
            if (hintInfo.Length > 0) hintInfo.Append('\n');
            hintInfo.Append($"<color='#ff0000'>Verify {comparingId} {difference}</color>");
        }
        return agree;
    }
}
