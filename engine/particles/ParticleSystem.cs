namespace Pip.Engine;

/// <summary>
/// Throws small pictures that move, turn, grow and fade on game time. It starts anew each time it is activated.
/// Lengths are in the units of its transform, angles in degrees counter-clockwise, times in seconds.
/// </summary>
public sealed class ParticleSystem : Visual
{
    public Sprite Sprite = null!;

    /// <summary>So many are born at once when a round begins.</summary>
    public int Burst;

    /// <summary>So many are born each second while a round lasts.</summary>
    public float Rate;

    /// <summary>Before the first round.</summary>
    public float Delay;

    /// <summary>Of one round.</summary>
    public float Duration = 1;

    public bool Loops;

    /// <summary>Begins as if it had been running for a while.</summary>
    public bool StartsFull;

    public EmitterShape Shape;

    /// <summary>When set, the shape covers this picture instead of the own rectangle.</summary>
    public SpriteRenderer? ShapeSprite;

    /// <summary>Particles stay behind when the emitter moves on, instead of moving with it.</summary>
    public bool InWorld;

    public Spread Life = new(1);
    public Spread Speed;

    /// <summary>0 is to the right, 90 is up. On a disc or ring it also decides on which side a particle is born.</summary>
    public Spread Direction = new(0, 360);

    /// <summary>Pulls down; a negative one lifts.</summary>
    public float Gravity;

    /// <summary>How fast the air slows a particle: at 1 it keeps about a third of its speed after a second.</summary>
    public float Drag;

    public Spread StartWidth = new(32);
    public Spread StartAngle;
    public Spread Spin;

    /// <summary>Degrees a second by which a particle tumbles over, like a scrap of paper.</summary>
    public Spread Flutter;

    /// <summary>Each particle takes one of these.</summary>
    public Color[] Colors = [Color.White];

    /// <summary>Factors, evenly spaced from birth to death.</summary>
    public float[] SizeOverLife = [1];

    /// <summary>Tints, evenly spaced from birth to death.</summary>
    public Color[] ColorOverLife = [Color.White];

    const float FillingStep = 1 / 20f;

    readonly List<Particle> particles = [];

    // Not the shared generator: what is only looked at must not change how a seeded game goes.
    Random random = null!;
    double sinceFirstRound; // as a float it would stand still after a few days
    int roundsBegun;
    float owed;
    bool isFresh;

    public int ParticleCount => particles.Count;

    /// <summary>Drops all particles and begins again.</summary>
    public void Restart()
    {
        particles.Clear();
        (sinceFirstRound, roundsBegun, owed, isFresh) = (-Delay, 0, 0, true);
    }

    protected internal override void OnTemplateLoaded()
    {
        if (Duration <= 0 || Life.Min <= 0) throw new InvalidDataException("Duration and Life must be above 0");
        if (Colors is [] || SizeOverLife is [] || ColorOverLife is []) throw new InvalidDataException("a list is empty");
    }

    protected override void OnWake() => random = new Random(SceneObject.InstanceId);

    protected override void OnEnable() => Restart();

    // Late, so that an effect that is activated and then placed throws from its new place.
    protected override void OnLateUpdate()
    {
        if (isFresh && StartsFull)
            for (var filled = 0f; filled < Life.Max; filled += FillingStep) Advance(FillingStep);
        isFresh = false;
        Advance(Time.DeltaTime);
    }

    protected internal override void Draw(IPainter painter)
    {
        if (particles.Count == 0) return;
        var toLocal = InWorld ? Transform.WorldToLocal : Matrix4x4.Identity;
        foreach (var particle in particles)
        {
            var lived = particle.Age / particle.Life;
            var scale = particle.Width / Sprite.Size.X * Sample(SizeOverLife, lived, float.Lerp);
            var placement = Matrix3x2.CreateScale(scale, scale * float.CosPi(particle.Flutter * particle.Age / 180))
                * Matrix3x2.CreateRotation(float.DegreesToRadians(particle.Angle + particle.Spin * particle.Age));
            placement.Translation = Vector3.Transform(particle.Position, toLocal).AsVector2();
            painter.DrawSprite(Sprite, placement, Color * particle.Color * Sample(ColorOverLife, lived, Color.Lerp), Material);
        }
    }

    void Advance(float seconds)
    {
        Move(seconds);
        var before = sinceFirstRound;
        sinceFirstRound += seconds;
        if (sinceFirstRound < 0) return;

        var end = Loops ? double.MaxValue : Duration;
        owed += Rate * (float)(Math.Min(sinceFirstRound, end) - Math.Clamp(before, 0, end));
        var rounds = Loops ? (int)(sinceFirstRound / Duration) + 1 : 1;
        if (rounds > roundsBegun) owed += Burst;
        roundsBegun = rounds;

        // Those born together share out the directions, so that a burst has no bald side.
        var births = (int)owed;
        owed -= births;
        for (var i = 0; i < births; i++) particles.Add(NewParticle(Direction.At((i + random.NextSingle()) / births)));
    }

    void Move(float seconds)
    {
        if (particles.Count == 0) return;
        var fall = InParticleSpace(new Vector2(0, -Gravity * seconds));
        var keptSpeed = MathF.Exp(-Drag * seconds);
        var living = 0;
        for (var i = 0; i < particles.Count; i++)
        {
            var particle = particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = particle.Velocity * keptSpeed + fall;
            particle.Position += particle.Velocity * seconds;
            particles[living++] = particle;
        }
        particles.RemoveRange(living, particles.Count - living);
    }

    Particle NewParticle(float direction)
    {
        var (sin, cos) = float.SinCosPi(direction / 180);
        var heading = new Vector2(cos, sin);
        var area = BirthArea();
        var offset = Shape switch
        {
            EmitterShape.Ring => heading / 2,
            EmitterShape.Disc => heading / 2 * MathF.Sqrt(random.NextSingle()),
            _ => new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f),
        };
        return new Particle
        {
            Position = InParticleSpace(area.Center + offset * area.Size) + (InWorld ? Transform.Position : default),
            Velocity = InParticleSpace(heading * Speed.Pick(random)),
            Life = Life.Pick(random),
            Width = StartWidth.Pick(random),
            Angle = StartAngle.Pick(random),
            Spin = Spin.Pick(random),
            Flutter = Flutter.Pick(random),
            Color = Colors[random.Next(Colors.Length)],
        };
    }

    Rect BirthArea()
    {
        if (ShapeSprite == null) return Transform.Rect;
        Vector2 Local(Vector2 world) => Transform.InverseTransformPoint(new Vector3(world, Transform.Position.Z)).AsVector2();
        var bounds = ShapeSprite.Bounds;
        return new Rect(Local(bounds.Min), Local(bounds.Max) - Local(bounds.Min));
    }

    Vector3 InParticleSpace(Vector2 local) => InWorld ? Transform.TransformVector(new Vector3(local, 0)) : new Vector3(local, 0);

    static T Sample<T>(T[] keys, float share, Func<T, T, float, T> between)
    {
        var place = share * (keys.Length - 1);
        var index = (int)place;
        return between(keys[index], keys[Math.Min(index + 1, keys.Length - 1)], place - index);
    }

    record struct Particle(
        Vector3 Position, Vector3 Velocity, float Age, float Life, float Width, float Angle, float Spin, float Flutter, Color Color);
}
