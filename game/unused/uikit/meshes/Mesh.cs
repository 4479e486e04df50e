using System.Globalization;

namespace Velk.Util;

/// <summary>Triangles in space: every three entries of <paramref name="Triangles"/> name the vertices of one.</summary>
public sealed record Mesh(Vector3[] Vertices, int[] Triangles)
{
    /// <summary>The corners of the upright box round it.</summary>
    public (Vector3 Min, Vector3 Max) Bounds => (Vertices.Aggregate(Vector3.Min), Vertices.Aggregate(Vector3.Max));

    /// <summary>Reads a flat, convex outline: "x y z; x y z; x y z".</summary>
    public static Mesh Parse(string text)
    {
        Vector3[] corners = [.. text.Split(';').Select(corner => new Vector3([.. corner.Trim().Split(' ').Select(Number)]))];
        return new Mesh(corners, [.. Enumerable.Range(1, corners.Length - 2).SelectMany(corner => (int[])[0, corner, corner + 1])]);

        static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
    }

    public static Mesh Box(Vector3 min, Vector3 max) => new(
        [.. Enumerable.Range(0, 8).Select(corner => min + (max - min) * new Vector3(corner & 1, corner >> 1 & 1, corner >> 2))],
        [0, 1, 3, 0, 3, 2, 4, 5, 7, 4, 7, 6, 0, 1, 5, 0, 5, 4, 2, 3, 7, 2, 7, 6, 0, 2, 6, 0, 6, 4, 1, 3, 7, 1, 7, 5]);

    public Mesh Moved(Func<Vector3, Vector3> move) => this with { Vertices = [.. Vertices.Select(move)] };

    public Mesh Joined(Mesh other) =>
        new([.. Vertices, .. other.Vertices], [.. Triangles, .. other.Triangles.Select(vertex => vertex + Vertices.Length)]);
}
