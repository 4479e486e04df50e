namespace zolm.confapi;

/// <summary>What the keys of two fields have in common.</summary>
static class ConfKey
{
    public static int Hash<TFirst, TSecond>(TFirst first, TSecond second) =>
        unchecked(17 * 31 * 31 + 31 * (first?.GetHashCode() ?? 0) + (second?.GetHashCode() ?? 0));
}
