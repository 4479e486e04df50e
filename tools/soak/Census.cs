namespace Pip.Tools;

/// <summary>Counts what a game holds, to tell whether it piles up.</summary>
public static class Census
{
    static readonly string[] Pools = ["WorldSceneObjectPool", "BattleScene/Hud/MonsterBars/", "BattleScene/Hud/HitNumbers/"];

    /// <summary>The paths of all scene objects, hidden ones too.</summary>
    public static List<string> Objects(HeadlessGame game) =>
    [
        .. game.World.Roots.SelectMany(root => root.GetComponentsInChildren<Transform>(includeInactive: true))
            .Select(member => member.SceneObject.Path).Order(StringComparer.Ordinal),
    ];

    /// <summary>Without what is parked for the next battle: pools grow to the largest battle that they have seen.</summary>
    public static List<string> ObjectsInUse(HeadlessGame game) => Objects(game).FindAll(path => !Pools.Any(path.StartsWith));

    public static long HeapBytes(HeadlessGame game)
    {
        game.Log.Forget();
        // Parked effects are no leak.
        var pool = WorldSceneObjectPool.Instance.pool;
        foreach (var parked in pool.objectPoolRootNode.GetComponentsInChildren<SceneObjectPoolItemTag>(includeInactive: true))
            pool.TakeParked(parked.poolItem!.template)?.Destroy();
        game.Step();
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
