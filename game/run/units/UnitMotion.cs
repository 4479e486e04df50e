namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// All that moves a unit. One thing does at a time, and a new one takes the unit over from the one before:
/// if both went on, it would jump from one way to the other.
/// </summary>
sealed partial class UnitMotion(BUnitCtrl unit)
{
    const float ShortestDirection = 1e-5f;

    Mover mover;
    Tween? tween;
    Recoil recoil;
    Vector3 vortexCentre;
    float vortexDegreesPerSecond;

    enum Mover { Feet, March, Blow, Push, Blast, Vortex, VortexEnd }

    public bool IsBlasted => mover == Mover.Blast;

    public bool IsInVortex => mover is Mover.Vortex or Mover.VortexEnd;

    public bool IsPushed => mover == Mover.Push;

    static float GroundY => BWarSceneCtrl.Instance.GetMapGroundParabolicBaseY();

    /// <summary>A skill has hold of it. Until that lets go, it does nothing of its own accord.</summary>
    bool IsHeld => IsBlasted || IsInVortex || IsPushed;

    Transform Body => unit.Transform;

    /// <summary>Runs a frame, and answers whether the unit is in the hold of a skill.</summary>
    public bool Step()
    {
        if (!IsInVortex) return IsHeld;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(vortexDegreesPerSecond * Time.DeltaTime));
        Body.Position = OnField(vortexCentre + Vector3.Transform(Body.Position - vortexCentre, turn));
        return true;
    }

    /// <summary>A step on its own feet; none while it marches in.</summary>
    public void Walk(Vector3 way, float speed)
    {
        if (mover == Mover.Feet) Body.LocalPosition += DirectionOf(way) * speed * Time.DeltaTime;
    }

    /// <summary>A step back from the last blow, unless a tween takes it; false when it is over.</summary>
    public bool StepBack()
    {
        if (recoil is { IsRunning: true, IsTweened: false } && mover == Mover.Feet) Body.Position = Behind(recoil.Speed * Time.DeltaTime);
        return recoil.IsRunning;
    }

    /// <summary>Moves along the depth of the field, from one place of its own to another.</summary>
    public void MarchIn(float start, float end, float seconds)
    {
        SetDepth(start);
        unit.PlayMoveAnimation();
        Begin(Mover.March, Body.TweenValue(() => start, SetDepth, end, seconds)).Then(() =>
        {
            if (unit.avatarState == AvatarState.Idle) unit.PlayIdleAnimation();
        });

        void SetDepth(float z) => Body.LocalPosition = Body.LocalPosition with { Z = z };
    }

    /// <summary>A blow throws it back. What a skill holds isn't moved by that.</summary>
    public void FallBack(Recoil from)
    {
        recoil = from;
        if (IsHeld) return;
        Stop();
        if (!from.IsTweened) return;
        Begin(Mover.Blow, Body.TweenPosition(Behind(from.Speed * from.Seconds), from.Seconds)).Eased(Ease.OutQuint);
    }

    public void Push(float seconds, float range)
    {
        if (IsPushed || unit.IsPlayerRole()) return;
        var end = Behind(range) with { Y = GroundY };
        Begin(Mover.Push, Body.TweenPosition(end, seconds)).Eased(Ease.OutExpo);
    }

    public void Blast(Vector3 centre, float seconds, float height, float range, float rangeSpread)
    {
        if (IsBlasted) return;
        var start = Body.Position;
        var distance = Vector3.Distance(centre, start) + Chance.Range(range, range + rangeSpread);
        var away = DirectionOf(start - centre) is var direction && direction == default ? Vector3.UnitX : direction;
        var landing = OnField((centre + away * distance) with { Y = GroundY });
        var tilt = away.X * -Chance.ForLooks.Range(60f, 85f);
        unit.PlayIdleAnimation();
        Begin(Mover.Blast, new Tween(Body, seconds, () => share =>
        {
            var arc = 4 * share * (1 - share);
            Body.Position = Vector3.Lerp(start, landing, share) + Vector3.UnitY * height * arc;
            Body.LocalAngle = tilt * arc;
        })).Eased(Ease.Linear).Then(unit.PlayMoveAnimation);
    }

    /// <summary>Pulls the unit onto a ring round the centre, however near or far it was, and then lifts it.</summary>
    public void Swirl(Vector3 centre, float seconds, float degreesPerSecond, float leastLift, float mostLift)
    {
        if (IsInVortex) return;
        (vortexCentre, vortexDegreesPerSecond) = (centre, degreesPerSecond);
        (leastLift, mostLift) = leastLift <= 0 || mostLift <= 0 ? (1, 3) : (leastLift, Math.Max(leastLift, mostLift));
        var side = DirectionOf(Body.Position - centre);
        if (side == default) side.X = GameUtil.odds(.5f) ? 1 : -1;
        var onRing = OnField((centre + side * Chance.Range(3f, 4f)) with { Y = Body.Position.Y });
        unit.PlayIdleAnimation();
        Stop();
        mover = Mover.Vortex;
        tween = Body.TweenPosition(onRing, seconds * .1f).Then(() =>
            tween = Body.TweenPositionY(Body.Position.Y + Chance.Range(leastLift, mostLift), seconds * .5f).Eased(Ease.Linear));
    }

    public void EndSwirl()
    {
        if (mover != Mover.Vortex) return;
        unit.PlayMoveAnimation();
        Begin(Mover.VortexEnd, Body.TweenPositionY(GroundY, Chance.Range(.15f, .2f)));
    }

    /// <summary>Of length 1; no way has no direction.</summary>
    static Vector3 DirectionOf(Vector3 way) => way.Length() > ShortestDirection ? Vector3.Normalize(way) : Vector3.Zero;

    Vector3 OnField(Vector3 position) => WithinReach(BWarSceneCtrl.Instance.MonsterManagersCtrl.KeepOnField(position));

    Vector3 Behind(float distance)
    {
        var place = Body.Position + unit.Backwards * distance;
        return unit.Legion == UnitLegion.Enemy ? WithinReach(place) : place;
    }

    // What is thrown farther than the hero's weapons reach, and slowed as well, would keep the day from ending.
    Vector3 WithinReach(Vector3 place)
    {
        var hero = BWarSceneCtrl.Instance.BattlePlayerCtrl.UnitCtrl;
        var (reach, aside) = (hero.GetAtkRange(), place.X - hero.Transform.Position.X);
        var farthest = hero.Transform.Position.Z + MathF.Sqrt(MathF.Max(reach * reach - aside * aside, 0));
        return place with { Z = MathF.Min(place.Z, MathF.Max(farthest, Body.Position.Z)) };
    }

    // Until the tween ends, or something else takes the unit over.
    Tween Begin(Mover next, Tween way)
    {
        Stop();
        (mover, tween) = (next, way);
        return way.Then(() => mover = Mover.Feet);
    }

    void Stop()
    {
        tween?.Stop();
        (mover, Body.LocalAngle) = (Mover.Feet, 0);
    }
}
