namespace Pip.Engine;

/// <summary>
/// Something that stands on the ground. Within one sorting layer and order number, all that is below it is drawn together:
/// over the groups of greater z, and over whatever is in no group.
/// </summary>
public sealed class DepthGroup : Component
{
    /// <summary>How much nearer it counts than it stands.</summary>
    public float Lead;

    /// <summary>Its place among the running groups, from 1 at the back.</summary>
    internal int Rank { get; set; }

    protected override void OnEnable() => DrawOrder.Current.DepthGroups.Add(this);

    protected override void OnDisable() => DrawOrder.Current.DepthGroups.Remove(this);

    float Depth => Transform.Position.Z - Lead;

    /// <summary>Sorts from back to front and answers whether a rank changed. They are nearly in order from the frame before.</summary>
    internal static bool Sort(List<DepthGroup> groups)
    {
        for (var i = 1; i < groups.Count; i++)
            for (var k = i; k > 0 && groups[k - 1].Depth < groups[k].Depth; k--)
                (groups[k - 1], groups[k]) = (groups[k], groups[k - 1]);

        var hasChanged = false;
        for (var i = 0; i < groups.Count; i++)
        {
            hasChanged |= groups[i].Rank != i + 1;
            groups[i].Rank = i + 1;
        }
        return hasChanged;
    }
}
