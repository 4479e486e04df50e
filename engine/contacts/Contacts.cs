namespace Pip.Engine;

/// <summary>Finds which objects' colliders overlap, and tells them: first what has ended, then what stays, then what begins.</summary>
public sealed class Contacts
{
    readonly List<TriggerCollider> colliders = [];
    readonly List<Pair> standing = [];
    readonly List<Pair> found = [];
    readonly HashSet<Pair> overlapping = [];
    readonly HashSet<Pair> begun = [];
    bool hasChanged;
    bool isStepping;

    enum Phase
    {
        Begin,
        Stay,
        End,
    }

    /// <summary>Runs a step now, for code that must know what touches without waiting. Inside a handler it does nothing.</summary>
    public static void Step()
    {
        var contacts = World.Current.Contacts;
        if (contacts.isStepping) return;
        contacts.isStepping = true;
        contacts.FindAndTell();
        contacts.isStepping = false;
    }

    internal void Add(TriggerCollider collider)
    {
        colliders.Add(collider);
        hasChanged = true;
    }

    internal void Remove(TriggerCollider collider) => hasChanged |= colliders.Remove(collider);

    void FindAndTell()
    {
        foreach (var collider in colliders) hasChanged |= collider.Place();
        found.Clear();
        if (hasChanged)
        {
            hasChanged = false;
            FindOverlaps();
            EndParted();
        }
        foreach (var pair in standing) Tell(pair, Phase.Stay);
        foreach (var pair in found)
        {
            if (!pair.AreActive || !begun.Add(pair)) continue;
            standing.Add(pair);
            Tell(pair, Phase.Begin);
        }
    }

    void FindOverlaps()
    {
        overlapping.Clear();
        for (var i = 0; i < colliders.Count; i++)
        {
            for (var k = i + 1; k < colliders.Count; k++)
            {
                var (one, other) = (colliders[i], colliders[k]);
                if (!one.Overlaps(other) || ReferenceEquals(one.SceneObject, other.SceneObject)) continue;
                var pair = Pair.Of(one.SceneObject, other.SceneObject);
                if (overlapping.Add(pair)) found.Add(pair);
            }
        }
    }

    void EndParted()
    {
        var kept = 0;
        for (var i = 0; i < standing.Count; i++)
        {
            var pair = standing[i];
            if (overlapping.Contains(pair)) standing[kept++] = pair;
            else if (begun.Remove(pair)) Tell(pair, Phase.End);
        }
        standing.RemoveRange(kept, standing.Count - kept);
    }

    static void Tell(Pair pair, Phase phase)
    {
        // A handler may have hidden one of the two earlier in this step.
        if (phase == Phase.Stay && !pair.AreActive) return;
        Tell(pair.Older, pair.Younger, phase);
        Tell(pair.Younger, pair.Older, phase);
    }

    static void Tell(SceneObject target, SceneObject other, Phase phase)
    {
        for (var i = 0; i < target.ComponentList.Count; i++)
        {
            var component = target.ComponentList[i];
            if (component is not IContactHandler handler || component.IsDestroyed || (phase != Phase.End && !component.IsRunning)) continue;
            try
            {
                if (phase == Phase.Begin) handler.OnContactBegin(other);
                else if (phase == Phase.Stay) handler.OnContactStay(other);
                else handler.OnContactEnd(other);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, $"A contact of {component.GetType().Name} on {target.Path}");
            }
        }
    }

    readonly record struct Pair(SceneObject Older, SceneObject Younger)
    {
        public bool AreActive => Older.ActiveInHierarchy && Younger.ActiveInHierarchy;

        public static Pair Of(SceneObject one, SceneObject other) => one.InstanceId < other.InstanceId ? new(one, other) : new(other, one);
    }
}
