namespace Pip.Tools;

/// <summary>
/// Finding what is shown; only active objects count. A path is a name, or names joined by "/" of which each lies anywhere below the
/// one before: "UIMail/ButtonClose".
/// </summary>
public static class Looking
{
    extension(HeadlessGame game)
    {
        /// <summary>In hierarchy order.</summary>
        public List<SceneObject> FindAll(string path)
        {
            var names = path.Split('/');
            var named = game.FindAll<Transform>().Where(found => found.Name == names[^1] && LiesBelow(found, names.AsSpan(..^1)));
            return [.. named.Select(found => found.SceneObject)];
        }

        /// <summary>The running components of a class, in hierarchy order.</summary>
        public List<T> FindAll<T>() where T : Component =>
            [.. game.World.Roots.SelectMany(root => root.GetComponentsInChildren<T>()).Where(component => component.IsRunning)];

        public SceneObject Find(string path) => game.FindAll(path).FirstOrDefault() ?? throw game.NotShown(path);

        public T Find<T>() where T : Component => game.FindAll<T>().FirstOrDefault() ?? throw game.NotShown(typeof(T).Name);

        /// <summary>The first component of a class on an object or below it.</summary>
        public T Find<T>(string path) where T : Component =>
            game.Find(path).GetComponentInChildren<T>() ?? throw game.Log.Failure($"{path} has no {typeof(T).Name}.");

        public bool IsShown(string path) => game.FindAll(path).Count > 0;

        public bool IsShown<T>() where T : Component => game.FindAll<T>().Count > 0;

        /// <summary>The text of the first label on an object or below it, markup included.</summary>
        public string TextOf(string path) => game.Find<Label>(path).Text;

        /// <summary>All texts that are shown on an object and below it, in hierarchy order.</summary>
        public List<string> Texts(string path = "Canvas") =>
        [
            .. game.Find(path).GetComponentsInChildren<Label>()
                .Where(label => label.IsRunning && label.Text != "").Select(label => label.Text),
        ];

        /// <summary>Waits until a panel, or any other component, is shown and has had its first frame.</summary>
        public T WaitFor<T>(double seconds = 30) where T : Component =>
            game.WaitUntil(() => game.IsShown<T>() && game.Step().IsShown<T>(), seconds, typeof(T).Name).Find<T>();

        /// <summary>Waits until the launch is over and the start screen has gone.</summary>
        public HeadlessGame WaitUntilHome(double seconds = 30) =>
            game.WaitUntil(() => game.IsShown<UIGameHome>() && !game.IsShown<UIGameEnter>(), seconds, "the home screen").Step();

        internal DriverException NotShown(string what)
        {
            var panels = SceneObject.Find("Canvas")?.Transform.Children.Where(child => child.IsRunning) ?? [];
            return game.Log.Failure($"No {what} is shown. On the canvas: {string.Join(", ", panels.Select(panel => panel.Name))}.");
        }
    }

    static bool LiesBelow(Transform found, ReadOnlySpan<string> names) =>
        names.IsEmpty || (found.Parent is { } parent && LiesBelow(parent, parent.Name == names[^1] ? names[..^1] : names));
}
