/*
 * Steps the alpha of the mesh's colour down on a timer, and in OnStart gives the object a
 * MeshCollider. Without a mesh, no collider is added.
 */
namespace Velk.Util;

/// <summary>Lets its object's mesh fade in ten steps, again and again, and gives it a box for rays.</summary>
public sealed class EntityBlink : Component
{
    const float StepSeconds = .2f;
    const float Step = .1f;

    public float AlphaValue = 1;
    public bool enableFlag = true;

    MeshRenderer? renderer;
    float sinceStep;

    protected override void OnStart()
    {
        renderer = GetComponent<MeshRenderer>();
        if (renderer?.Mesh is not { } mesh) return;
        var (min, max) = mesh.Moved(Transform.TransformPoint).Bounds;
        EngineLog.Info($"{Transform.Position} center: {(min + max) / 2} => {max - min}");
        // The box is built from the untransformed bounds, because MeshCollider transforms its
        // vertices itself; a mesh already set there is kept.
        SceneObject.GetOrAddComponent<MeshCollider>().Mesh ??= Mesh.Box(mesh.Bounds.Min, mesh.Bounds.Max);
        EngineLog.Info($"{Transform.Position} bc center: {(min + max) / 2} => {max - min}");
    }

    protected override void OnUpdate()
    {
        if (!enableFlag) return;
        // Runs 1, .9 and so on to .1, then 1 again; the small threshold catches rounding that
        // leaves a trace above 0.
        if ((sinceStep += Time.DeltaTime) > StepSeconds) (sinceStep, AlphaValue) = (0, AlphaValue - Step > 1e-3f ? AlphaValue - Step : 1);
        renderer?.Color = new Color(.2f, .5f, .7f, AlphaValue);
    }
}
