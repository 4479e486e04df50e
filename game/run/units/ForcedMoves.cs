namespace Zolm.Logic.Ui.Battle;

/// <summary>How skills throw a unit about: blasted through the air, swirled round a vortex, pushed up its lane.</summary>
sealed class ForcedMoves(BUnitCtrl unit)
{
    const float ShortestDirection = 1e-5f;

    Vector3 vortexCentre;
    float vortexDegreesPerSecond;
    Tween? vortexMove;
    bool isSinking;

    public bool IsBlasted { get; private set; }

    public bool IsInVortex { get; private set; }

    public bool IsPushed { get; private set; }

    static float GroundY => BWarSceneCtrl.Instance.GetMapGroundParabolicBaseY();

    Transform Body => unit.Transform;

    /// <summary>Of length 1; no way has no direction.</summary>
    public static Vector3 DirectionOf(Vector3 way) => way.Length() > ShortestDirection ? Vector3.Normalize(way) : Vector3.Zero;

    /// <summary>Runs a frame, and answers whether the unit is in the grip of anything.</summary>
    public bool Step()
    {
        if (!IsInVortex) return IsBlasted || IsPushed;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(vortexDegreesPerSecond * Time.DeltaTime));
        Body.Position = OnField(vortexCentre + Vector3.Transform(Body.Position - vortexCentre, turn));
        return true;
    }

    public void Blast(Vector3 centre, float seconds, float height, float range, float rangeSpread)
    {
        if (IsBlasted) return;
        IsBlasted = true;
        var start = Body.Position;
        var distance = Vector3.Distance(centre, start) + Chance.Range(range, range + rangeSpread);
        var away = DirectionOf(start - centre) is var direction && direction == default ? Vector3.UnitX : direction;
        var landing = OnField((centre + away * distance) with { Y = GroundY });
        var tilt = away.X * -Chance.ForLooks.Range(60f, 85f);
        unit.Avatar.PlayIdle();
        new Tween(Body, seconds, () => share =>
        {
            var arc = 4 * share * (1 - share);
            Body.Position = Vector3.Lerp(start, landing, share) + Vector3.UnitY * height * arc;
            Body.LocalAngle = tilt * arc;
        }).Eased(Ease.Linear).Then(() =>
        {
            IsBlasted = false;
            unit.Avatar.PlayWalk();
        });
    }

    /// <summary>Pulls the unit onto a ring round the centre, however near or far it was, and then lifts it.</summary>
    public void Swirl(Vector3 centre, float seconds, float degreesPerSecond, float leastLift, float mostLift)
    {
        if (IsInVortex) return;
        (IsInVortex, vortexCentre, vortexDegreesPerSecond) = (true, centre, degreesPerSecond);
        (leastLift, mostLift) = leastLift <= 0 || mostLift <= 0 ? (1, 3) : (leastLift, Math.Max(leastLift, mostLift));
        var side = DirectionOf(Body.Position - centre);
        if (side == default) side.X = GameUtil.odds(.5f) ? 1 : -1;
        var onRing = OnField((centre + side * Chance.Range(3f, 4f)) with { Y = Body.Position.Y });
        unit.Avatar.PlayIdle();
        vortexMove = Body.TweenPosition(onRing, seconds * .1f).Then(() =>
            vortexMove = Body.TweenPositionY(Body.Position.Y + Chance.Range(leastLift, mostLift), seconds * .5f).Eased(Ease.Linear));
    }

    public void EndSwirl()
    {
        if (!IsInVortex || isSinking) return;
        isSinking = true;
        vortexMove?.Stop();
        unit.Avatar.PlayWalk();
        Body.TweenPositionY(GroundY, Chance.Range(.15f, .2f)).Then(() => IsInVortex = isSinking = false);
    }

    public void Push(float seconds, float range)
    {
        if (IsPushed || unit.IsPlayerRole()) return;
        IsPushed = true;
        var end = (Body.Position + unit.Backwards * range) with { Y = GroundY };
        Body.TweenPosition(end, seconds).Eased(Ease.OutExpo).Then(() => IsPushed = false);
    }

    static Vector3 OnField(Vector3 position) => BWarSceneCtrl.Instance.MonsterManagersCtrl.KeepOnField(position);
}
