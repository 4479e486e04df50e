namespace Velk.Util;

public abstract partial class ComponentBase
{
    bool hasSoughtAnimator;

    bool hasSoughtAudioSource;

    public Transform CachedTransform => Transform;

    public SceneObject CachedSceneObject => SceneObject;

    public FrameAnimation? CachedAnimator => SeekOnce(ref field, ref hasSoughtAnimator);

    public AudioSource? CachedAudioSource => SeekOnce(ref field, ref hasSoughtAudioSource);

    T? SeekOnce<T>(ref T? found, ref bool hasSought) where T : Component
    {
        if (!hasSought) (found, hasSought) = (GetComponent<T>(), true);
        return found.OrNull();
    }
}
