namespace Pip.Engine;

/// <summary>
/// Shows a figure with its feet at the origin and plays its animations on game time. It is measured in canvas units,
/// so in the world its object has a scale of 0.01. <see cref="Visual.Color"/> tints it.
/// </summary>
public sealed class Skeleton : Visual
{
    const float BlendSeconds = .08f;

    Track[] tracks = [];
    Pose[] blendedFrom = [];
    float blendLeft;

    /// <summary>Setting it stops what was playing and starts the own <see cref="Animation"/>; listeners stay.</summary>
    public SkeletonData? Data
    {
        get;
        set
        {
            field = value;
            blendedFrom = new Pose[value?.Parts.Length ?? 0];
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
        if (tracks.Length <= track) Array.Resize(ref tracks, track + 1);
        tracks[track] = new Track(motion, loop, loop ? OwnMoment() : 0);
    }

    /// <summary>The name of what a track is playing, or none when that has ended.</summary>
    public string? Playing(int track = 0) => track < tracks.Length && tracks[track].Moment < 1 ? tracks[track].Motion?.Name : null;

    /// <summary>Starts afresh: at rest, with nothing playing and nobody listening.</summary>
    public void Reset()
    {
        Rest();
        Ended = null;
    }

    protected internal override void OnTemplateLoaded()
    {
        Data?.Picture.NoteShownAt(Transform.WorldScale.X);
        if (Animation != "" && Data != null && !Data.HasAnimation(Animation))
            throw new InvalidDataException($"{Data.Name} has no animation \"{Animation}\"");
    }

    protected override void OnEnable() => PlayOwnAnimation();

    protected override void OnUpdate()
    {
        var seconds = Time.DeltaTime * Math.Max(TimeScale, 0);
        blendLeft -= seconds;
        for (var i = 0; i < tracks.Length; i++)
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
        var whole = new PartState(Matrix3x2.CreateScale(FacesLeft ? -1 : 1, 1), Color.A);
        Span<PartState> parts = stackalloc PartState[data.Parts.Length];
        foreach (var i in data.ParentsFirst)
        {
            var pose = PoseOf(i);
            var parent = data.Parents[i] < 0 ? whole : parts[data.Parents[i]];
            var pivot = new Vector2(data.Parts[i].PivotX, data.Parts[i].PivotY);
            parts[i] = new PartState(pose.About(pivot) * parent.Placement, pose.Alpha * parent.Alpha);
        }

        Span<Vertex> corners = stackalloc Vertex[data.Corners.Length];
        var count = 0;
        foreach (var (part, position, pixel) in data.Corners)
        {
            if (parts[part].Alpha <= 0) continue;
            corners[count++] = new Vertex(Vector2.Transform(position, parts[part].Placement), pixel, Color with { A = parts[part].Alpha });
        }
        painter.DrawQuads(data.Picture, corners[..count], Material);
    }

    Pose PoseOf(int part)
    {
        var pose = Pose.Rest with { Alpha = Data!.Parts[part].Hidden ? 0 : 1 };
        foreach (var track in tracks)
            if (track.Motion?.KeysByPart[part] is { } keys) pose = Pose.At(track.Moment, keys);
        return blendLeft > 0 ? Pose.Lerp(pose, blendedFrom[part], blendLeft / BlendSeconds) : pose;
    }

    /// <summary>Lets the parts glide from where they are into whatever plays next, instead of jumping.</summary>
    void BlendFromHere()
    {
        if (tracks.Length == 0) return;
        for (var i = 0; i < blendedFrom.Length; i++) blendedFrom[i] = PoseOf(i);
        blendLeft = BlendSeconds;
    }

    void Rest()
    {
        tracks = [];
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

    readonly record struct PartState(Matrix3x2 Placement, float Alpha);
}
