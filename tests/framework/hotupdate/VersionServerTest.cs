/*
 * Sets up the shipped game and the server for the update tests, and holds the steps they share.
 * The constructor must publish Old into the package before Initialize reads it. Publish replaces a
 * folder with a whole release, Check runs one update to its end, Reboot starts again from the
 * disk, and AssertPlays compares what the game finds with a release.
 */
using System.Diagnostics;
using System.Threading;
using Zolm.AssetPatch;
using Zolm.HttpDownload;

namespace Pip.Tests;

/// <summary>A game that ships the release <see cref="Old"/> as 1.2 with code 5, and a version server.</summary>
public abstract class VersionServerTest : BundleTest, IDisposable
{
    protected static readonly string[] Old = ["same/a.txt=1", "changed/b.txt=1", "other/c.txt=1", "dropped/d.txt=1"];
    protected static readonly string[] New = ["same/a.txt=1", "changed/b.txt=2", "other/c.txt=2", "added #2/e.txt=2"];
    protected static readonly string[] Newest = ["same/a.txt=1", "changed/b.txt=3", "other/c.txt=2", "dropped/d.txt=3"];

    protected VersionServerTest()
    {
        BePatient();
        Server = new TestVersionServer(Path.Combine(Folder, "server"));
        Publish(Shipped, Old, code: 5);
        Initialize();
    }

    protected TestVersionServer Server { get; }

    /// <summary>
    /// Leaves out the version files. The list is read afresh at each use and covers the whole test,
    /// so count first to see only later requests.
    /// </summary>
    protected IEnumerable<string> BundleRequests => Server.Requests.Where(name => !name.EndsWith(".json"));

    /// <summary>
    /// Implements the interface anew, so that disposal through it stops the server before the
    /// inherited cleanup runs.
    /// </summary>
    void IDisposable.Dispose()
    {
        Server.Dispose();
        Dispose();
    }

    protected static BundleRelease Publish(string folder, string[] release, int code, string version = "1.2")
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Pack(folder, release);
        return BundleRelease.Publish(folder, version, code);
    }

    protected TaskHandle BeginCheck(string? address, string? origin = null) =>
        AssetManager.Instance.StartTask(AssetHotUpdator.Instance.DoHotFix(address, origin));

    protected HotUpdateResult Check(string? origin = null)
    {
        var check = BeginCheck(Server.Address, origin);
        StepUntil(() => check.IsDone);
        return AssetHotUpdator.Instance.Result;
    }

    /// <summary>Starts the game anew from what lies on the disk, as after a kill.</summary>
    protected void Reboot(Action? whileOff = null)
    {
        Restart(whileOff);
        BePatient();
        Initialize();
    }

    /// <summary>The game, relaunched, finds exactly these assets.</summary>
    protected void AssertPlays(string[] release)
    {
        Initialize();
        // Old and New together name every path in the three releases. Results follow this order,
        // with added #2 last and paths without a bundle left out, so the arrays above must keep to
        // it.
        var paths = Old.Concat(New).Select(entry => entry.Split('=')[0]).Distinct();
        var found = paths.Where(path => AssetManager.GetAssetLoadBundleInfo(path) != null).Select(path => $"{path}={TextOf(path)}");
        Assert.Equal(release, found);
    }

    protected void StepUntil(Func<bool> condition)
    {
        // Measures real time, so it also ends while game time is stopped. The sleep gives the
        // server's threads room to answer.
        for (var watch = Stopwatch.StartNew(); !condition(); Step())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 20, "The wait has no end.");
            Thread.Sleep(1);
        }
    }

    // A busy machine must not look like a silent server.
    static void BePatient() => AssetHotUpdator.PatienceSeconds = HttpDownloadManager.PatienceSeconds = 30;
}
