namespace Pip.Tests;

/// <summary>Counts what a game holds, to tell whether it piles up.</summary>
static class Census
{
    /// <summary>The paths of all scene objects, hidden ones too.</summary>
    public static List<string> Objects(HeadlessGame game) =>
    [
        .. game.World.Roots.SelectMany(root => root.GetComponentsInChildren<Transform>(includeInactive: true))
            .Select(member => member.SceneObject.Path).Order(StringComparer.Ordinal),
    ];

    public static long HeapBytes(HeadlessGame game)
    {
        game.Log.Forget();
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
