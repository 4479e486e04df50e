using System.Text.Json;

namespace Pip.Tools;

/// <summary>Times reading and indexing all tables against merely stepping through the JSON tokens of the same bytes.</summary>
static class TableBenchmark
{
    const int Rounds = 300;

    public static void Run(Report report)
    {
        using var game = HeadlessGame.Empty();
        var assets = new ShippedAssets();
        var files = ConfTableRegistry.LoadList.Select(ConfTable.AssetPath).ToDictionary(path => path, path => assets.BytesOf(path)!);

        report.WithoutLimit("Tables, first load on one thread, ms", Measure.Milliseconds(Load), $"{files.Count} files");
        Measure.WarmUp(Load);
        Measure.WarmUp(Walk);
        var rounds = Enumerable.Range(0, Rounds).Select(_ => (Load: Measure.Milliseconds(Load), Walk: Measure.Milliseconds(Walk))).ToList();
        var (load, walk) = (Measure.Median(rounds.Select(round => round.Load)), Measure.Median(rounds.Select(round => round.Walk)));
        report.AtMost("Tables, warm load against a bare token walk", load / walk, 3, $"{load:F2} ms against {walk:F2} ms");

        void Load() => ConfTableRegistry.LoadAll(path => files[path]);

        void Walk()
        {
            foreach (var bytes in files.Values)
            {
                var json = new Utf8JsonReader(bytes);
                while (json.Read())
                {
                }
            }
        }
    }
}
