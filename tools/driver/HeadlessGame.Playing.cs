namespace Pip.Tools;

// Everything here goes through the input queue, so what a player can't reach, a test can't either.
public sealed partial class HeadlessGame
{
    const int DragFrames = 10;

    // The middle first; then nearer the rim, where a backdrop shows around its window.
    static readonly float[] AimShares = [.5f, .25f, .75f, .02f, .98f];

    /// <summary>Taps the first object of that path that a finger can reach; fails, naming what is in the way, if there is none.</summary>
    public HeadlessGame Tap(string path) => TapAt(Aim(path));

    public HeadlessGame Tap(SceneObject target) => TapAt(Aim([target]));

    public HeadlessGame Tap(Component target) => Tap(target.SceneObject);

    /// <summary>Taps a screen point, whatever is there.</summary>
    public HeadlessGame TapAt(Vector2 screen) => PressAt(screen).Release();

    public bool CanTap(string path) => FindAll(path).Exists(CanTap);

    public bool CanTap(SceneObject target) => ReachablePoint(target) != null;

    /// <summary>Puts the finger down and leaves it there.</summary>
    public HeadlessGame Press(string path) => PressAt(Aim(path));

    public HeadlessGame PressAt(Vector2 screen) => Feed(input => input.PressPointer(screen));

    /// <summary>Moves the pointer to a screen point over a few frames, held or not.</summary>
    public HeadlessGame MoveTo(Vector2 screen)
    {
        var from = Pointer.Position;
        for (var frame = 1; frame <= DragFrames; frame++)
            Feed(input => input.MovePointer(Vector2.Lerp(from, screen, (float)frame / DragFrames)));
        return this;
    }

    public HeadlessGame Release() => Feed(input => input.ReleasePointer(Pointer.Position));

    public HeadlessGame Drag(string path, string onto) => Press(path).MoveTo(PlaceOf(onto)).Rest().Release();

    /// <summary>Drags by canvas units, y up. The finger rests before it lifts, so nothing is flung.</summary>
    public HeadlessGame Drag(string path, Vector2 by) =>
        Press(path).MoveTo(Pointer.Position + by * Screen.PixelsPerCanvasUnit).Rest().Release();

    /// <summary>Turns the wheel over an object; positive notches scroll up.</summary>
    public HeadlessGame TurnWheel(string path, float notches) =>
        MoveTo(PlaceOf(path)).Feed(input => input.TurnWheel(new Vector2(0, notches)));

    /// <summary>Taps an input field and types over all that it holds.</summary>
    public HeadlessGame Type(string path, string text) =>
        Tap(path).PressKey(Key.A, KeyModifiers.Command).PressKey(Key.Backspace).Type(text);

    /// <summary>Types into whatever has the focus.</summary>
    public HeadlessGame Type(string text) => Feed(input => input.Type(text));

    public HeadlessGame PressKey(Key key, KeyModifiers modifiers = KeyModifiers.None) => Feed(input => input.PressKey(key, modifiers));

    /// <summary>The screen point of an object's middle.</summary>
    public Vector2 PlaceOf(string path) => ScreenPoint(Find(path), new Vector2(.5f));

    HeadlessGame Rest() => Advance(.4);

    HeadlessGame Feed(Action<InputQueue> feed)
    {
        feed(World.Input);
        return Step();
    }

    Vector2 Aim(string path) => Aim(FindAll(path) is { Count: > 0 } targets ? targets : throw NotShown(path));

    Vector2 Aim(List<SceneObject> targets) =>
        targets.Select(ReachablePoint).FirstOrDefault(point => point != null)
        ?? throw Log.Failure($"{targets[0].Path} can't be touched: {Obstacle(targets[0])}.");

    Vector2? ReachablePoint(SceneObject target) => AimShares
        .SelectMany(y => AimShares.Select(x => (Vector2?)ScreenPoint(target, new Vector2(x, y))))
        .FirstOrDefault(point => Reaches(HitTest.At(point!.Value), target.Transform));

    /// <summary>A control must hear the press itself. Anything else is reached through a part of it, or as a part of a control.</summary>
    static bool Reaches(Hit hit, Transform target)
    {
        if (hit.Target == null || !target.IsRunning) return false;
        if (target.GetComponent<IPressHandler>() != null) return hit.Control == target;
        return hit.Target.IsWithin(target) || (hit.Control != null && target.IsWithin(hit.Target));
    }

    string Obstacle(SceneObject target)
    {
        if (!target.ActiveInHierarchy) return "it is hidden";
        var middle = ScreenPoint(target, new Vector2(.5f));
        if (!new Rect(default, Screen.Size).Contains(middle)) return $"it lies off the screen, at {middle}";
        return HitTest.At(middle).Target is { } cover && !target.Transform.IsWithin(cover)
            ? $"{cover.SceneObject.Path} covers it"
            : "it is scrolled out of view, or takes no pointer";
    }

    Vector2 ScreenPoint(SceneObject target, Vector2 share)
    {
        var camera = Camera.Seeing(target)
            ?? throw Log.Failure($"No camera sees {target.Path}.");
        var area = target.GetComponent<TouchArea>()?.Area ?? target.Transform.Rect;
        return camera.WorldToScreenPoint(target.Transform.TransformPoint(new Vector3(area.Min + area.Size * share, 0)));
    }
}
