/*
 * Measures what a scene costs on top of plain painting. A round steps and draws the scene, copies
 * where the sprites ended up, then times a bare painter on those copies, so both sides draw the
 * same positions. Run compares the two on a fresh heap, lets the game replace sprites for a while,
 * and compares again with a looser limit. The sprites and their placements are matched by index,
 * so both must keep the same count.
 */
namespace Pip.Tools;

/// <summary>
/// Sprites that each move themselves, against a bare loop that hands the same sprites to the same painter from an array.
/// Finishing the picture costs both alike, and the slower it is the closer they seem, so they are also compared without it.
/// </summary>
sealed class SpriteBenchmark : IDisposable
{
    const int Count = 10_000;
    const int Rounds = 101;
    const float SpriteWidth = .32f;
    /// <summary>
    /// With 5 replacements a frame these 7,200 frames make 36,000, on average 3.6 for each of the
    /// 10,000 sprites.
    /// </summary>
    const int FramesOfPlay = 2 * 60 * 60;
    const int ReplacedEachFrame = 5;

    readonly HeadlessGame game = HeadlessGame.Empty();
    readonly List<Transform> sprites = [];
    readonly Matrix3x2[] placements = new Matrix3x2[Count];
    readonly DrawTarget target;
    readonly SceneRenderer renderer;
    readonly SkiaPainter painter;
    readonly Sprite picture;

    SpriteBenchmark(DrawTarget target)
    {
        this.target = target;
        renderer = new SceneRenderer(target.Context);
        painter = new SkiaPainter(target.Context);
        picture = game.Load<Sprite>("kit/star.png")!;
        _ = game.Canvas; // it brings the camera
        Screen.FitInto(DrawTarget.Size);
        // NewSprite reads the picture and its size, so the picture has to be loaded by now.
        for (var i = 0; i < Count; i++) sprites.Add(NewSprite());
    }

    /// <returns>The milliseconds of the bare calls.</returns>
    public static double Run(DrawTarget target, Report report)
    {
        using var benchmark = new SpriteBenchmark(target);
        benchmark.Compare(report, "10,000 moving sprites against bare drawing, with pixels", 1.25);
        // Comes after Compare, which has warmed up the same calls; otherwise one-time allocations
        // would count as the frame's.
        report.AtMost("  bytes allocated a frame", Measure.BytesPerFrame(benchmark.WholeFrame), 1024, "");
        benchmark.MixHeap();
        benchmark.Compare(report, "The same after two minutes of coming and going", 1.5);
        // These are further rounds, on the mixed heap. The scene is still stepped in each, so the
        // bare loop goes on drawing moving sprites.
        return Measure.Median(Enumerable.Range(0, Rounds).Select(_ => benchmark.Round().Bare.Calls));
    }

    /// <summary>
    /// The target stays open, since it came in from Run's caller.
    /// </summary>
    public void Dispose()
    {
        renderer.Dispose();
        painter.Dispose();
        game.Dispose();
    }

    // The two take turns, so that whatever else the machine does falls on both.
    void Compare(Report report, string what, double limit)
    {
        Measure.WarmUp(() => Round());
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Round()).ToList();
        Print(rounds.ConvertAll(round => (round.Scene.Whole, round.Bare.Whole)),
            (ratio, times) => report.AtMost(what, ratio, limit, times));

        // On the processor the calls fill the pixels themselves.
        if (target.Context == null) return;
        Print(rounds.ConvertAll(round => (round.Scene.Calls, round.Bare.Calls)),
            (ratio, times) => report.WithoutLimit("  the calls alone: no flush, no pixels on either side", ratio, times));

        static void Print(List<(double Scene, double Bare)> pairs, Action<double, string> line)
        {
            // Each side gets its own median, so the ratio is one of medians, not a median of
            // ratios. 3 ms against 2 ms gives 1.5, and the scene adds 1.00 ms.
            var (scene, bare) = (Measure.Median(pairs.Select(pair => pair.Scene)), Measure.Median(pairs.Select(pair => pair.Bare)));
            line(scene / bare, $"{scene:F2} ms against {bare:F2} ms: the scene adds {scene - bare:F2} ms");
        }
    }

    ((double Calls, double Whole) Scene, (double Calls, double Whole) Bare) Round()
    {
        // The scene has to go first: its step moves the sprites, and the loop below copies where
        // they are now. That copying is in neither timing.
        var scene = Timed(UpdateAndDraw);
        var camera = Camera.Main!;
        // Screen pixels for one pixel of the picture. With a camera of 100 pixels a unit and a
        // picture 64 wide, .32 * 100 / 64 = .5.
        var scale = SpriteWidth * camera.PixelsPerUnit / picture.Size.X;
        for (var i = 0; i < Count; i++)
        {
            var at = camera.WorldToScreenPoint(sprites[i].Position);
            // Screen points count y upwards and the canvas counts it downwards: 100 on a screen
            // 800 high becomes 700. The negative scale mirrors the picture along with it.
            placements[i] = new Matrix3x2(scale, 0, 0, -scale, at.X, Screen.Height - at.Y);
        }
        return (scene, Timed(DrawBare));
    }

    (double Calls, double Whole) Timed(Action calls)
    {
        // Finishing is timed apart, but runs after both sides' calls, so neither leaves unfinished
        // drawing for the other to pay for.
        var milliseconds = Measure.Milliseconds(calls);
        return (milliseconds, milliseconds + Measure.Milliseconds(target.Finish));
    }

    void WholeFrame()
    {
        UpdateAndDraw();
        target.Finish();
    }

    void UpdateAndDraw()
    {
        game.Step();
        renderer.Draw(target.Surface, Vector2.Zero);
    }

    void DrawBare()
    {
        painter.Begin(target.Surface);
        painter.Clip(new Rect(default, Screen.Size));
        target.Surface.Canvas.Clear(SceneRenderer.Background.ToSkia());
        foreach (ref readonly var placement in placements.AsSpan()) painter.DrawSprite(picture, placement, Color.White, Material.Normal);
        painter.End();
    }

    /// <summary>Replaces every sprite several times over, among other things that live for a while, as play does.</summary>
    void MixHeap()
    {
        // An array lives until a later frame happens to overwrite its place, so short and long
        // lives end up mixed on the heap.
        var others = new byte[Count][];
        for (var frame = 0; frame < FramesOfPlay; frame++)
        {
            for (var i = 0; i < ReplacedEachFrame; i++)
            {
                var index = Chance.Range(0, Count);
                sprites[index].SceneObject.Destroy();
                // Taking one out and adding one keeps the list at Count, which Round needs when it
                // indexes it.
                sprites.RemoveAt(index);
                sprites.Add(NewSprite());
                others[Chance.Range(0, Count)] = new byte[Chance.Range(16, 4096)];
            }
            game.Step();
        }
    }

    Transform NewSprite()
    {
        var sprite = new SceneObject("Sprite");
        sprite.AddComponent<SpriteRenderer>().Sprite = picture;
        sprite.AddComponent<Bouncing>();
        // Makes the sprite .32 units wide whatever the size of its picture, which matches the
        // scale that Round works out for the bare side.
        sprite.Transform.LocalScale = new Vector3(SpriteWidth * Sprite.PixelsPerUnit / picture.Size.X);
        return sprite.Transform;
    }

    sealed class Bouncing : Component
    {
        static readonly Vector2 Reach = new(5, 9);

        Vector2 position = Reach * Chance.InsideUnitSphere().AsVector2();
        Vector2 velocity = 4 * Chance.InsideUnitSphere().AsVector2();

        protected override void OnUpdate()
        {
            position += velocity * Time.DeltaTime;
            // Sets the sign instead of flipping it. At x = 5.1 a velocity of 3 or of -3 becomes
            // -3, so a sprite that is still outside a frame later keeps heading inwards rather
            // than turning round again.
            if (Math.Abs(position.X) > Reach.X) velocity.X = -float.CopySign(velocity.X, position.X);
            if (Math.Abs(position.Y) > Reach.Y) velocity.Y = -float.CopySign(velocity.Y, position.Y);
            Transform.LocalPosition = new Vector3(position, 0);
        }
    }
}
