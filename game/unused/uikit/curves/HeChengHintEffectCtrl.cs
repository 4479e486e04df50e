/*
 * Turns anew in each update, so it follows a moving target; without one, the rotation stays as it
 * is.
 */
namespace ScriptsGame.Util;

/// <summary>Keeps its object turned towards another.</summary>
public sealed class HeChengHintEffectCtrl : Component
{
    public SceneObject? lookAtSceneObject;

    protected override void OnUpdate()
    {
        if (lookAtSceneObject != null) Transform.LookAt(lookAtSceneObject.Transform.Position);
    }
}
