/*
 * Answers rays against the triangles of the enabled colliders, which enter and leave a list kept
 * per world. Raycast filters them by layer and takes the least distance; with no hit, Min gives
 * null and so does Raycast.
 */
namespace Velk.Util;

/// <summary>A mesh that rays can hit.</summary>
public sealed class MeshCollider : Component
{
    static readonly PerWorld<List<MeshCollider>> Running = new(() => []);

    public Mesh? Mesh;

    /// <summary>Where a ray first meets a collider on one of the layers, if it does.</summary>
    public static Vector3? Raycast(Vector3 origin, Vector3 direction, int layerMask) =>
        origin + direction * Running.Value.Where(collider => (layerMask >> collider.SceneObject.Layer & 1) != 0)
            .SelectMany(collider => collider.DistancesAlong(origin, direction)).Min();

    protected override void OnEnable() => Running.Value.Add(this);

    protected override void OnDisable() => Running.Value.Remove(this);

    IEnumerable<float?> DistancesAlong(Vector3 origin, Vector3 direction)
    {
        foreach (var triangle in Mesh?.Triangles.Chunk(3) ?? [])
        {
            var corners = Array.ConvertAll(triangle, vertex => Transform.TransformPoint(Mesh!.Vertices[vertex]));
            var (along, across, fromCorner) = (corners[1] - corners[0], corners[2] - corners[0], origin - corners[0]);
            var (side, up) = (Vector3.Cross(direction, across), Vector3.Cross(fromCorner, along));
            // X and Y weigh the two edges, Z is the distance in lengths of direction. For corners
            // (0,0,0), (1,0,0), (0,1,0) and a ray from (.25,.25,-2) along z, this is (.25, .25,
            // 2).
            var hit = new Vector3(Vector3.Dot(fromCorner, side), Vector3.Dot(direction, up), Vector3.Dot(across, up))
                / Vector3.Dot(along, side);
            // A parallel ray divides by 0, and the infinite or NaN weights fail here.
            if (hit is { X: >= 0, Y: >= 0, Z: >= 0 } && hit.X + hit.Y <= 1) yield return hit.Z;
        }
    }
}
