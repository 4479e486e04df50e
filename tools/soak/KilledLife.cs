using System.Diagnostics;
using System.Text.Json;

namespace Pip.Tools;

/// <summary>What a <see cref="Victim"/> has said from its start to its kill.</summary>
sealed class KilledLife
{
    static readonly TimeSpan LongestLaunch = TimeSpan.FromMinutes(5);

    /// <summary>For each <see cref="VictimPlace"/>, that the player has come there.</summary>
    readonly TaskCompletionSource[] arrivals = [new(), new(), new()];

    /// <summary>The digests of its documents, from those that it loaded on.</summary>
    public List<string> States { get; } = [];

    /// <summary>What the player saw in each of them.</summary>
    public List<Belongings?> Shown { get; } = [];

    /// <summary>What the player had on coming home; none if that never happened.</summary>
    public Belongings? Owned { get; private set; }

    /// <summary>It was ended by quitting.</summary>
    public bool HasQuit { get; private set; }

    /// <summary>The last of the states that the player has been told of.</summary>
    public int Confirmed { get; private set; }

    public VictimPlace Place { get; private set; }

    public List<string> Faults { get; } = [];

    /// <summary>Starts a game on the folder, and kills it, or lets it quit, so long after the player has come to a place.</summary>
    public static async Task<KilledLife> Live(string folder, int seed, VictimPlace place, TimeSpan lifetime, bool quits)
    {
        // A killed process can't clear its temporary files away, so they go where its save does.
        var temporary = Directory.CreateDirectory(Path.Combine(folder, "temporary")).FullName;
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(Victim).Assembly.Location, "victim", folder, $"{seed}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment = { ["TMPDIR"] = temporary, ["TMP"] = temporary },
        })!;

        var life = new KilledLife();
        var listening = Task.Run(() => life.Listen(process.StandardOutput));
        var begun = life.arrivals[(int)place].Task;
        await Task.WhenAny(begun, listening, Task.Delay(LongestLaunch));
        await Task.Delay(lifetime);
        var wasWell = begun.IsCompleted && !process.HasExited;
        if (wasWell && quits)
        {
            process.StandardInput.WriteLine();
            process.StandardInput.Flush();
            await Task.WhenAny(process.WaitForExitAsync(), Task.Delay(LongestLaunch));
            life.HasQuit = wasWell = process is { HasExited: true, ExitCode: 0 };
        }
        process.Kill();
        await Task.WhenAll(listening, process.WaitForExitAsync());
        if (!wasWell) life.Faults.Add("The game hung, or ended by itself.");
        return life;
    }

    async Task Listen(StreamReader output)
    {
        while (await output.ReadLineAsync() is { } line)
        {
            // The game prints some of its log, too; and the kill may cut a line short.
            if (line is not ['{', .., '}']) continue;
            var news = JsonSerializer.Deserialize<VictimNews>(line)!;
            if (news.State != null)
            {
                States.Add(news.State);
                Shown.Add(news.Shown);
            }
            Owned = news.Owned ?? Owned;
            if (news.Fault != null) Faults.Add(news.Fault);
            Confirmed = news.Confirmed ?? Confirmed;
            if (news.Place is not { } place) continue;
            Place = place;
            arrivals[(int)place].TrySetResult();
        }
    }
}
