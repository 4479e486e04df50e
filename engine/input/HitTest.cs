namespace Pip.Engine;

/// <summary>What takes the pointer at some point, and the camera that sees it; both are none where nothing does.</summary>
public readonly record struct Hit(Transform? Target, Camera? Camera)
{
    /// <summary>The object that would hear a press there.</summary>
    public Transform? Control => Receivers<IPressHandler>.Nearest(Target);
}

/// <summary>Finds the topmost thing that takes the pointer, in the order in which things are drawn.</summary>
public struct HitTest
{
    readonly Vector2 point;
    int visited;
    Candidate inside;
    Candidate beside;

    HitTest(Vector2 point) => this.point = point;

    public static Hit At(Vector2 screen)
    {
        if (!new Rect(default, Screen.Size).Contains(screen)) return default;
        var test = new HitTest(screen);
        foreach (var root in World.Current.RootList) test.Visit(root, default, hasCanvas: false);

        // The margin of a small control wins over what lies under it, but not over the face of another small control.
        var (inside, beside) = (test.inside, test.beside);
        return beside.IsAbove(inside) && !inside.IsSmall ? beside.Hit : inside.Hit;
    }

    /// <summary>The topmost camera that sees an object.</summary>
    public static Camera? CameraOf(SceneObject target)
    {
        Camera? topmost = null;
        foreach (var camera in World.Current.Cameras)
            if ((camera.LayerMask >> target.Layer & 1) != 0 && (topmost is null || camera.Depth >= topmost.Depth)) topmost = camera;
        return topmost;
    }

    void Visit(Transform at, (SortingLayer Layer, int Order) sorting, bool hasCanvas)
    {
        if (!at.SceneObject.ActiveInHierarchy) return;
        var takesPointer = false;
        foreach (var component in at.SceneObject.ComponentList)
        {
            switch (component)
            {
                case { IsRunning: false }: break;
                case CanvasGroup { TakesPointer: false }: return;
                case Canvas canvas when canvas.OverrideSorting || !hasCanvas:
                    (sorting, hasCanvas) = ((canvas.SortingLayer, canvas.SortingOrder), true);
                    break;
                case Graphic { TakesPointer: true } or TouchArea { TakesPointer: true }:
                    takesPointer = true;
                    break;
            }
        }
        if (takesPointer && CameraOf(at.SceneObject) is { } camera) Try(at, camera, sorting);
        foreach (var child in at.ChildList) Visit(child, sorting, hasCanvas);
    }

    void Try(Transform at, Camera camera, (SortingLayer Layer, int Order) sorting)
    {
        var unitsPerLocal = Vector2.Abs(at.WorldScale.AsVector2()) * camera.PixelsPerUnit / Screen.PixelsPerCanvasUnit;
        if (unitsPerLocal.X == 0 || unitsPerLocal.Y == 0) return;

        var visual = at.GetComponent<Visual>();
        var rank = (camera.Depth, (int)(visual?.SortingLayer ?? sorting.Layer), visual?.SortingOrder ?? sorting.Order, ++visited);
        var candidate = new Candidate(new Hit(at, camera), rank, IsSmall: false);
        var local = camera.ScreenToLocalPoint(at, point);
        foreach (var component in at.SceneObject.ComponentList)
        {
            if (component is Graphic { IsRunning: true, TakesPointer: true } graphic && graphic.Contains(local)) Keep(ref inside, candidate);
            if (component is not TouchArea { IsRunning: true, TakesPointer: true, Area: var area }) continue;

            var reach = Vector2.Max(area.Size, new Vector2(TouchArea.SmallestSize) / unitsPerLocal);
            if (area.Contains(local)) Keep(ref inside, candidate with { IsSmall = reach != area.Size });
            else if (new Rect(area.Center - reach / 2, reach).Contains(local)) Keep(ref beside, candidate);
        }
    }

    static void Keep(ref Candidate best, Candidate candidate)
    {
        if (!best.IsAbove(candidate)) best = candidate;
    }

    readonly record struct Candidate(Hit Hit, (int Depth, int Layer, int Order, int Place) Rank, bool IsSmall)
    {
        public bool IsAbove(Candidate other) => Hit.Target is not null && (other.Hit.Target is null || Rank.CompareTo(other.Rank) > 0);
    }
}
