namespace Pip.Tools;

/// <summary>Where on the screen a finger reaches an object.</summary>
public static class Aiming
{
    // The middle first; then nearer the rim, where a backdrop shows around its window.
    static readonly float[] Shares = [.5f, .25f, .75f, .02f, .98f];

    extension(HeadlessGame game)
    {
        public bool CanTap(string path) => game.FindAll(path).Exists(game.CanTap);

        public bool CanTap(SceneObject target) => game.ReachablePoint(target) != null;

        /// <summary>The player can have seen it, and a tap works it at once.</summary>
        public bool CanTapNow(SceneObject target) => game.ReachablePoint(target) is { } place && Pointer.WouldCount(place);

        /// <summary>The screen point of an object's middle.</summary>
        public Vector2 PlaceOf(string path) => game.ScreenPoint(game.Find(path), new Vector2(.5f));

        internal Vector2 AimAt(string path) =>
            game.AimAt(() => game.FindAll(path) is { Count: > 0 } found ? found : throw game.NotShown(path));

        internal Vector2 AimAt(Func<List<SceneObject>> find)
        {
            // A player has to see it first, and a list may be laid out anew meanwhile.
            while (true)
            {
                var targets = find();
                var place = targets.Select(game.ReachablePoint).FirstOrDefault(point => point != null)
                    ?? throw game.Log.Failure($"{targets[0].Path} can't be touched: {game.Obstacle(targets[0])}.");
                if (Pointer.WouldCount(place)) return place;
                game.Step();
            }
        }

        Vector2? ReachablePoint(SceneObject target) => Shares
            .SelectMany(y => Shares.Select(x => (Vector2?)game.ScreenPoint(target, new Vector2(x, y))))
            .FirstOrDefault(point => Reaches(HitTest.At(point!.Value), target.Transform));

        string Obstacle(SceneObject target)
        {
            if (!target.ActiveInHierarchy) return "it is hidden";
            var middle = game.ScreenPoint(target, new Vector2(.5f));
            if (!new Rect(default, Screen.Size).Contains(middle)) return $"it lies off the screen, at {middle}";
            return HitTest.At(middle).Target is { } cover && !target.Transform.IsWithin(cover)
                ? $"{cover.SceneObject.Path} covers it"
                : "it is scrolled out of view, or takes no pointer";
        }

        Vector2 ScreenPoint(SceneObject target, Vector2 share)
        {
            var camera = Camera.Seeing(target) ?? throw game.Log.Failure($"No camera sees {target.Path}.");
            var area = target.GetComponent<TouchArea>()?.Area ?? target.Transform.Rect;
            return camera.WorldToScreenPoint(target.Transform.TransformPoint(new Vector3(area.Min + area.Size * share, 0)));
        }
    }

    /// <summary>The screen point of a control's middle, if a press there reaches it.</summary>
    internal static Vector2? MiddleInReach(Component control)
    {
        var middle = Camera.Main!.WorldToScreenPoint(control.Transform.TransformPoint(new Vector3(control.Transform.Rect.Center, 0)));
        return HitTest.At(middle).Control == control.Transform ? middle : null;
    }

    /// <summary>A control must hear the press itself. Anything else is reached through a part of it, or as a part of a control.</summary>
    static bool Reaches(Hit hit, Transform target)
    {
        if (hit.Target == null || !target.IsRunning) return false;
        if (target.GetComponent<IPressHandler>() != null) return hit.Control == target;
        return hit.Target.IsWithin(target) || (hit.Control != null && target.IsWithin(hit.Target));
    }
}
