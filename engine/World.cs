using System.Runtime.ExceptionServices;

namespace Pip.Engine;

/// <summary>Everything that lives while the program runs: the scene, its clock and its frame loop. A process holds one at a time.</summary>
public sealed class World : IDisposable
{
    const int MostRoundsOfQuitting = 8;

    static World? current;

    readonly List<EngineObject> doomed = [];

    public World(Platform platform)
    {
        if (current != null) throw new InvalidOperationException("Another world is still running.");
        Platform = platform;
        StoredPreferences = new StoredValues(platform, Preferences.FileName, isSecret: false);
        StoredSecrets = new StoredValues(platform, SecretStore.FileName, isSecret: true);
        MoveToThisThread();
        AppDomain.CurrentDomain.FirstChanceException += NoteLackOfMemory;
        current = this;
    }

    public static World Current => current ?? throw new InvalidOperationException("No world is running.");

    public Platform Platform { get; }

    public Clock Clock { get; } = new();

    public Mixer Mixer { get; } = new();

    public InputQueue Input { get; } = new();

    public string SceneName { get; private set; } = "";

    /// <summary>The objects without a parent, in order.</summary>
    public IReadOnlyList<Transform> Roots => RootList;

    /// <summary>True from the moment the program begins to end, so that destroy hooks start nothing new.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Why the last save has failed; none if it hasn't.</summary>
    public string? SaveFailure => StoredPreferences.Failure;

    /// <summary>Rises whenever what is drawn, or its order, may have changed.</summary>
    public int OrderVersion { get; internal set; }

    /// <summary>None until a window draws this world.</summary>
    internal LoadQueue? LoadQueue { get; set; }

    internal Queue<string> ExpectedAssets { get; } = [];
    internal List<Transform> RootList { get; } = [];
    internal HookSchedule Hooks { get; } = new();
    internal TaskSchedule Tasks { get; } = new();
    internal TweenSchedule Tweens { get; } = new();
    internal Contacts Contacts { get; } = new();
    internal StoredValues StoredPreferences { get; }
    internal StoredValues StoredSecrets { get; }
    internal DrawOrder DrawOrder { get; } = new();
    internal List<LayoutRule> LayoutRules { get; } = [];
    internal List<Camera> Cameras { get; } = [];
    internal List<Bundle> OpenBundles { get; } = [];
    internal Dice RulesDice { get; } = new();
    internal Dice LooksDice { get; } = new();
    internal Vector2 SurfaceSize { get; set; } = Screen.CanvasSize;

    /// <summary>Makes the calling thread the main one. The one before must be done with the world.</summary>
    public void MoveToThisThread() => EngineLog.MainThread = Thread.CurrentThread;

    /// <summary>Runs one frame. Whatever a phase brings to life starts before the next phase, and so before it is drawn.</summary>
    public void Step(double realSeconds)
    {
        Clock.BeginFrame(realSeconds);
        Hooks.RunStarts();
        Input.Dispatch();
        Hooks.RunStarts();
        while (Clock.BeginFixedStep())
        {
            Hooks.Run(Hook.FixedUpdate);
            Contacts.Step();
        }
        Hooks.RunStarts();
        Hooks.Run(Hook.Update);
        Tweens.Step(Clock.DeltaTime);
        Hooks.RunStarts();
        Tasks.Step(endOfFrame: false);
        Hooks.RunStarts();
        Hooks.Run(Hook.LateUpdate);
        Tasks.Step(endOfFrame: true);
        Hooks.RunStarts();
        DestroyDoomed();
        Layout.RebuildChanged();
        StoredPreferences.SaveChanges();
        StoredSecrets.SaveChanges();
    }

    /// <summary>Lets a window read an asset of an open bundle, and prepare its pictures, before anybody asks for it.</summary>
    public void Expect(string assetPath)
    {
        if (!ExpectedAssets.Contains(assetPath)) ExpectedAssets.Enqueue(assetPath);
    }

    /// <summary>Returns when all that has changed is on the disk, or has failed to get there.</summary>
    public void WaitForSaves()
    {
        StoredPreferences.WaitForSave();
        StoredSecrets.WaitForSave();
    }

    /// <summary>Tries once more what could not be saved, also after the end.</summary>
    public void SaveAgain() => StoredPreferences.Close();

    /// <summary>Replaces all objects but the kept ones by copies of the template's children, which wake together.</summary>
    public void LoadScene(SceneObject template)
    {
        foreach (var root in RootList.ToArray())
            if (!root.SceneObject.IsKeptAcrossScenes) root.SceneObject.DestroyNow();
        SceneName = template.Name;

        var scene = ObjectCopier.CopyDormant(template);
        var members = scene.Transform.Children.ToArray();
        foreach (var member in members) member.Attach(null, inScene: true);
        Activation.Refresh([.. members.Select(member => member.SceneObject)]);
    }

    /// <summary>Ends the program: every component hears that it quits, then all objects are destroyed, the youngest first.</summary>
    public void Dispose()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        foreach (var component in RootList.SelectMany(root => root.GetComponentsInChildren<Component>(includeInactive: true)).ToList())
            if (component.IsAwake) component.Call(Hook.Quit);

        // Destroy hooks may make new objects, and theirs again, without end.
        for (var round = 0; round < MostRoundsOfQuitting; round++)
            foreach (var root in Enumerable.Reverse(RootList.ToArray())) root.SceneObject.DestroyNow();
        Tasks.Clear();
        while (OpenBundles.Count > 0) OpenBundles[^1].Unload();
        StoredPreferences.Close();
        StoredSecrets.Close();
        AppDomain.CurrentDomain.FirstChanceException -= NoteLackOfMemory;
        current = null;
    }

    internal void DestroyAtEndOfFrame(EngineObject target) => doomed.Add(target);

    // Wherever memory runs out, somebody else catches that, and would take a whole file for a damaged one.
    void NoteLackOfMemory(object? sender, FirstChanceExceptionEventArgs thrown) =>
        Platform.HasRunOutOfMemory |= thrown.Exception is OutOfMemoryException;

    void DestroyDoomed()
    {
        for (var i = 0; i < doomed.Count; i++) doomed[i].DestroyNow();
        doomed.Clear();
    }
}
