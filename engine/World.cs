using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Pip.Engine;

/// <summary>
/// One game and all that belongs to it: the scene, its clock, its frame loop and its services. Several can run side by side, each on a
/// thread of its own or in turns.
/// </summary>
public sealed class World : IDisposable
{
    const int MostRoundsOfQuitting = 8;

    // The first goes along with the work that is handed to other threads, and keeps the second, which is quicker to ask.
    static readonly AsyncLocal<World?> Flowing = new(change => current = change.CurrentValue);
    [ThreadStatic] static World? current;
    static int slotCount;

    // A program with one world, as the player's is, finds it here without asking for the thread. After a second one this stays empty.
    static World? only;
    static bool isShared;

    readonly Lock making = new();
    readonly List<EngineObject> doomed = [];
    object?[] owned = [];

    /// <summary>Makes a world, which is the calling thread's from now on.</summary>
    public World(Platform platform)
    {
        Platform = platform;
        StoredPreferences = new StoredValues(platform, Preferences.FileName, isSecret: false);
        StoredSecrets = new StoredValues(platform, SecretStore.FileName, isSecret: true);
        lock (Flowing)
        {
            isShared |= only != null;
            only = isShared ? null : this;
        }
        MoveToThisThread();
        AppDomain.CurrentDomain.FirstChanceException += NoteLackOfMemory;
    }

    /// <summary>The world that this thread steps, or works for.</summary>
    public static World Current => CurrentOrNone ?? throw new InvalidOperationException("No world is running.");

    internal static World? CurrentOrNone => only ?? current;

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
    internal Font? DefaultFont { get; set; }
    internal Font? FontOverride { get; set; }
    internal Thread? MainThread { get; private set; }
    internal Action<LogEntry>? LogListeners { get; set; }
    internal Action<LogEntry>? LogListenersOnMainThread { get; set; }

    /// <summary>Makes this the calling thread's world, and that thread the main one. The one before must be done with the world.</summary>
    public void MoveToThisThread()
    {
        MainThread = Thread.CurrentThread;
        if (current != this) Flowing.Value = this;
    }

    /// <summary>The one T of this world. It is made on first use, from any thread.</summary>
    public T Of<T>() where T : class, new() =>
        Unsafe.As<T>(Owned(SlotOf<T>.Number) ?? MakeOwned(SlotOf<T>.Number, static () => new T()));

    /// <summary>Runs one frame. Whatever a phase brings to life starts before the next phase, and so before it is drawn.</summary>
    /// <param name="isSeen">Whether the player could see the seconds pass. If not, the game stands still, and only the links go on.</param>
    /// <param name="hasFocus">Without it the game goes on, but only until it <see cref="Time.WaitsForPlayer"/>.</param>
    public void Step(double realSeconds, bool isSeen = true, bool hasFocus = true)
    {
        MoveToThisThread();
        Clock.BeginFrame(realSeconds, isSeen, hasFocus);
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
        Tweens.Step(Clock.DeltaTime, Clock.SeenDeltaTime);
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
        MoveToThisThread();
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
        Flowing.Value = null;
        Interlocked.CompareExchange(ref only, null, this);
    }

    internal static int NewSlot() => Interlocked.Increment(ref slotCount) - 1;

    /// <summary>None if nobody has made it yet. Services are asked for thousands of times a frame, so this takes no lock.</summary>
    internal object? Owned(int slot)
    {
        var all = owned;
        return (uint)slot < (uint)all.Length ? all[slot] : null;
    }

    internal object MakeOwned(int slot, Func<object> make)
    {
        lock (making)
        {
            if (Owned(slot) is { } known) return known;
            var made = make();
            if (slot >= owned.Length) Array.Resize(ref owned, slotCount);
            return owned[slot] = made;
        }
    }

    internal void DestroyAtEndOfFrame(EngineObject target) => doomed.Add(target);

    // Wherever memory runs out, somebody else catches that, and would take a whole file for a damaged one.
    void NoteLackOfMemory(object? sender, FirstChanceExceptionEventArgs thrown) =>
        Platform.HasRunOutOfMemory |= current == this && thrown.Exception is OutOfMemoryException;

    void DestroyDoomed()
    {
        for (var i = 0; i < doomed.Count; i++) doomed[i].DestroyNow();
        doomed.Clear();
    }

    static class SlotOf<T>
    {
        public static readonly int Number = NewSlot();
    }
}
