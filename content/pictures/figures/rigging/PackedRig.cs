using Pip.Engine;
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A rig as the game loads it: one sheet with all its parts, and the skeleton that names them.</summary>
sealed class PackedRig
{
    // Clear pixels round each part, so that a sheet drawn small doesn't bleed one part into the next.
    const int Margin = 6;

    public PackedRig(string path, Rig rig, float sharpness, IEnumerable<SkeletonAnimation> animations)
    {
        var pictures = LayOut(rig, sharpness);
        var names = rig.Parts.Select(part => part.Name).ToHashSet();
        var size = SizeOf(pictures);
        Sheet = new Recipe(path + ".png", size.Width, size.Height, c =>
        {
            foreach (var (part, picture) in pictures)
                c.At(picture.X - picture.Left * sharpness, picture.Y + picture.Top * sharpness, part.Paint!, sharpness);
        });

        var parts = rig.Parts.Select(part => new SkeletonPart(
            part.Name, part.Pivot.X, -part.Pivot.Y, Joint.Carriers(part.Name).FirstOrDefault(names.Contains),
            pictures.GetValueOrDefault(part), part.Hidden));
        var motions = animations.Select(motion => motion with
        {
            Keys = motion.Keys.Where(keys => names.Contains(keys.Key)).ToDictionary(),
        });
        Skeleton = new AssetFile(path + "_SkeletonData.asset", new SkeletonFile(Sheet.Path, [.. parts], [.. motions]).ToJson());
    }

    public Recipe Sheet { get; }

    public AssetFile Skeleton { get; }

    static Dictionary<Rig.Part, PartPicture> LayOut(Rig rig, float sharpness)
    {
        var boxes = rig.Parts
            .Where(part => part.Paint != null)
            .Select(part => (part, box: Rig.BoundsOf(c => c.At(0, 0, part.Paint!, sharpness), Margin)))
            .OrderByDescending(item => item.box.Height)
            .ToList();
        var (widest, square) = (boxes.Max(item => item.box.Width), Math.Sqrt(boxes.Sum(item => item.box.Width * item.box.Height)));

        // As square as may be: a long picture would find no place on the sheet that the monsters share.
        return Enumerable.Range(8, 12)
            .Select(tenths => Stacked(boxes, Math.Max(widest, square * tenths / 10), sharpness))
            .MinBy(pictures => Math.Max(SizeOf(pictures).Width, SizeOf(pictures).Height))!;
    }

    static SKSizeI SizeOf(Dictionary<Rig.Part, PartPicture> pictures) =>
        new(pictures.Values.Max(picture => picture.X + picture.Width), pictures.Values.Max(picture => picture.Y + picture.Height));

    /// <summary>Puts each part as high up as it fits, beside or below one that lies there already.</summary>
    static Dictionary<Rig.Part, PartPicture> Stacked(List<(Rig.Part, SKRectI)> boxes, double width, float sharpness)
    {
        var pictures = new Dictionary<Rig.Part, PartPicture>();
        List<SKRectI> taken = [];
        foreach (var (part, box) in boxes)
        {
            var place = taken.Select(other => other.Bottom).Append(0).Order()
                .SelectMany(y => taken.Select(other => other.Right).Append(0).Order().Select(x => SKRectI.Create(new(x, y), box.Size)))
                .First(free => free.Right <= width && !taken.Exists(free.IntersectsWith));
            taken.Add(place);
            pictures[part] = new(place.Left, place.Top, box.Width, box.Height, box.Left / sharpness, -box.Top / sharpness, sharpness);
        }
        return pictures;
    }
}
