namespace Pip.Tools;

// A path is a name, or names joined by "/" of which each lies anywhere below the one before: "UIMail/ButtonClose".
// Only active objects are found.
public sealed partial class HeadlessGame
{
    /// <summary>In hierarchy order.</summary>
    public List<SceneObject> FindAll(string path)
    {
        var names = path.Split('/');
        var named = FindAll<Transform>().Where(found => found.Name == names[^1] && LiesBelow(found, names.AsSpan(..^1)));
        return [.. named.Select(found => found.SceneObject)];
    }

    /// <summary>The running components of a class, in hierarchy order.</summary>
    public List<T> FindAll<T>() where T : Component =>
        [.. World.Roots.SelectMany(root => root.GetComponentsInChildren<T>()).Where(component => component.IsRunning)];

    public SceneObject Find(string path) => FindAll(path).FirstOrDefault() ?? throw NotShown(path);

    public T Find<T>() where T : Component => FindAll<T>().FirstOrDefault() ?? throw NotShown(typeof(T).Name);

    /// <summary>The first component of a class on an object or below it.</summary>
    public T Find<T>(string path) where T : Component =>
        Find(path).GetComponentInChildren<T>() ?? throw Log.Failure($"{path} has no {typeof(T).Name}.");

    public bool IsShown(string path) => FindAll(path).Count > 0;

    public bool IsShown<T>() where T : Component => FindAll<T>().Count > 0;

    /// <summary>The text of the first label on an object or below it, markup included.</summary>
    public string TextOf(string path) => Find<Label>(path).Text;

    /// <summary>All texts that are shown on an object and below it, in hierarchy order.</summary>
    public List<string> Texts(string path = "Canvas") =>
        [.. Find(path).GetComponentsInChildren<Label>().Where(label => label.IsRunning && label.Text != "").Select(label => label.Text)];

    DriverException NotShown(string what)
    {
        var panels = SceneObject.Find("Canvas")?.Transform.Children.Where(child => child.IsRunning) ?? [];
        return Log.Failure($"No {what} is shown. On the canvas: {string.Join(", ", panels.Select(panel => panel.Name))}.");
    }

    static bool LiesBelow(Transform found, ReadOnlySpan<string> names) =>
        names.IsEmpty || (found.Parent is { } parent && LiesBelow(parent, parent.Name == names[^1] ? names[..^1] : names));
}
