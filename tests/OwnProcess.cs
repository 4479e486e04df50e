using System.Diagnostics;
using Xunit.Runner.InProc.SystemConsole;

namespace Pip.Tests;

/// <summary>This assembly run as a program: for a game that is to be killed, or whose memory is measured, and else for the tests.</summary>
static class OwnProcess
{
    /// <param name="game">What <see cref="Main"/> knows it by, and what it is told.</param>
    public static ProcessStartInfo Of(params string[] game)
    {
        var dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        return new(dotnet, [typeof(OwnProcess).Assembly.Location, .. game])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,

            // One game has no use for a heap on each core.
            Environment = { ["DOTNET_gcServer"] = "0" },
        };
    }

    static int Main(string[] game)
    {
        try
        {
            if (game is [nameof(MonkeyTests), var seed, var isDeveloper]) MonkeyTests.PlayAnHour(int.Parse(seed), bool.Parse(isDeveloper));
            else if (game is [nameof(EndlessShopper), var folder]) EndlessShopper.Shop(folder);
            else return ConsoleRunner.Run(game).Result;
            return 0;
        }
        catch (Exception failure)
        {
            Console.WriteLine(failure);
            return 1;
        }
    }
}
