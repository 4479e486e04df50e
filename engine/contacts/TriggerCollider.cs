using System.Runtime.InteropServices;

namespace Pip.Engine;

/// <summary>Boxes that touch those of other objects in the world's x and y, and take the pointer. An object may carry several.</summary>
[Repeatable]
public sealed class TriggerCollider : Component, ITouchArea
{
    readonly List<PlacedBox> placed = [];

    /// <summary>In the own space; written "x y w h, x y w h" from each lower left corner. Without any, the object's area serves.</summary>
    public Rect[] Boxes { get; set; } = [];

    public bool TakesPointer { get; set; } = true;

    ContactSpace? Space { get; set; }

    Rect Bounds { get; set; }

    int BoxCount => Math.Max(Boxes.Length, 1);

    public bool Contains(Vector2 local)
    {
        for (var i = 0; i < BoxCount; i++)
            if (BoxAt(i).Contains(local)) return true;
        return false;
    }

    protected override void OnEnable() => World.Current.Contacts.Add(this);

    protected override void OnDisable() => World.Current.Contacts.Remove(this);

    /// <summary>Brings the boxes to where the object is now, and answers whether that changed anything.</summary>
    internal bool Place()
    {
        var hasChanged = FindSpace() | placed.Count != BoxCount;
        CollectionsMarshal.SetCount(placed, BoxCount);
        var toWorld = Projection.Flatten(Transform.LocalToWorld, Matrix4x4.Identity);
        for (var i = 0; i < placed.Count; i++)
        {
            var box = new PlacedBox(BoxAt(i), toWorld);
            hasChanged |= box != placed[i];
            placed[i] = box;
            Bounds = i == 0 ? box.Bounds : Bounds.Union(box.Bounds);
        }
        return hasChanged;
    }

    internal bool Overlaps(TriggerCollider other)
    {
        if (!Bounds.Overlaps(other.Bounds) || !ReferenceEquals(Space, other.Space)) return false;
        foreach (var own in placed)
            foreach (var theirs in other.placed)
                if (own.Overlaps(theirs)) return true;
        return false;
    }

    Rect BoxAt(int index) => Boxes.Length > 0 ? Boxes[index] : TouchArea.AreaOf(Transform);

    bool FindSpace()
    {
        var before = Space;
        Space = null;
        for (var at = Transform; at is not null && Space is null; at = at.Parent) Space = at.ContactSpace;
        return !ReferenceEquals(before, Space);
    }
}

/// <summary>The colliders below it touch only each other, so that a window can lie over a screen without reaching into it.</summary>
public sealed class ContactSpace : Component
{
    protected override void OnWake() => Transform.ContactSpace = this;

    protected override void OnDestroy() => Transform.ContactSpace = null;
}
