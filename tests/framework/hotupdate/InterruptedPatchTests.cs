/*
 * Interrupts the step from one patched release to the next and checks that one whole release
 * remains playable. The constructor patches New in and puts Newest on the server, so a further
 * Check needs three bundles: changed, dropped and the asset map. Tests then break that check with
 * server faults, a restart in mid-download, or folders and files laid out by hand around the patch
 * folder. Check and AssertPlays show whether the old set survived and whether a later update still
 * succeeds.
 */
using Zolm.AssetPatch;
using Zolm.HttpDownload;
using static Pip.Tests.TestVersionServer;
using static Zolm.AssetPatch.HotUpdateResult;

namespace Pip.Tests;

/// <summary>Every test begins with "New" patched in and "Newest" on the server, so the old set lies in both folders.</summary>
public partial class InterruptedPatchTests : VersionServerTest
{
    const string Troubled = "changed.assetbundle";

    public InterruptedPatchTests()
    {
        Publish(Server.Folder, New, code: 6);
        Check();
        Initialize();
        Publish(Server.Folder, Newest, code: 7);
    }

    [Theory]
    [InlineData(Fault.NotFound, 5, PatchGivenUp)]
    [InlineData(Fault.WrongBytes, 5, PatchGivenUp)]
    [InlineData(Fault.CutOff, 5, PatchFailed)]
    public void A_patch_that_is_given_up_leaves_the_old_release_and_the_next_one_fetches_only_the_rest(
        Fault fault, int passes, HotUpdateResult expected)
    {
        // With game time standing still, pauses between passes must not depend on scaled time, or
        // the check would never end.
        Time.Scale = 0;
        Server.FaultFor = name => name == Troubled ? fault : Fault.None;
        Assert.Equal(expected, Check());
        Assert.Contains(Errors, error => error.Contains($"given up after {passes} passes"));
        AssertPlays(New);

        var earlier = BundleRequests.Count();
        Server.FaultFor = _ => Fault.None;
        Assert.Equal(Patched, Check());
        // The other two bundles were kept from the failed patch, so only the troubled one is
        // requested.
        Assert.Equal([Troubled], BundleRequests.Skip(earlier));
        AssertPlays(Newest);
    }

    [Fact]
    public void A_server_that_falls_silent_is_waited_for_once()
    {
        // Version files still arrive, so the check gets as far as the bundles before it meets the
        // silence.
        Server.FaultFor = name => name.EndsWith(".json") ? Fault.None : Fault.Silence;
        HttpDownloadManager.PatienceSeconds = 0.2f;

        Assert.Equal(PatchGivenUp, Check());
        Assert.Contains(Errors, error => error.Contains("given up after 1 passes"));
        AssertPlays(New);
    }

    [Fact]
    public void A_kill_during_the_downloads_leaves_the_old_release_and_nothing_staged_slips_into_a_later_one()
    {
        Server.FaultFor = name => name == Troubled ? Fault.Silence : Fault.None;
        BeginCheck(Server.Address);
        // The troubled bundle stays silent, so this progress comes from the others, and files of
        // Newest already lie on the disk at the kill.
        StepUntil(() => HttpDownloadManager.GetStatTotalDownloadProgress() > .6f);
        Assert.InRange(AssetPatcher.Instance.GetPatchProgress(), 0.5f, 0.9f);
        Reboot();
        AssertPlays(New);

        // Code 8 carries the texts of New again, so a leftover of Newest, such as dropped with the
        // text 3, would show as a wrong asset.
        Publish(Server.Folder, New, code: 8);
        Assert.Equal(Patched, Check());
        AssertPlays(New);
    }

    // The folders as each step of the switch leaves them; "half" is one that was being deleted.
    [Theory]
    [InlineData(false, "=before", ".staging=after")]
    [InlineData(true, "=before", ".ready=after")]
    [InlineData(true, "=before", ".ready=after", ".old=half")]
    [InlineData(true, ".old=before", ".ready=after")]
    [InlineData(true, "=after", ".old=before")]
    [InlineData(true, "=after", ".old=half")]
    public void A_kill_at_any_step_of_the_switch_leaves_one_whole_release(bool isNewest, params string[] folders)
    {
        // Builds the sets to choose from: before is the patch folder with New, half is the same
        // without one bundle, and after is what the Check below makes of it.
        var patches = PatchFolder;
        Copy(patches, $"{Folder}/before");
        Copy(patches, $"{Folder}/half");
        File.Delete($"{Folder}/half/{Troubled}");
        Check();

        Reboot(whileOff: () =>
        {
            // Frees the patch folder's name, since a move can't land on an existing folder. Each
            // entry then reads as suffix and source: ".ready=after" moves after to the patch
            // folder's name plus .ready, and "=before" makes before the patch folder itself.
            Directory.Move(patches, $"{Folder}/after");
            foreach (var pair in folders.Select(folder => folder.Split('='))) Directory.Move($"{Folder}/{pair[1]}", patches + pair[0]);
        });

        AssertPlays(isNewest ? Newest : New);
        Assert.Equal(isNewest ? UpToDate : Patched, Check());
        AssertPlays(Newest);
    }

    [Theory]
    [InlineData(".staging", PatchGivenUp)]
    [InlineData(".ready", PatchGivenUp)]
    [InlineData(".old", Patched)]
    public void A_disk_that_refuses_a_step_leaves_the_old_release_and_no_endless_relaunch(string blocked, HotUpdateResult expected)
    {
        File.WriteAllText(PatchFolder + blocked, "a file in the folder's way");
        Assert.Equal(expected, Check());
        AssertPlays(New);
        // A blocked .old lets the first check answer Patched though the switch can't follow.
        // Answering so again would relaunch the game without end.
        Assert.NotEqual(Patched, Check());

        File.Delete(PatchFolder + blocked);
        Reboot();
        Check();
        AssertPlays(Newest);
    }

    [Fact]
    public void A_patch_that_the_disk_has_no_room_for_leaves_nothing_behind()
    {
        // A folder with the name of the file on its way can't be written, like anything on a full disk.
        Directory.CreateDirectory($"{PatchFolder}.staging/{Troubled}.new");
        Assert.Equal(PatchGivenUp, Check());
        Assert.False(Directory.Exists($"{PatchFolder}.staging"));
        AssertPlays(New);
    }

    [Fact]
    public void A_check_whose_caller_has_gone_is_joined_by_the_next()
    {
        var earlier = BundleRequests.Count();
        var abandoned = BeginCheck(Server.Address);
        // Stops the caller only once downloads are queued, so there is a running patch to join.
        StepUntil(() => !HttpDownloadManager.IsAllDone());
        abandoned.Stop();

        Assert.Equal(Patched, Check());
        // Three is one request for each bundle needed; starting over would ask for some twice.
        Assert.Equal(3, BundleRequests.Count() - earlier);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("1.2", 9)]
    [InlineData("1.3", 1)]
    [InlineData("1.1", 1)]
    public void Another_package_drops_the_patches_before_a_bundle_is_read(string version, int code)
    {
        // The patches belong to 1.2 with code 6. A higher code of that version drops them, and so
        // does another version, even a lower one.
        Publish(Shipped, Old, code, version);
        Reboot();
        AssertPlays(Old);
    }

    [Theory]
    [InlineData(VersionSnapshot.FileName)]
    [InlineData(VersionDetail.FileName)]
    public void A_damaged_version_file_falls_back_on_the_package_and_updates_go_on(string name)
    {
        File.WriteAllText($"{PatchFolder}/{name}", "{ \"bundleVer");
        Reboot();
        AssertPlays(Old);
        Assert.Equal(Patched, Check());
        AssertPlays(Newest);
    }

    static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }
}
