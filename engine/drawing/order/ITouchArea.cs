namespace Pip.Engine;

/// <summary>A component that can stop the pointer. One that draws nothing takes the order of its object's visual.</summary>
public interface ITouchArea
{
    bool TakesPointer { get; }

    /// <summary>Whether a point of the own space counts as touching this.</summary>
    bool Contains(Vector2 local);
}
