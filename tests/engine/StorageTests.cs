/*
 * Checks that saved values outlive crashes, damaged files and failing disks. A test sets values,
 * lets StepAndSave or the quitting inside Restart write them, spoils the files while the program
 * is off, and reads the values in the next run. A save first goes to a \".new\" file and the
 * former file is kept as the previous one, so two generations are at hand; what can't be used is
 * set aside as \".damaged\". What happened is then told in the Log and in the notice, which the
 * tests compare as well.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pip.Tests;

public sealed class StorageTests : EngineTest
{
    string PreferenceFile => Path.Combine(Folder, Preferences.FileName);

    [Theory]
    [InlineData("untouched", 2)]
    [InlineData("killed while writing", 2)]
    [InlineData("killed between the renames", 2)]
    [InlineData("damaged", 1)]
    public void Preferences_come_back_from_the_newest_whole_file(string mishap, int expectedCoins)
    {
        Preferences.SetString("name", "皮普 \"Pip\"");
        Preferences.SetInt("coins", 1);
        StepAndSave();
        Preferences.SetInt("coins", 2);

        // Quitting saves the 2, so the current file now holds 2 and the previous one 1. That is
        // why only the damaged case falls back to 1.
        Restart(whileOff: () =>
        {
            if (mishap == "killed while writing") File.WriteAllText(PreferenceFile + ".new", "{\"coins\": 3");
            // Moving the current file over the previous one leaves no current file. The one that
            // remains holds the 2, so nothing is lost and no notice is due.
            if (mishap == "killed between the renames") File.Move(PreferenceFile, SafeFile.PreviousOf(PreferenceFile), overwrite: true);
            if (mishap == "damaged") File.WriteAllText(PreferenceFile, "{\"coins\": ");
        });

        Assert.Equal(("皮普 \"Pip\"", expectedCoins), (Preferences.GetString("name"), Preferences.GetInt("coins")));
        Assert.Equal(mishap == "damaged", File.Exists(PreferenceFile + ".damaged"));
        Assert.Equal(mishap == "damaged", Log.Exists(entry => entry.IsError && entry.Message.Contains(Preferences.FileName)));
        var told = mishap == "damaged" ? new DeviceNotice(DeviceTrouble.OlderSave, PreferenceFile + ".damaged") : null;
        Assert.Equal(told, World.Platform.TakeNotice());

        // After each mishap saving has to work again, with whatever files it left lying about.
        Preferences.SetInt("coins", 9);
        Restart();
        Assert.Equal(9, Preferences.GetInt("coins"));
    }

    [Fact]
    public void Whichever_bit_of_the_file_flips_the_player_keeps_this_save_or_the_one_before()
    {
        Preferences.SetString("player", "皮普");
        Preferences.SetInt("coins", 1993);
        StepAndSave();
        Preferences.SetInt("coins", 1994);
        Restart();

        var whole = File.ReadAllBytes(PreferenceFile);
        var older = File.ReadAllBytes(SafeFile.PreviousOf(PreferenceFile));
        // A flipped bit can leave perfectly readable JSON: the lowest bit of the last digit turns
        // 1994 into 1995. Either save may come back, but not such a third value.
        for (var bit = 0; bit < whole.Length * 8; bit++)
        {
            // Both files are laid down afresh in each round, because the run before may have moved
            // or rewritten them.
            Restart(whileOff: () =>
            {
                var damaged = whole.ToArray();
                // The remainder is taken before the shift: bit 10 is in byte 1 with the mask 1 <<
                // 2 = 4.
                damaged[bit / 8] ^= (byte)(1 << bit % 8);
                File.WriteAllBytes(PreferenceFile, damaged);
                File.WriteAllBytes(SafeFile.PreviousOf(PreferenceFile), older);
            });
            Assert.Equal("皮普", Preferences.GetString("player"));
            // The notice decides which number is due, so falling back without telling the player
            // fails too.
            var isOlder = World.Platform.TakeNotice()?.Trouble == DeviceTrouble.OlderSave;
            Assert.Equal(isOlder ? 1993 : 1994, Preferences.GetInt("coins"));
        }
    }

    [Fact]
    public void Of_two_damaged_files_each_value_comes_from_the_newest_in_which_it_is_sound()
    {
        foreach (var day in (int[])[1, 2])
        {
            foreach (var key in (string[])["coins", "diamonds", "stamina"]) Preferences.SetInt(key, 700 + day);
            Preferences.SetString("name", $"Pip the {day}.");
            StepAndSave();
        }
        // Both files must be spoilt, since a whole one would be taken as it is. Nothing has
        // changed since day 2, and quitting leaves the previous file with the values of day 1.
        Restart(whileOff: () =>
        {
            Damage(PreferenceFile, "\"coins\": 702", "\"coins\": 302");
            Damage(PreferenceFile, "Pip the 2.\"", "Pip the 2.");
            Damage(PreferenceFile, "\"stamina\": 702", "\"stamina\": 712");
            Damage(SafeFile.PreviousOf(PreferenceFile), "\"diamonds\": ", "\"diamonds\"; ");
            Damage(SafeFile.PreviousOf(PreferenceFile), "\"stamina\": ", "\"stamina\"; ");
        });

        // Coins: 302 can be read but is not sound, so the older 701 is taken. Diamonds: the newer
        // 702 is untouched. Stamina: the older entry is unreadable, so the altered 712 is used as
        // better than nothing.
        Assert.Equal([701, 702, 712], ((string[])["coins", "diamonds", "stamina"]).Select(key => Preferences.GetInt(key)));
        Assert.Equal("Pip the 1.", Preferences.GetString("name"));
        Assert.Equal(DeviceTrouble.SalvagedSave, World.Platform.TakeNotice()?.Trouble);

        static void Damage(string file, string sound, string damaged)
        {
            var text = File.ReadAllText(file);
            // Without this check a changed file format would make Replace do nothing, and the test
            // would no longer test damage.
            Assert.Contains(sound, text);
            File.WriteAllText(file, text.Replace(sound, damaged));
        }
    }

    [Fact]
    public void A_single_file_whose_checksum_is_wrong_is_read_as_far_as_it_goes()
    {
        Preferences.SetInt("coins", 1994);
        // There has been one save, at this quitting, so no previous file exists to fall back on,
        // and the doubtful value is taken with a notice.
        Restart(whileOff: () => File.WriteAllText(PreferenceFile, File.ReadAllText(PreferenceFile).Replace("1994", "1995")));
        Assert.Equal(1995, Preferences.GetInt("coins"));
        Assert.Equal(new DeviceNotice(DeviceTrouble.SalvagedSave, PreferenceFile + ".damaged"), World.Platform.TakeNotice());
    }

    [Fact]
    public void A_file_goes_to_an_older_program_and_back_and_keeps_what_a_newer_one_has_added()
    {
        const string Added = """{"owl":[1.5,null],"big":12345678901,"off":false}""";
        Preferences.SetInt("coins", 1);
        Restart(whileOff: () =>
        {
            // The older program takes the checksum for a value like any other, and keeps it when it changes the rest.
            var values = JsonNode.Parse(File.ReadAllText(PreferenceFile))!.AsObject();
            // An older program knows only strings and numbers, so the checksum has to be stored as
            // one of them too.
            Assert.All(values, value => Assert.True(value.Value!.GetValueKind() is JsonValueKind.String or JsonValueKind.Number));
            (values["coins"], values["pets"]) = (2, JsonNode.Parse(Added));
            File.WriteAllText(PreferenceFile, values.ToJsonString(new() { WriteIndented = true }));
        });

        // A value of an unknown kind reads as if it were not set, but it has to survive the next
        // save unchanged, down to the null and the number too big for an int.
        Assert.Equal((2, "none"), (Preferences.GetInt("coins"), Preferences.GetString("pets", "none")));
        Preferences.SetInt("coins", 3);
        Restart();
        Assert.Equal(3, Preferences.GetInt("coins"));
        Assert.Equal(Added, JsonNode.Parse(File.ReadAllText(PreferenceFile))!["pets"]!.ToJsonString());
        Assert.Empty(Log);
    }

    [Fact]
    public void A_file_that_can_not_be_finished_leaves_nothing_behind()
    {
        // A directory in the place of the file lets the writing succeed and the final rename fail.
        // GetFiles doesn't count the directory, so an empty result means that the temporary file
        // is gone.
        Directory.CreateDirectory(PreferenceFile);
        Assert.ThrowsAny<Exception>(() => SafeFile.Write(PreferenceFile, new byte[9]));
        Assert.Empty(Directory.GetFiles(Folder));
    }

    [Fact]
    public void Of_saves_that_come_faster_than_the_disk_takes_them_the_newest_arrives()
    {
        // There is no waiting for the disk here, unlike in StepAndSave, so saves may be skipped on
        // the way, but not the last one.
        for (var coins = 1; coins <= 300; coins++)
        {
            Preferences.SetInt("coins", coins);
            Step();
        }
        Restart();
        Assert.Equal(300, Preferences.GetInt("coins"));
    }

    [Fact]
    public void A_save_that_failed_is_made_up_for_at_quitting()
    {
        // A directory under the name of the temporary file makes each attempt to write fail, until
        // it is removed.
        var obstacle = Directory.CreateDirectory(PreferenceFile + ".new");
        Preferences.SetInt("coins", 2);
        for (var frame = 0; frame < 3; frame++) StepAndSave();
        // Three frames in a row with the same trouble give one entry, not one a frame.
        Assert.Single(Log, entry => entry.IsError);

        obstacle.Delete();
        Restart();
        Assert.Equal(2, Preferences.GetInt("coins"));
    }

    [Fact]
    public void What_is_deleted_in_play_is_written_again_at_quitting()
    {
        Preferences.SetInt("coins", 2);
        StepAndSave();
        Directory.Delete(Folder, recursive: true);
        // No value has changed since the last save, so quitting has to notice that the file is
        // missing, and make the folder again too.
        Restart();
        Assert.Equal(2, Preferences.GetInt("coins"));
    }

    [Fact]
    public void The_last_save_can_be_tried_again_after_the_end()
    {
        var obstacle = Directory.CreateDirectory(PreferenceFile + ".new");
        Preferences.SetInt("coins", 2);
        World.Dispose();
        // The save at Dispose has failed already. Trying again with the obstacle in place must
        // report the failure and not throw.
        World.SaveAgain();
        Assert.NotNull(World.SaveFailure);

        obstacle.Delete();
        World.SaveAgain();
        Assert.Null(World.SaveFailure);
        Restart();
        Assert.Equal(2, Preferences.GetInt("coins"));
    }

    [Fact]
    public void A_preference_file_that_can_not_be_read_is_named_once_and_never_saved_over()
    {
        Preferences.SetInt("coins", 1);
        StepAndSave();
        Preferences.SetInt("coins", 2);
        Restart();

        // Preferences are read at the first Get and not at the start, so the lock taken here is in
        // time. On Windows, FileShare.Delete forbids reading but still allows the file to be
        // renamed. The 1 comes from the previous file.
        using (File.Open(PreferenceFile, FileMode.Open, FileAccess.Read, OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None))
            Assert.Equal((1, 1), (Preferences.GetInt("coins"), Preferences.GetInt("coins")));
        // The first save must set the unreadable file aside and the second must not replace it
        // there. Half a surrogate pair has no UTF-8 form, and must not add a second entry to the
        // Log.
        foreach (var text in (string[])["half a letter \ud83d", "whole"])
        {
            Preferences.SetString("name", text);
            StepAndSave();
        }

        Assert.Contains(Preferences.FileName, Assert.Single(Log).Message);
        Assert.Contains("2", File.ReadAllText(PreferenceFile + ".damaged"));
    }

    [Fact]
    public void A_secret_is_for_the_user_alone_and_leaves_no_copy_when_deleted()
    {
        SecretStore.Set("token", "hush");
        Restart();
        Assert.Equal("hush", SecretStore.Get("token"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(Folder, SecretStore.FileName)));

        SecretStore.Delete("token");
        StepAndSave();
        // The search covers the whole folder because a previous file, welcome for preferences,
        // would still hold the deleted secret.
        Assert.DoesNotContain(Directory.GetFiles(Folder), file => File.ReadAllText(file).Contains("hush"));
    }

    [Fact]
    public void Only_web_addresses_are_opened()
    {
        string?[] addresses = ["https://example.org/a", "file:///bin/sh", "/bin/sh", "calc.exe", "ftp://example.org", "", null];
        foreach (var address in addresses) Platform.Current.OpenUrl(address);
        Assert.Equal([new Uri("https://example.org/a")], Platform.Current.OpenedUrls);
    }

    /// <summary>
    /// Step hands the changed values over for saving and WaitForSaves waits until they are on the
    /// disk. A test that looks at the files or spoils them needs both.
    /// </summary>
    void StepAndSave()
    {
        Step();
        World.WaitForSaves();
    }
}
