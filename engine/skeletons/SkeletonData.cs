namespace Pip.Engine;

/// <summary>The parts and named animations of a figure, checked and ready to be played by any number of <see cref="Skeleton"/>s.</summary>
public sealed class SkeletonData : EngineObject
{
    readonly Dictionary<string, Motion> motions = [];
    readonly HashSet<string> reportedNames = [];

    /// <exception cref="InvalidDataException">The file contradicts itself; the message says where.</exception>
    public SkeletonData(SkeletonFile file, Sprite picture)
    {
        Picture = picture;
        Parts = file.Parts;
        Parents = [.. Parts.Select(part => part.Parent == null ? -1 : IndexOf(part.Parent, $"part \"{part.Name}\""))];
        ParentsFirst = [.. Enumerable.Range(0, Parts.Length).OrderBy(DepthOf)];
        Corners = [.. Enumerable.Range(0, Parts.Length).SelectMany(CornersOf)];
        foreach (var animation in file.Animations)
            if (!motions.TryAdd(animation.Name, MotionOf(animation)))
                throw new InvalidDataException($"two animations are called \"{animation.Name}\"");
    }

    /// <summary>How far the figure reaches above its feet when it is at rest.</summary>
    public float Height => Parts.Max(part => part.Picture?.Top) ?? 0;

    /// <summary>How high above the feet a part is held at rest; none if the figure has no such part.</summary>
    public float? HeightOf(string part) => Parts.FirstOrDefault(own => own.Name == part)?.PivotY;

    public IEnumerable<string> AnimationNames => motions.Keys;

    internal Sprite Picture { get; }

    internal SkeletonPart[] Parts { get; }

    /// <summary>For each part the index of its parent, or -1.</summary>
    internal int[] Parents { get; }

    /// <summary>The indexes of the parts in an order in which they can be placed, which isn't that in which they are drawn.</summary>
    internal int[] ParentsFirst { get; }

    /// <summary>Four for each part that has a picture, from the back to the front, as they lie at rest.</summary>
    internal (int Part, Vector2 Position, Vector2 Pixel)[] Corners { get; }

    public bool HasAnimation(string name) => motions.ContainsKey(name);

    internal static SkeletonData Read(byte[] json, AssetSource assets)
    {
        var file = SkeletonFile.Parse(json);
        return new SkeletonData(file, assets.Require<Sprite>(file.Picture));
    }

    /// <summary>A missing name is logged once, however many figures ask for it.</summary>
    internal Motion? Find(string name)
    {
        if (motions.TryGetValue(name, out var motion)) return motion;
        if (reportedNames.Add(name)) EngineLog.Error($"{Name} has no animation \"{name}\"");
        return null;
    }

    Motion MotionOf(SkeletonAnimation animation)
    {
        var place = $"animation \"{animation.Name}\"";
        if (animation.Seconds <= 0) throw new InvalidDataException($"{place} takes no time");
        var keysByPart = new PoseKey[]?[Parts.Length];
        foreach (var (part, keys) in animation.Keys)
        {
            if (keys.Length == 0 || !keys.SequenceEqual(keys.OrderBy(key => key.At)))
                throw new InvalidDataException($"{place}: \"{part}\" needs keys in the order of time");
            keysByPart[IndexOf(part, place)] = keys;
        }
        return new Motion(animation.Name, animation.Seconds, keysByPart);
    }

    IEnumerable<(int, Vector2, Vector2)> CornersOf(int part)
    {
        if (Parts[part].Picture is not { } picture) return [];
        var (place, pixel) = (new Vector2(picture.Left, picture.Top), new Vector2(picture.X, Picture.Size.Y - picture.Y));
        Vector2[] fromUpperLeft = [new(0, -picture.Height), new(picture.Width, -picture.Height), new(picture.Width, 0), new(0, 0)];
        return fromUpperLeft.Select(corner => (part, place + corner / picture.PixelsPerUnit, pixel + corner));
    }

    int IndexOf(string name, string namedBy)
    {
        var index = Array.FindIndex(Parts, part => part.Name == name);
        return index >= 0 ? index : throw new InvalidDataException($"{namedBy}: there is no part \"{name}\"");
    }

    int DepthOf(int part)
    {
        var depth = 0;
        for (var above = Parents[part]; above >= 0; above = Parents[above])
            if (++depth > Parts.Length) throw new InvalidDataException($"the parents of part \"{Parts[part].Name}\" go round in a circle");
        return depth;
    }

    internal sealed record Motion(string Name, float Seconds, PoseKey[]?[] KeysByPart);
}
