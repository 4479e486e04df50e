namespace Zolm.Logic.Ui;

/// <summary>An item's way through the air, on which it touches nothing.</summary>
sealed class ItemFlight(BackPackItemGeZiCtrl item)
{
    Tween? tween;
    SceneObject? trail;
    Action? arrive;

    public bool IsOn => arrive != null;

    /// <summary>Flies to a point in the space of the root's parent.</summary>
    public void Start(Vector3 to, float toScale, float seconds, float delay, BackPackItemEffectsCtrl effects, Action arrived)
    {
        Stop();
        var (from, fromScale) = (item.Root.LocalPosition, item.Pulse.RestScale);
        arrive = () =>
        {
            Show(1);
            arrived();
        };
        item.RefreshCollider();
        trail = effects.SpawnFlyEffectInShop(item.Root.Position);
        trail.Transform.SetParent(item.Root, keepWorldPlacement: true);
        tween = new Tween(item, seconds, () => Show).Delayed(delay).Then(Finish);

        void Show(float share) =>
            (item.Root.LocalPosition, item.Pulse.RestScale) = (Vector3.Lerp(from, to, share), float.Lerp(fromScale, toScale, share));
    }

    /// <summary>Arrives now, if it is on its way.</summary>
    public void Finish()
    {
        var arrival = arrive;
        Stop();
        arrival?.Invoke();
    }

    /// <summary>Leaves the item where it is.</summary>
    public void Stop()
    {
        if (!IsOn) return;
        arrive = null;
        tween?.Stop();
        trail.OrNull()?.DestroyNow();
        item.RefreshCollider();
    }
}
