/*
 * Runs the hot update end to end against a loopback server and checks which release the game then
 * plays. A test publishes a set of bundles, may spoil files or set a fault, and calls Check, which
 * steps frames until the update ends. It then compares the result, the bundles requested and,
 * through AssertPlays, the assets found. The base constructor has already shipped Old as 1.2 with
 * code 5.
 */
using Zolm.AssetPatch;
using static Pip.Tests.TestVersionServer;
using static Zolm.AssetPatch.HotUpdateResult;

namespace Pip.Tests;

public class HotUpdateTests : VersionServerTest
{
    [Fact]
    public void An_old_game_downloads_what_has_changed_and_plays_each_new_release()
    {
        Publish(Server.Folder, New, code: 6);
        Assert.Equal(Patched, Check());
        // The bundle same is equal in both releases and dropped is absent from New, so neither is
        // fetched. The asset map is, as its lines have changed.
        Assert.Equal(["added #2", "assetbundlelist", "changed", "other"], BundleRequests.Select(Path.GetFileNameWithoutExtension).Order());
        AssertPlays(New);
        Assert.Equal(UpToDate, Check());
        Assert.Equal("1.2.6", AssetHotUpdator.Instance.GetClientVersionInfo);
        Assert.Contains(Log, entry => entry.Message.EndsWith("detail version hash same"));

        Publish(Server.Folder, Newest, code: 7);
        Assert.Equal(Patched, Check());
        Reboot();
        AssertPlays(Newest);
        // Requests add up over the whole test, so a single one shows that the second update kept
        // other, whose text is 2 in both releases.
        Assert.Single(BundleRequests, "other.assetbundle");
        Assert.False(File.Exists($"{PatchFolder}/added #2.assetbundle"));
        Assert.Equal([PatchFolder], Directory.GetFileSystemEntries(Path.GetDirectoryName(PatchFolder)!));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Measured against 1.2 with code 5. Version parts compare as numbers, so 1.10 is above 1.2,
    /// and 1.2.0 ranks above 1.2 too. A higher version needs a whole package and a lower one is
    /// ignored, whatever the code. At equal versions a higher code patches, and an equal one does
    /// so only if files differ.
    /// </summary>
    [Theory]
    [InlineData("1.1.9", 9, true, UpToDate)]
    [InlineData("1.2.0", 5, false, NeedsWholePackage)]
    [InlineData("1.10", 1, true, NeedsWholePackage)]
    [InlineData("1.2", 4, true, UpToDate)]
    [InlineData("1.2", 5, false, UpToDate)]
    [InlineData("1.2", 5, true, Patched)]
    [InlineData("1.2", 6, false, Patched)]
    [InlineData("soon", 6, true, Undecided)]
    public void The_versions_decide(string version, int code, bool hasOtherFiles, HotUpdateResult expected)
    {
        Publish(Server.Folder, hasOtherFiles ? New : Old, code, version);
        var address = new PropertyObject(GameChannelPropertyConf.APKUpdateURL, "https://shop.invalid/###pip");
        AppProperty.AddProperties(new Dictionary<string, PropertyObject> { [address.Name] = address });
        var result = Check();

        Assert.Equal(expected, result);
        Assert.Equal(expected == NeedsWholePackage ? [new Uri("https://shop.invalid/pip")] : [], World.Platform.OpenedUrls);
        AssertPlays(expected == Patched && hasOtherFiles ? New : Old);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("http://patches.invalid")]
    [InlineData("file:///patches")]
    public void Without_a_safe_address_the_check_ends_inside_the_call(string? address)
    {
        // No frame is stepped before this assertion, so the address must be refused before the
        // task first waits.
        Assert.True(BeginCheck(address).IsDone);
        Assert.Equal(Undecided, AssetHotUpdator.Instance.Result);
    }

    [Fact]
    public void A_server_that_refuses_the_connection_is_not_waited_for()
    {
        // Disposing the server leaves an address on which nothing listens. Patience is 30 seconds
        // but StepUntil fails after 20, so waiting it out would fail the test.
        var gone = new TestVersionServer(Path.Combine(Folder, "gone"));
        gone.Dispose();
        var check = BeginCheck(gone.Address);
        StepUntil(() => check.IsDone);

        Assert.Equal(Undecided, AssetHotUpdator.Instance.Result);
        AssertPlays(Old);
    }

    [Theory]
    [InlineData(Fault.NotFound, VersionSnapshot.FileName, 10)]
    [InlineData(Fault.CutOff, VersionDetail.FileName, 10)]
    [InlineData(Fault.WrongBytes, VersionSnapshot.FileName, 1)]
    [InlineData(Fault.Silence, VersionSnapshot.FileName, 1)]
    [InlineData(Fault.Trickle, VersionSnapshot.FileName, 1)]
    public void With_the_server_away_the_game_goes_on_and_nothing_of_an_earlier_check_counts(Fault fault, string file, int tries)
    {
        Publish(Server.Folder, New, code: 6);
        Assert.Equal(Patched, Check());
        // Keeps the tries of the first, successful check out of the count below.
        Log.Clear();
        Server.FaultFor = name => name == file ? fault : Fault.None;
        if (fault is Fault.Silence or Fault.Trickle) AssetHotUpdator.PatienceSeconds = 0.2f;

        Assert.Equal(Undecided, Check());
        Assert.Equal(tries, Log.Count(entry => entry.Message.Contains("try get remote") && entry.Message.EndsWith(file)));
        AssertPlays(New);
    }

    [Theory]
    [InlineData("../../escaped")]
    [InlineData(@"..\..\escaped")]
    [InlineData("a/.. /escaped")]
    [InlineData("/escaped")]
    [InlineData("C:escaped")]
    [InlineData("nul.txt")]
    [InlineData("")]
    [InlineData(null)]
    [InlineData("Version_Snapshot.json")]
    [InlineData("SAME.assetbundle")]
    public void A_release_with_a_hostile_path_is_refused_as_a_whole(string? path)
    {
        var release = Publish(Server.Folder, New, code: 6);
        // One bad entry is enough to refuse the good ones with it. SAME is bad because it differs
        // only in case from a bundle already listed.
        release.Detail.versionInfos.Add(new VersionInfo(path!, 1, ""));
        release.Write(Server.Folder);

        Assert.Equal(Undecided, Check());
        Assert.Empty(BundleRequests);
        AssertPlays(Old);
    }

    [Fact]
    public void A_hostile_path_in_the_local_detail_deletes_nothing()
    {
        var save = Path.Combine(World.Platform.PersistentFolder, "save");
        var local = BundleRelease.Read(Shipped)!;
        // Two steps up from the patch folder lie the persistent folder and its save. The server's
        // release doesn't list this entry, so a cleanup of dropped files would aim at it.
        local.Detail.versionInfos.Add(new VersionInfo("../../save", 1, ""));
        local.Write(PatchFolder);
        File.WriteAllText(save, "precious");
        Publish(Server.Folder, New, code: 6);

        Assert.Equal(Patched, Check());
        Assert.True(File.Exists(save));
    }

    [Fact]
    public void A_detail_hash_that_never_agrees_causes_one_relaunch_and_no_more()
    {
        var release = Publish(Server.Folder, New, code: 6);
        // No MD5 can equal this text, so comparing hashes alone would find a change at every
        // check.
        release.Snapshot.detailHash = "HASHED IN ANOTHER LAYOUT";
        release.Write(Server.Folder);

        Assert.Equal([Patched, UpToDate], [Check(), Check()]);
        Reboot();
        Assert.Equal(UpToDate, Check());
        AssertPlays(New);
    }

    [Fact]
    public void A_server_with_a_new_release_for_every_check_does_not_relaunch_the_game_for_ever()
    {
        // The query is lazy: ToList runs it, so each Publish comes right before its own Check.
        // Codes 6, 7 and 8 patch; code 9 is newer too, but a fourth patch in a row is held back.
        var results = Enumerable.Range(6, 4).Select(code =>
        {
            Publish(Server.Folder, New, code);
            return Check();
        });

        Assert.Equal([Patched, Patched, Patched, UpToDate], results.ToList());
    }

    [Theory]
    [InlineData("1.2", Patched)]
    [InlineData("1.3", NeedsWholePackage)]
    public void A_release_that_changes_under_a_patch_is_decided_anew_and_fetched_from_the_origin(string version, HotUpdateResult expected)
    {
        using var origin = new TestVersionServer(Path.Combine(Folder, "origin"));
        var next = Publish(origin.Folder, Newest, code: 7, version);
        Publish(Server.Folder, New, code: 6);
        // Runs on the server's threads when changed is requested. It swaps in the next release's
        // version files and spoils the download, which makes the client decide again. This server
        // never sends a good changed.assetbundle, so only the origin can complete Newest.
        Server.FaultFor = name =>
        {
            if (name != "changed.assetbundle") return Fault.None;
            next.Write(Server.Folder);
            return Fault.WrongBytes;
        };

        Assert.Equal(expected, Check(origin.Address));
        AssertPlays(expected == Patched ? Newest : Old);
    }

    [Fact]
    public void A_file_without_a_hash_or_shorter_than_listed_is_accepted_and_a_damaged_one_is_fetched_along()
    {
        var release = Publish(Server.Folder, New, code: 6);
        release.Detail.GetVersionInfo("changed.assetbundle")!.hash = "";
        // The listed size is an upper limit, not an exact length, so a file half as long passes.
        release.Detail.GetVersionInfo("other.assetbundle")!.size *= 2;
        release.Write(Server.Folder);
        // Equal in both releases, so same would not be fetched but for this damage to the
        // package's copy.
        File.WriteAllText($"{Shipped}/same.assetbundle", "rubbish");

        Assert.Equal(Patched, Check());
        AssertPlays(New);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_file_that_is_longer_than_listed_is_cut_off_and_nothing_stays_staged(bool isEndless)
    {
        var release = Publish(Server.Folder, New, code: 6);
        // The real bundle is longer than 7 bytes. The endless one never finishes, so the download
        // has to stop at the limit instead of checking the length afterwards.
        release.Detail.GetVersionInfo("other.assetbundle")!.size = 7;
        release.Write(Server.Folder);
        Server.FaultFor = name => isEndless && name == "other.assetbundle" ? Fault.Trickle : Fault.None;

        Assert.Equal(PatchGivenUp, Check());
        Assert.False(Directory.Exists($"{PatchFolder}.staging"));
        AssertPlays(Old);
    }

    [Fact]
    public void Of_a_patch_that_fails_only_what_came_right_stays_staged()
    {
        var release = Publish(Server.Folder, New, code: 6);
        File.AppendAllText($"{Server.Folder}/other.assetbundle", "!");
        // The added byte breaks the hash. The doubled size keeps the file under its limit, so the
        // hash alone rejects it and the good files stay staged.
        release.Detail.GetVersionInfo("other.assetbundle")!.size *= 2;
        release.Write(Server.Folder);

        Assert.Equal(PatchGivenUp, Check());
        var staged = Directory.GetFiles($"{PatchFolder}.staging").Select(Path.GetFileName).ToList();
        Assert.Contains("changed.assetbundle", staged);
        Assert.DoesNotContain("other.assetbundle", staged);
        AssertPlays(Old);
    }

    [Fact]
    public void A_release_that_cannot_be_opened_is_refused_for_good_and_the_next_one_is_not()
    {
        Publish(Server.Folder, New, code: 6);
        File.WriteAllText($"{Server.Folder}/changed.assetbundle", "rubbish");
        // Lists the hash of the rubbish, so the download passes its check and the failure comes
        // only on opening the bundle.
        BundleRelease.Publish(Server.Folder, "1.2", 6);
        Assert.Equal([PatchGivenUp, UpToDate], [Check(), Check()]);
        Reboot();
        Assert.Equal(UpToDate, Check());
        Assert.Single(BundleRequests, "changed.assetbundle");
        AssertPlays(Old);

        Publish(Server.Folder, New, code: 7);
        Assert.Equal(Patched, Check());
        AssertPlays(New);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Patches_with_which_the_game_fails_are_dropped_and_fetched_again_only_if_it_was_the_disk(bool isDisksFault)
    {
        Publish(Server.Folder, New, code: 6);
        Check();
        // A patch that no longer matches its listed hash points to the disk, so the release may be
        // fetched again. With intact files the release itself is blamed and refused.
        if (isDisksFault) File.WriteAllText($"{PatchFolder}/changed.assetbundle", "rubbish");
        Assert.Equal([true, false], [BundleStore.DropPatches(), BundleStore.DropPatches()]);

        Reboot();
        AssertPlays(Old);
        Assert.Equal(isDisksFault ? Patched : UpToDate, Check());
    }

    [Fact]
    public void Patches_that_cannot_be_removed_are_not_played_over_a_newer_package()
    {
        Publish(Server.Folder, New, code: 6);
        Check();
        // The paths come from World, so they are read before the restart. A plain file at .old
        // blocks the move of the patches, which must then be ignored where they lie, as the
        // package's code 7 is above their 6.
        var (shipped, inTheWay) = (Shipped, $"{PatchFolder}.old");
        Reboot(() =>
        {
            Publish(shipped, Newest, code: 7);
            File.WriteAllText(inTheWay, "");
        });
        AssertPlays(Newest);

        Reboot(() => File.Delete(inTheWay));
        AssertPlays(Newest);
        Assert.False(File.Exists($"{PatchFolder}/changed.assetbundle"));
    }

    [Theory]
    [InlineData("a patch is deleted")]
    [InlineData("a package in between is installed")]
    public void Bundles_of_two_releases_are_never_played_together(string mishap)
    {
        // New takes same from the package, expecting the text 1. A package with 6 there doesn't
        // fit the patches, so it plays alone.
        string[] between = ["same/a.txt=6", .. Old[1..]];
        Publish(Server.Folder, New, code: 7);
        Check();
        var (patch, shipped) = ($"{PatchFolder}/changed.assetbundle", Shipped);
        var isDeleted = mishap == "a patch is deleted";
        Reboot(() =>
        {
            if (isDeleted) File.Delete(patch);
            else Publish(shipped, between, code: 6);
        });

        AssertPlays(isDeleted ? Old : between);
        Assert.Equal(Patched, Check());
        AssertPlays(New);
    }
}
