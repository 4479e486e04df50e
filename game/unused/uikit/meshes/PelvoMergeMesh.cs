namespace Velk.Util;

/// <summary>Replaces the meshes below its object by one for each material, under a child "Combine".</summary>
public sealed class PelvoMergeMesh : Component
{
    /// <summary>Merged under this tag, a mesh takes rays but isn't drawn.</summary>
    const string UnseenTag = "skilldropablearea";

    protected override void OnWake()
    {
        var sources = GetComponentsInChildren<MeshRenderer>().FindAll(source => source.Mesh != null);
        var combined = new SceneObject("Combine", Transform).Transform;
        foreach (var alike in sources.GroupBy(source => source.MaterialName))
        {
            var merged = new SceneObject(alike.Key, combined) { Tag = SceneObject.Tag };
            var renderer = merged.AddComponent<MeshRenderer>();
            renderer.TakeMaterialOf(alike.First());
            renderer.Enabled = SceneObject.Tag != UnseenTag;
            renderer.Mesh = merged.AddComponent<MeshCollider>().Mesh = alike
                .Select(source => source.Mesh!.Moved(vertex => combined.InverseTransformPoint(source.Transform.TransformPoint(vertex))))
                .Aggregate((whole, part) => whole.Joined(part));
        }
        foreach (var source in sources)
        {
            // Its own object would take the merged meshes down with it.
            if (source.SceneObject == SceneObject) source.Destroy();
            else source.SceneObject.Destroy();
        }
    }
}
