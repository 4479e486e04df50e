using System.Xml.Linq;
using Zolm.Logic;

namespace Pip.Host;

/// <summary>Starts the game on another thread while the main one opens the window: each takes over a tenth of a second.</summary>
static class HeadStart
{
    const int MostFrames = 30;

    /// <summary>Only one thread has the world at a time: the other one until this returns, then the caller's again.</summary>
    public static GameWindow OpenWindow(World world, bool drawsInSoftware)
    {
        _ = Task.Run(WarmUpReaders);
        var font = Task.Run(() => ReadFont(world.Platform));
        var starting = Task.Run(() => RunUntilSomethingShows(world));
        GameWindow window;
        try
        {
            window = new GameWindow(drawsInSoftware);
        }
        finally
        {
            Task.WaitAny(starting);
            world.MoveToThisThread();
            GC.KeepAlive(font);
        }

        if (starting.IsFaulted) window.Dispose();
        starting.GetAwaiter().GetResult();
        return window;
    }

    // The first use of each reader takes 20 to 30 ms, which the game's thread would spend one after the other.
    static void WarmUpReaders()
    {
        XElement.Load(new MemoryStream("""<Object Name="Empty"/>"""u8.ToArray()));
        SkeletonFile.Parse("""{"Picture": "", "Parts": [], "Animations": []}"""u8);
    }

    // The start screen's letters lie in a file of 10 MB.
    static byte[]? ReadFont(Platform platform) =>
        Bundle.ReadAhead(Path.Combine(platform.ShippedBundles, "fonts.assetbundle"), "Fonts/Heavy.face");

    // No time passes in these frames, so the player misses nothing.
    static void RunUntilSomethingShows(World world)
    {
        world.MoveToThisThread();
        Boot.Start(world);
        for (var frame = 0; frame < MostFrames && DrawOrder.Current.Visuals.Count == 0; frame++) world.Step(0);
    }
}
