using Pip.Host;
using SDL;
using static SDL.SDL3;

namespace Pip.Tests;

public sealed class HostTests
{
    [Theory]
    [InlineData("zh", "CN", "zh_cn")]
    [InlineData("zh", "HK", "zh_tw")]
    [InlineData("zh-Hant", null, "zh_tw")]
    [InlineData("de", "DE", "en")]
    [InlineData(null, null, "en")]
    public void The_language_of_the_system_leads_to_a_locale(string? language, string? region, string locale)
    {
        using var game = HeadlessGame.Empty();
        Assert.Equal(locale, LanguageLocaleConfig.ConvertToLanguageLocale(DesktopPlatform.LanguageName(language, region)));
    }

    [Fact]
    public void A_second_copy_of_the_program_is_kept_out_of_the_data_folder_until_the_first_has_ended()
    {
        var folder = Directory.CreateTempSubdirectory("pip存档").FullName;
        using (DataFolderLock.Take(folder))
        {
            var message = Assert.Throws<HostException>(() => DataFolderLock.Take(folder)).Message;
            Assert.Matches(@"^The game is already running[ -~]*pip\?\?[ -~]*$", MessageBox.WithoutChinese(message));
        }
        DataFolderLock.Take(folder).Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void No_line_of_a_message_runs_off_a_small_screen()
    {
        var path = string.Concat(Enumerable.Repeat("/a-folder", 30));
        var message = $"One.\n\n{string.Join(' ', Enumerable.Repeat("word", 50))}\n{path}\n{new string('x', 200)}";
        var broken = MessageBox.Broken(message);
        Assert.All(broken.Split('\n'), line => Assert.InRange(line.Length, 0, 56));
        Assert.StartsWith("One.\n\nword word", broken);
        Assert.Equal(message.Replace(" ", "").Replace("\n", ""), broken.Replace(" ", "").Replace("\n", ""));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_two_copies_only_one_saves_in_a_folder_that_was_deleted_in_play(bool isSecondQuicker)
    {
        if (OperatingSystem.IsWindows()) return; // which keeps a folder with an open file
        var folder = Directory.CreateTempSubdirectory("pip").FullName;
        using var first = DataFolderLock.Take(folder);
        Directory.Delete(folder, recursive: true);

        using var second = isSecondQuicker ? DataFolderLock.Take(folder) : null;
        if (isSecondQuicker) Assert.Throws<HostException>(first.Renew);
        else first.Renew();
        Assert.Throws<HostException>(() => DataFolderLock.Take(folder));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_save_that_may_not_be_read_is_named_and_not_begun_anew()
    {
        var folder = Directory.CreateTempSubdirectory("pip").FullName;
        Directory.CreateDirectory(Path.Combine(folder, Preferences.FileName)); // like a file without the right to it, also for root
        Assert.Contains("may not read its save", Assert.Throws<HostException>(() => DataFolderLock.Take(folder)).Message);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public unsafe void In_a_window_whose_points_are_no_pixels_a_press_lands_where_it_is_seen_and_the_game_is_heard()
    {
        SDL_SetHint("SDL_VIDEO_DRIVER"u8, "dummy"u8);
        using var game = HeadlessGame.Empty();
        game.Show("""<Image Name="Seen"/>""");
        game.Step();
        using var window = new GameWindow(drawsInSoftware: true);
        SDL_SetWindowSize(window.Handle, 900, 1600); // which is drawn at half the size
        var press = new SDL_Event { button = { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 300, y = 400 } };
        SDL_PushEvent(&press);

        using (var loop = new GameLoop(game.World, window)) loop.Run(endsAtFirstFrame: true);
        game.Step();
        Assert.Equal((new Vector2(150, 600), false), (Pointer.Position, game.World.Mixer.IsMuted));
    }

    [Fact]
    public void The_data_folder_can_be_named_and_is_never_taken_from_the_next_option()
    {
        Assert.Equal("saves", HostOptions.Parse(["--dev", "--data", "saves"]).DataFolder);
        Assert.Throws<HostException>(() => HostOptions.Parse(["--data", "--dev"]));
        Assert.Throws<HostException>(() => HostOptions.Parse(["--data"]));
    }
}
