namespace SpriteAvatar;

/// <summary>All that a sprite avatar can do.</summary>
public sealed class AvatarData : IDisposable
{
    public List<AvatarAction> avatarActions = [];
    public bool hasAttackAction;
    public bool hasConfusedAction;

    public AvatarAction? GetAvatarAction(string? name) => avatarActions.Find(known => known.action == name);

    public void Dispose() => avatarActions.ForEach(known => known.Dispose());
}

/// <summary>One action, with a clip for each sector of the angle that the avatar faces.</summary>
public sealed class AvatarAction : IDisposable
{
    public string action = "";
    public float frameTime = .08333f;

    /// <summary>The degrees of a sector.</summary>
    public float deltaAngle = 90;

    public float offsetAngle;
    public List<SpriteAnimationClip?> clips = [];

    public SpriteAnimationClip? GetSpriteAnimationClip(float angle)
    {
        var degrees = (offsetAngle + angle) % 360;
        var sector = deltaAngle == 0 ? 0 : (int)MathF.Round((degrees < 0 ? degrees + 360 : degrees) / deltaAngle);
        return clips.ElementAtOrDefault(sector < clips.Count ? sector : 0);
    }

    public void Dispose() => clips.ForEach(clip => clip?.Dispose());
}

/// <summary>The frames of one action in one direction. Disposing of it destroys them.</summary>
public sealed class SpriteAnimationClip : IDisposable
{
    public string actionName = "";
    public float angle;
    public bool flip;
    public bool loop;
    public List<Sprite> frames = [];

    public void Dispose() => frames.ForEach(frame => frame.DestroyNow());
}
