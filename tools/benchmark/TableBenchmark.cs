/*
 * Holds the loading of the tables against a walk over the tokens of the same JSON. The bytes are
 * fetched up front and shared by both sides, so fetching them isn't timed. The first load is timed
 * once; then the full load and the one on a single thread are each warmed up and measured in turn
 * with the walk.
 */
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

        // Has to stay ahead of AgainstWalk, which runs Load at least 420 times, 120 of them to
        // warm it up.
        report.WithoutLimit("Tables, first load, ms", Measure.Milliseconds(Load), $"{files.Count} files");
        var (ratio, times) = AgainstWalk(Load);
        report.AtMost("Tables, warm parallel load against a bare token walk", ratio, 3, times);
        (ratio, times) = AgainstWalk(LoadOnOneThread);
        report.WithoutLimit("  the same work on one thread", ratio, times);

        (double Ratio, string Times) AgainstWalk(Action work)
        {
            Measure.WarmUp(work);
            Measure.WarmUp(Walk);
            // Work and walk alternate, so a slow spell of the machine falls on both.
            var rounds = Enumerable.Range(0, Rounds).Select(_ => (Load: Measure.Milliseconds(work), Walk: Measure.Milliseconds(Walk)))
                .ToList();
            var (load, walk) = (Measure.Median(rounds.Select(round => round.Load)), Measure.Median(rounds.Select(round => round.Walk)));
            return (load / walk, $"{load:F2} ms against {walk:F2} ms");
        }

        void Load() => AllTables.Load(path => files[path]);

        void LoadOnOneThread()
        {
            foreach (var type in ConfTableRegistry.LoadList) ConfJson.Read(type, files[ConfTable.AssetPath(type)]).BuildDictionary();
        }

        void Walk()
        {
            // Read does the whole work, so the loop's body is empty: tokens are checked and passed
            // over, and no rows are built.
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
