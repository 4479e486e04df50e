namespace Velk.Util;

/// <summary>Draws a mesh in one colour, without light or depth; a picture is laid over it as its camera sees it.</summary>
public sealed class MeshRenderer : Visual
{
    public Mesh? Mesh;
    public Sprite? Texture;

    /// <summary>Meshes of one material can be merged.</summary>
    public string MaterialName = "";

    Vector2[] seen = [];

    public MeshRenderer() => IsDrawnInView = true;

    /// <summary>Takes over all that decides the look of another's surface.</summary>
    public void TakeMaterialOf(MeshRenderer other) =>
        (MaterialName, Texture, Color, Material) = (other.MaterialName, other.Texture, other.Color, other.Material);

    protected override void Draw(IPainter painter)
    {
        if (Mesh is not { Vertices: [_, ..] vertices, Triangles: var triangles }) return;
        if (seen.Length != vertices.Length) seen = new Vector2[vertices.Length];
        var view = Camera.Seeing(SceneObject)!.Transform;
        for (var i = 0; i < seen.Length; i++) seen[i] = view.InverseTransformPoint(Transform.TransformPoint(vertices[i])).AsVector2();

        var min = seen.Aggregate(Vector2.Min);
        var pixelsPerUnit = (Texture?.Size ?? default) / Vector2.Max(seen.Aggregate(Vector2.Max) - min, new Vector2(1e-6f));
        for (var i = 0; i + 2 < triangles.Length; i += 3)
            painter.DrawQuads(Texture, [Corner(i), Corner(i + 1), Corner(i + 2), Corner(i)], Material);

        Vertex Corner(int index) => new(seen[triangles[index]], (seen[triangles[index]] - min) * pixelsPerUnit, Color);
    }
}
