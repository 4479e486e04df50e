namespace Pip.Engine;

/// <summary>
/// Shows a figure with its feet at the origin and plays its animations on game time. It is measured in canvas units,
/// so in the world its object has a scale of 0.01. <see cref="Visual.Color"/> tints it.
/// </summary>
public sealed class Skeleton : Visual
{
    const float BlendSeconds = .08f;

    readonly List<Track> tracks = [];
    PartState[] parts = [];
    float blendLeft;

    /// <summary>Setting it stops what was playing and starts the own <see cref="Animation"/>; listeners stay.</summary>
    public SkeletonData? Data
    {
        get;
        set
        {
            field = value;
            parts = new PartState[value?.Parts.Length ?? 0];
            Rest();
            if (IsRunning) PlayOwnAnimation();
        }
    }

    /// <summary>What plays by itself, anew each time this is enabled; empty for nothing.</summary>
    public string Animation { get; set; } = "";

    /// <summary>Whether <see cref="Animation"/> repeats.</summary>
    public bool Loop { get; set; } = true;

    public float TimeScale { get; set; } = 1;

    /// <summary>Mirrors the figure; as drawn, it strikes to the right.</summary>
    public bool FacesLeft { get; set; }

    /// <summary>Tells the name of an animation that has reached its end; of one that loops, each time round.</summary>
    public event Action<string>? Ended;

    /// <summary>
    /// Plays an animation in place of the track's last one. A higher track takes over the parts that it moves and gives them back
    /// at its end; track 0 keeps its last pose. A loop begins somewhere in its round, so that a crowd doesn't move as one.
    /// </summary>
    public void Play(string name, bool loop = false, int track = 0)
    {
        if (Data?.Find(name) is not { } motion) return;
        BlendFromHere();
        while (tracks.Count <= track) tracks.Add(default);
        tracks[track] = new Track(motion, loop, loop ? OwnMoment() : 0);
    }

    /// <summary>The name of what a track is playing, or none when that has ended.</summary>
    public string? Playing(int track = 0) => track < tracks.Count && tracks[track].Moment < 1 ? tracks[track].Motion?.Name : null;

    /// <summary>Starts afresh: at rest, with nothing playing and nobody listening.</summary>
    public void Reset()
    {
        Rest();
        Ended = null;
    }

    protected internal override void OnTemplateLoaded()
    {
        if (Animation != "" && Data != null && !Data.HasAnimation(Animation))
            throw new InvalidDataException($"{Data.Name} has no animation \"{Animation}\"");
    }

    protected override void OnEnable() => PlayOwnAnimation();

    protected override void OnUpdate()
    {
        var seconds = Time.DeltaTime * Math.Max(TimeScale, 0);
        blendLeft -= seconds;
        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { Motion: { } motion, Moment: < 1 } track) continue;
            var moment = track.Moment + seconds / motion.Seconds;
            tracks[i] = track with { Moment = track.Loops ? moment % 1 : moment };
            if (moment < 1) continue;

            if (i > 0 && !track.Loops)
            {
                BlendFromHere();
                tracks[i] = default;
            }
            Ended?.Invoke(motion.Name);
        }
    }

    // Parts are placed only here, so a figure that isn't drawn costs one addition a frame.
    internal override Sprite? NeededPicture => Data?.Picture;

    protected internal override void Draw(IPainter painter)
    {
        if (Data is not { IsDestroyed: false, Picture.IsDestroyed: false } data) return;
        var whole = new PartState { Placement = Matrix3x2.CreateScale(FacesLeft ? -1 : 1, 1), Alpha = Color.A };
        foreach (var i in data.ParentsFirst)
        {
            var pose = PoseOf(i);
            var parent = data.Parents[i] < 0 ? whole : parts[data.Parents[i]];
            parts[i].Placement = pose.About(new Vector2(data.Parts[i].PivotX, data.Parts[i].PivotY)) * parent.Placement;
            parts[i].Alpha = pose.Alpha * parent.Alpha;
        }
        for (var i = 0; i < parts.Length; i++)
            if (data.Parts[i].Picture is { } picture && parts[i].Alpha > 0) DrawPart(painter, data.Picture, picture, parts[i]);
    }

    void DrawPart(IPainter painter, Sprite sheet, PartPicture picture, in PartState part)
    {
        var toPlace =
            Matrix3x2.CreateScale(1 / picture.PixelsPerUnit) * Matrix3x2.CreateTranslation(picture.Left, picture.Top) * part.Placement;
        var upperLeftPixel = new Vector2(picture.X, sheet.Size.Y - picture.Y);
        var tint = Color with { A = part.Alpha };
        var (width, height) = (picture.Width, picture.Height);
        painter.DrawQuads(sheet, [Corner(0, -height), Corner(width, -height), Corner(width, 0), Corner(0, 0)], Material);

        Vertex Corner(float x, float y) => new(Vector2.Transform(new Vector2(x, y), toPlace), upperLeftPixel + new Vector2(x, y), tint);
    }

    Pose PoseOf(int part)
    {
        var pose = Pose.Rest with { Alpha = Data!.Parts[part].Hidden ? 0 : 1 };
        foreach (var track in tracks)
            if (track.Motion?.KeysByPart[part] is { } keys) pose = Pose.At(track.Moment, keys);
        return blendLeft > 0 ? Pose.Lerp(pose, parts[part].BlendedFrom, blendLeft / BlendSeconds) : pose;
    }

    /// <summary>Lets the parts glide from where they are into whatever plays next, instead of jumping.</summary>
    void BlendFromHere()
    {
        if (tracks.Count == 0) return;
        for (var i = 0; i < parts.Length; i++) parts[i].BlendedFrom = PoseOf(i);
        blendLeft = BlendSeconds;
    }

    void Rest()
    {
        tracks.Clear();
        blendLeft = 0;
    }

    void PlayOwnAnimation()
    {
        if (Animation == "") return;
        Rest();
        Play(Animation, Loop);
    }

    // Taken from the figure's place and not from Chance, so that what is shown never changes how a seeded game goes.
    float OwnMoment() => Math.Abs(Vector3.Dot(Transform.Position, new Vector3(.731f, .377f, .593f))) % 1;

    /// <param name="Moment">From 0 to 1; 1 or more when it has ended.</param>
    readonly record struct Track(SkeletonData.Motion? Motion, bool Loops, float Moment);

    struct PartState
    {
        public Matrix3x2 Placement;
        public float Alpha;
        public Pose BlendedFrom;
    }
}
