/*
 * Outlines a mesh with one child LineRenderer for each chain of border edges. AddLine removes the
 * earlier lines, collects the edges used by a single triangle, and lets TakeChain take chains out
 * of that list until it is empty. Edges are matched by vertex index, so two vertices at the same
 * place don't join.
 */
namespace Velk.Util;

/// <summary>Draws lines along the border of its object's mesh.</summary>
public sealed class MeshVertexLineRenderer : Component
{
    const string LineName = "MeshVertexLine";
    const int LineOrder = 501;

    /// <summary>The picture that repeats along the lines.</summary>
    public Sprite? material;

    public void AddLine()
    {
        if (GetComponent<MeshRenderer>()?.Mesh is { } mesh) AddLine(mesh, Transform);
    }

    public void AddLine(Mesh mesh, Transform parent)
    {
        // Otherwise a second call would leave the former lines beside the new ones.
        DeleteLinesBelow(parent);
        var border = BorderOf(mesh);
        if (border is []) EngineLog.Info("Calculate wrong, there is not any valid line");
        // Ends because each TakeChain removes at least the first edge.
        for (var number = 0; border.Count > 0; number++)
        {
            var line = new SceneObject($"{LineName}_{number}", parent).AddComponent<LineRenderer>();
            line.Points = [.. TakeChain(border).Select(vertex => mesh.Vertices[vertex])];
            (line.InWorldSpace, line.Loop, line.Sprite, line.TileLength) = (false, true, material, 1);
            (line.SortingLayer, line.SortingOrder) = (SortingLayer.GamePlay, LineOrder);
        }
    }

    public void DeleteLine() => DeleteLinesBelow(Transform);

    protected override void OnStart() => AddLine();

    static void DeleteLinesBelow(Transform parent)
    {
        // Lines are known by name alone, so another child whose name contains LineName goes too.
        foreach (var child in parent.Children.Where(child => child.Name.Contains(LineName))) child.SceneObject.Destroy();
    }

    /// <summary>The edges that belong to one triangle only.</summary>
    static List<(int From, int To)> BorderOf(Mesh mesh) =>
    [
        .. mesh.Triangles.Chunk(3).SelectMany(corners => corners.Select((from, index) => (From: from, To: corners[(index + 1) % 3])))
            .GroupBy(edge => (Math.Min(edge.From, edge.To), Math.Max(edge.From, edge.To)))
            .Where(alike => alike.Count() == 1).Select(alike => alike.First()),
    ];

    /// <summary>
    /// Needs a border that isn't empty, and removes the edges it follows. For triangles 0 1 2 and 0
    /// 2 3, the shared edge 0-2 is no border, and the chain becomes 0, 1, 2, 3.
    /// </summary>
    static List<int> TakeChain(List<(int From, int To)> border)
    {
        List<int> chain = [border[0].From];
        while (border.FindIndex(edge => edge.From == chain[^1] || edge.To == chain[^1]) is >= 0 and var index)
        {
            // An edge may be met from either end, so the next vertex is the other one.
            var next = border[index].From == chain[^1] ? border[index].To : border[index].From;
            border.RemoveAt(index);
            // The first vertex isn't added again, since Loop closes the line.
            if (next == chain[0])
            {
                EngineLog.Info("Complete Closed curve");
                return chain;
            }
            chain.Add(next);
        }
        EngineLog.Info("Complete curve, but not closed");
        return chain;
    }
}
