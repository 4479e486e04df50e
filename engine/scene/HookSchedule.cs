/*
 * Holds running components that override a start or frame hook, so a frame need not walk the
 * scene. A component enters through Add when it begins to run and waits in one list until
 * RunStarts has called its start hook, which passes it back to Add for the frame lists. Run then
 * calls one hook down its list and closes the gaps that stopped components leave.
 */
using System.Collections.Immutable;

namespace Pip.Engine;

[Flags]
enum Hook
{
    FixedUpdate = 1,
    Update = 2,
    LateUpdate = 4,
    Wake = 8,
    Enable = 16,
    Start = 32,
    Disable = 64,
    Destroy = 128,
    Quit = 256,
}

/// <summary>The packed lists of components that have something to do in a frame. Stopped ones drop out on the next pass.</summary>
sealed class HookSchedule
{
    static readonly ImmutableArray<Hook> FrameHooks = [Hook.FixedUpdate, Hook.Update, Hook.LateUpdate];

    readonly List<Component>[] lists = [[], [], []];
    readonly List<Component> starting = [];

    public void Add(Component component)
    {
        var overridden = ComponentType.Of(component.GetType()).OverriddenHooks;
        if (overridden == 0) return;
        if (!component.IsStarted)
        {
            starting.Add(component);
            return;
        }
        foreach (var hook in FrameHooks)
        {
            // With overridden 6 and Listed 2, Update is skipped and only LateUpdate gains an
            // entry, so re-enabling never lists a component twice.
            if ((overridden & ~component.Listed & hook) == 0) continue;
            component.Listed |= hook;
            ListOf(hook).Add(component);
        }
    }

    public void RunStarts()
    {
        // Count is read anew each round, so components that a start hook enables start in this
        // same call.
        for (var i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            if (component.IsStarted || !component.IsRunning) continue;
            component.IsStarted = true;
            component.Call(Hook.Start);
            Add(component);
        }
        starting.Clear();
    }

    public void Run(Hook hook)
    {
        var list = ListOf(hook);
        var count = list.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (i + 2 * Prefetch.Distance < count)
            {
                Prefetch.Object(list[i + 2 * Prefetch.Distance]);
                Prefetch.Transform(list[i + Prefetch.Distance].Transform);
            }
            var component = list[i];
            if (!component.IsRunning)
            {
                component.Listed &= ~hook;
                continue;
            }
            if (kept != i) list[kept] = component;
            kept++;
            component.Call(hook);
        }
        // Entries appended during the pass lie beyond count; they survive and first run next pass.
        list.RemoveRange(kept, count - kept);
    }

    /// <summary>
    /// FixedUpdate 1, Update 2 and LateUpdate 4 give indexes 0, 1 and 2.
    /// </summary>
    List<Component> ListOf(Hook hook) => lists[BitOperations.Log2((uint)hook)];
}
