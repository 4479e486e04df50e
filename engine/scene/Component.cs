using System.Collections;

namespace Pip.Engine;

/// <summary>
/// A behaviour on a scene object. Its public fields are set by templates and carried into copies.
/// A hook that throws is logged and ends alone.
/// </summary>
public abstract class Component : SceneMember
{
    bool enabled = true;
    bool heardDestroy;
    Action? undoOnDestroy;

    protected Component() => MattersToDrawOrder = DrawOrder.Minds(this);

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform { get; internal set; } = null!;

    public sealed override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Enabled on an active object: between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Asked once, instead of at every walk through the scene.</summary>
    internal bool MattersToDrawOrder { get; }

    internal bool IsAwake { get; private set; }
    internal bool IsStarted { get; set; }

    /// <summary>The per-frame lists that hold this component.</summary>
    internal Hook Listed { get; set; }

    /// <summary>Tasks begun under an earlier number have been stopped.</summary>
    internal int TaskEpoch { get; private set; }

    private protected sealed override SceneObject Owner => SceneObject;

    /// <summary>Runs the task's first step at once and the others once a frame, until it ends or its object is deactivated.</summary>
    public TaskHandle StartTask(IEnumerator steps) => TaskHandle.Start(this, steps);

    public void StopAllTasks() => TaskEpoch++;

    /// <summary>Runs after the destroy hook, also where the component never woke.</summary>
    public void UndoOnDestroy(Action undo) => undoOnDestroy += undo;

    public override void DestroyNow()
    {
        if (heardDestroy) return;
        Enabled = false;
        RunDestroyHook();
        MarkDestroyed();
        SceneObject.ComponentList.Remove(this);
    }

    /// <summary>Once a template's values are in place, on the template's own component. Throw here to refuse them.</summary>
    protected internal virtual void OnTemplateLoaded() { }

    /// <summary>Once, inside the call that first makes the object active.</summary>
    protected virtual void OnWake() { }

    protected virtual void OnEnable() { }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedUpdate() { }

    protected virtual void OnUpdate() { }

    /// <summary>After all updates and task steps of the frame.</summary>
    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisable() { }

    /// <summary>Once, and only if the component has woken.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>When the program ends, before anything is destroyed.</summary>
    protected virtual void OnApplicationQuit() { }

    internal void WakeIfActive()
    {
        if (IsAwake || heardDestroy || !SceneObject.ActiveInHierarchy) return;
        IsAwake = true;
        Call(Hook.Wake);
    }

    internal void RefreshRunning()
    {
        var running = enabled && IsAwake && !heardDestroy && SceneObject.ActiveInHierarchy;
        if (running == IsRunning) return;
        IsRunning = running;
        Transform.NoteChangeOfDrawing();
        World.Current.OrderVersion++;
        if (running) World.Current.Hooks.Add(this);
        Call(running ? Hook.Enable : Hook.Disable);
    }

    internal void RunDestroyHook()
    {
        if (heardDestroy) return;
        heardDestroy = true;
        RefreshRunning();
        if (IsAwake) Call(Hook.Destroy);
        undoOnDestroy?.Invoke();
        undoOnDestroy = null;
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = heardDestroy = true;
        StopAllTasks();
    }

    internal void Call(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Update: OnUpdate(); break;
                case Hook.LateUpdate: OnLateUpdate(); break;
                case Hook.FixedUpdate: OnFixedUpdate(); break;
                case Hook.Wake: OnWake(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.Quit: OnApplicationQuit(); break;
            }
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, $"{hook} of {GetType().Name} on {SceneObject.Path}");
        }
    }
}

public static class ComponentCopies
{
    /// <summary>Copies the component's whole object and answers the copy's component.</summary>
    public static T CopyTo<T>(this T original, Transform? parent, string? name = null) where T : Component =>
        original.SceneObject.CopyTo(parent, name).GetComponent<T>()!;
}
