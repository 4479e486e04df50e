/*
 * Looks up the object at objIndex, and gives null when the index is out of range.
 */
namespace Zolm.UI;

public sealed partial class MultiForOneObject
{
    public SceneObject? GetCurrentObject() => objects.ElementAtOrDefault(objIndex);
}
