namespace Pip.Tests;

public sealed class UIDeviceNoticeTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.AtHome();

    string SaveFile => Path.Combine(game.Folder, Preferences.FileName);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_save_that_fails_is_told_once_at_the_start_or_in_play(bool isFromTheStart)
    {
        game.Log.AllowErrors("could not be saved");
        game.Advance(1).World.WaitForSaves();
        Directory.CreateDirectory(SaveFile + ".new");
        if (isFromTheStart) game.Restart().WaitUntilHome();
        else Preferences.SetInt("coins", 1);
        game.World.WaitForSaves();

        Assert.Contains("存档写不进去", game.WaitFor<UIDeviceNotice>().TextTrouble.GetComponent<Label>()!.Text);
        game.Advance(1).Tap("UIDeviceNotice/ButtonClose");
        Preferences.SetInt("coins", 2);
        game.World.WaitForSaves();
        Assert.False(game.Advance(1).IsShown<UIDeviceNotice>());
    }

    [Fact]
    public void A_lost_save_is_told_once_with_the_place_of_the_damaged_file()
    {
        game.Log.AllowErrors("is damaged or unreadable");
        game.Advance(1).World.WaitForSaves();
        foreach (var file in (string[])[SaveFile, SafeFile.PreviousOf(SaveFile)]) File.WriteAllText(file, "{\"Players");

        var notice = game.Restart().WaitFor<UIDeviceNotice>();
        Assert.Equal(SaveFile + ".damaged", notice.TextDetail.Text);
        Assert.Contains("没能找回", game.TextOf("UIDeviceNotice/TextTrouble"));
        Assert.False(game.Restart().WaitUntilHome().Advance(1).IsShown<UIDeviceNotice>());
    }
}
