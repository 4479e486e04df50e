namespace Zolm.Logic.Ui.Battle;

/// <summary>Carries its object to a point, or after a moving target, in a fixed game time, and then calls back once.</summary>
public abstract partial class ShellOrbit : Component
{
    public Action<object>? sOnEnd { get; private set; }

    /// <summary>What the callback gets; without one, the path itself.</summary>
    public object? endArg { get; private set; }

    public abstract OrbitType orbitType { get; }
    public float duration { get; private set; } = 2;
    public Transform? targetTransform { get; private set; }
    public Vector3 targetPosition { get; private set; }
    public Vector3 targetOffset { get; private set; }
    public Vector3 begionPosition { get; private set; }
    public bool isTrackTarget { get; private set; }
    public float height { get; private set; } = 10;

    /// <summary>0 at the start, above 1 when the flight is over.</summary>
    public float progress { get; private set; }

    /// <summary>Carried for the callback, like <see cref="Caster"/>.</summary>
    public BUnitCtrl? Target { get; private set; }

    public BUnitCtrl? Caster { get; private set; }

    /// <summary>
    /// Puts a path on an object and deactivates that, which ends its tasks, until <see cref="SetPosition"/>.
    /// An object that has flown before keeps its path, and with it whatever isn't set anew.
    /// </summary>
    public static ShellOrbit Create(
        OrbitType orbitType, SceneObject sceneObject, float duration, Transform? targetTransform, Vector3 targetPosition,
        bool isTrackTarget)
    {
        sceneObject.SetActive(false);
        if (sceneObject.GetComponent<ShellOrbit>() is { } before && before.orbitType != orbitType) before.DestroyNow();
        ShellOrbit path = orbitType == OrbitType.Parabolic
            ? sceneObject.GetOrAddComponent<ShellOrbit_Parabolic>()
            : sceneObject.GetOrAddComponent<ShellOrbit_Line>();
        (path.duration, path.isTrackTarget) = (duration, isTrackTarget);
        (path.targetTransform, path.targetPosition) = (targetTransform, targetPosition);
        path.Enabled = true;
        return path;
    }

    /// <summary>Moves the object while it is inactive, so that its trail begins there, and activates it.</summary>
    public ShellOrbit SetPosition(Vector3 position)
    {
        SceneObject.SetActive(false);
        Transform.Position = position;
        SceneObject.SetActive(true);
        return this;
    }

    public ShellOrbit SetTarget(BUnitCtrl? unit)
    {
        Target = unit;
        return this;
    }

    public ShellOrbit SetCaster(BUnitCtrl? unit)
    {
        Caster = unit;
        return this;
    }

    public ShellOrbit SetHeight(float arcHeight)
    {
        height = arcHeight;
        return this;
    }

    public ShellOrbit SetOnEnd(Action<object>? callback)
    {
        sOnEnd = callback;
        return this;
    }

    /// <summary>Where the flight ends as things stand; after a target that is gone, where it was last.</summary>
    public Vector3 GetTargetPosition()
    {
        if (isTrackTarget && targetTransform != null) targetPosition = targetTransform.Position;
        return targetPosition + targetOffset;
    }

    /// <summary>Starts the flight from where the object is.</summary>
    public virtual void Begion() => (begionPosition, progress) = (Transform.Position, 0);

    public virtual void End()
    {
        // First, as the callback may start the next flight on this very path.
        Enabled = false;
        sOnEnd?.Invoke(endArg ?? this);
    }

    protected abstract Vector3 PointAt(Vector3 from, Vector3 to, float share);

    protected override void OnUpdate()
    {
        progress = duration > 0 ? progress + Time.DeltaTime / duration : float.PositiveInfinity;
        if (progress > 1) End();
        else Transform.Position = PointAt(begionPosition, GetTargetPosition(), progress);
    }
}

/// <summary>A straight flight.</summary>
public sealed class ShellOrbit_Line : ShellOrbit
{
    public override OrbitType orbitType => OrbitType.Line;

    protected override Vector3 PointAt(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, share);
}

/// <summary>A flight that arches up the screen: half way it is three quarters of its height above the straight line.</summary>
public sealed class ShellOrbit_Parabolic : ShellOrbit
{
    const float LiftedFromEnds = .2f;

    public override OrbitType orbitType => OrbitType.Parabolic;

    protected override Vector3 PointAt(Vector3 from, Vector3 to, float share) =>
        GameUtil.GetParabolicPoint(from, to, height, share, LiftedFromEnds, LiftedFromEnds);
}
