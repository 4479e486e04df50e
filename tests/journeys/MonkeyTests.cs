using System.Diagnostics;

namespace Pip.Tests;

public sealed class MonkeyTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void An_hour_of_wild_tapping_brings_no_error_and_nothing_piles_up(int seed, bool isDeveloper)
    {
        using var monkey = Process.Start(OwnProcess.Of(nameof(MonkeyTests), $"{seed}", $"{isDeveloper}"))!;
        var said = monkey.StandardOutput.ReadToEnd();
        monkey.WaitForExit();
        Assert.True(monkey.ExitCode == 0, said);
        output.WriteLine(said);
    }

    /// <summary>For a process in which nobody else fills the heap.</summary>
    internal static void PlayAnHour(int seed, bool isDeveloper)
    {
        using var soak = new MonkeySoak(seed, isDeveloper);
        var objects = soak.WarmUp();
        for (var minute = 0; minute < 60; minute += MonkeySoak.RoundMinutes) Assert.Equal(objects, soak.PlayRound());

        Console.WriteLine($"{soak.Monkey.Gestures} gestures; KB by round: {string.Join(", ", soak.Heaps.Select(bytes => bytes >> 10))}");
        Console.WriteLine($"Textures: {soak.TextureBytes}");
        Assert.InRange(soak.HeapRise(), long.MinValue, MonkeySoak.HeapSlackBytes);
        Assert.InRange(soak.TextureBytes.Texts, 1, MonkeySoak.MostTextBytes);
        Assert.InRange(soak.TextureBytes.Pictures, 1, MonkeySoak.MostPictureBytes);
        var seen = soak.Monkey.PanelsSeen;
        Assert.InRange(seen.Count, 25, int.MaxValue); // Which ones, is luck.
        Assert.Equal(isDeveloper, seen.Contains(nameof(UIGmTool)));
    }
}
