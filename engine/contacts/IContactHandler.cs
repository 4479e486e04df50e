namespace Pip.Engine;

/// <summary>Hears, in fixed steps, what its object's colliders overlap. Two objects have one contact, however many boxes meet.</summary>
public interface IContactHandler
{
    void OnContactBegin(SceneObject other) { }

    /// <summary>In each step after the first, oldest contact first.</summary>
    void OnContactStay(SceneObject other) { }

    /// <summary>Follows every begin, also when either object has been hidden, or the other destroyed.</summary>
    void OnContactEnd(SceneObject other) { }
}
