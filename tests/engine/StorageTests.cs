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

        Restart(whileOff: () =>
        {
            if (mishap == "killed while writing") File.WriteAllText(PreferenceFile + ".new", "{\"coins\": 3");
            if (mishap == "killed between the renames") File.Move(PreferenceFile, SafeFile.PreviousOf(PreferenceFile), overwrite: true);
            if (mishap == "damaged") File.WriteAllText(PreferenceFile, "{\"coins\": ");
        });

        Assert.Equal(("皮普 \"Pip\"", expectedCoins), (Preferences.GetString("name"), Preferences.GetInt("coins")));
        Assert.Equal(mishap == "damaged", File.Exists(PreferenceFile + ".damaged"));
        Assert.Equal(mishap == "damaged", Log.Exists(entry => entry.IsError && entry.Message.Contains(Preferences.FileName)));
        var told = mishap == "damaged" ? new DeviceNotice(DeviceTrouble.OlderSave, PreferenceFile + ".damaged") : null;
        Assert.Equal(told, World.Platform.TakeNotice());

        Preferences.SetInt("coins", 9);
        Restart();
        Assert.Equal(9, Preferences.GetInt("coins"));
    }

    [Fact]
    public void Of_saves_that_come_faster_than_the_disk_takes_them_the_newest_arrives()
    {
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
        var obstacle = Directory.CreateDirectory(PreferenceFile + ".new");
        Preferences.SetInt("coins", 2);
        for (var frame = 0; frame < 3; frame++) StepAndSave();
        Assert.Single(Log, entry => entry.IsError);

        obstacle.Delete();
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

        using (File.Open(PreferenceFile, FileMode.Open, FileAccess.Read, OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None))
            Assert.Equal((1, 1), (Preferences.GetInt("coins"), Preferences.GetInt("coins")));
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
        Assert.DoesNotContain(Directory.GetFiles(Folder), file => File.ReadAllText(file).Contains("hush"));
    }

    [Fact]
    public void Only_web_addresses_are_opened()
    {
        string?[] addresses = ["https://example.org/a", "file:///bin/sh", "/bin/sh", "calc.exe", "ftp://example.org", "", null];
        foreach (var address in addresses) Platform.Current.OpenUrl(address);
        Assert.Equal([new Uri("https://example.org/a")], Platform.Current.OpenedUrls);
    }

    void StepAndSave()
    {
        Step();
        World.WaitForSaves();
    }
}
