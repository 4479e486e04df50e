/*
 * Boils careers down to lines of text. A career is one player's runs in the order he played them
 * and must not be empty; the flat list of runs serves the figures that don't ask who played. Print
 * goes from results by stage over lengths, pay, dangers and packs to what the winners used, and
 * leaves out that last part if nobody won. The game's tables supply the days of a stage and the
 * codes to list.
 */
namespace Pip.Tools;

/// <summary>What many careers say about the tables. It needs a running game, for the rows that no win has used.</summary>
sealed class CareerReport(List<List<RunRecord>> careers, int lastStage)
{
    const int PatientRuns = 6;
    /// <summary>
    /// Before this stage the hardest blow is the one danger printed.
    /// </summary>
    const int FirstLongStage = 4;
    const float CostlyShare = .1f;
    const float SecondsToTurnIt = 20;

    /// <summary>Of the columns that tell of dangers.</summary>
    static readonly int[] Widths = [14, 37, 8, 18, 31];

    readonly List<RunRecord> runs = [.. careers.SelectMany(career => career)];

    public void Print(TextWriter output)
    {
        // Without a career the averages and maxima below would throw.
        if (careers.Count == 0) return;
        output.WriteLine("stage  careers  first try   wins/runs  runs: mean  most  power   life  cells  lost on day (day:runs)");
        // No sorting is needed: groups keep the order of first appearance, and careers climb from
        // stage 1 without gaps.
        foreach (var stage in runs.GroupBy(run => run.Stage)) output.WriteLine(LineOf(stage.Key, [.. stage]));

        if (runs.Exists(run => run.IsCareful) && runs.Exists(run => !run.IsCareful))
            PrintWins(run => run.IsCareful ? "careful" : "careless");
        if (runs.Exists(run => run.Lineup != null)) PrintWins(run => $"{run.Lineup}".ToLowerInvariant());

        var goal = Math.Min(lastStage, BackpackStageConfTable.Instance.List.Max(stage => stage.StageCode));
        // Finished means that the last run won the goal, so the career's number of runs is how
        // long it took.
        var lengths = careers.Where(career => career[^1].IsWon && career[^1].Stage == goal).Select(career => career.Count).ToList();
        var after = lengths.Count > 0 ? $", after so many runs (runs:careers): {Tally(lengths)}" : "";
        output.WriteLine($"\n{lengths.Count} of {careers.Count} won stage {goal}{after}");
        output.WriteLine($"stuck on a stage for more than {PatientRuns} runs: {careers.Count(IsStuck)} of {careers.Count}");
        var firstRuns = careers.ConvertAll(career => career[0].Seconds);
        output.WriteLine($"first run: {firstRuns.Average():F0} s, at most {firstRuns.Max()} s");
        output.WriteLine($"a career: {runs.Sum(run => run.Seconds) / 60 / careers.Count} minutes in runs");
        var losses = runs.FindAll(run => !run.IsWon);
        output.WriteLine($"lost runs that paid nothing: {losses.Count(run => run.Coins == 0)} of {losses.Count}");
        var pays = losses.GroupBy(run => run.Stage, run => run.Coins).OrderBy(stage => stage.Key);
        output.WriteLine($"a lost run pays (stage:coins): {string.Join(' ', pays.Select(stage => $"{stage.Key}:{stage.Average():F0}"))}");
        PrintDangers(output);
        // Sets a lost run against the next one of the same career, if the hero is the same, and
        // averages by the lost run's stage. Force 100 and life 50 followed by 110 and 60 give 6600
        // / 5000 - 1, which is 32 %. A career's last run has nothing to follow it and drops out.
        output.WriteLine($"stronger by the pay of a lost run (stage:%): {string.Join(' ', GainsByLosses())}");

        foreach (var pack in runs.SelectMany(run => run.Packs).Distinct().Order())
        {
            // The index of the first record with the pack is the number of runs before it: index 3
            // means bought after three runs. Careers without it give -1 and are left out.
            var buyers = careers.Select(career => career.FindIndex(run => run.Packs.Contains(pack))).Where(after => after >= 0).ToList();
            output.WriteLine($"{PayItemConfTable.Instance.Dict[pack].Code}: bought by {buyers.Count}, after so many runs: {Tally(buyers)}");
        }

        var wins = runs.FindAll(run => run.IsWon);
        if (wins.Count == 0) return;
        List<int> chains = [];
        BackpackItemConfUtil.SinkAllLevel1BackpackItems(chains);
        var skills = SkillConfTable.Instance.List.Where(skill => skill.SkillCategory != BattleSkillCategory.Internal);
        output.WriteLine($"\nin so many of the {wins.Count} wins (code:wins)");
        // Items are traced back to the first level of their chain, because the codes to match are
        // those of level 1.
        PrintShares("item chains", chains, run => run.Items.Select(BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId));
        PrintShares("skills", skills.Select(skill => skill.Code), run => run.Skills);
        PrintShares("heroes", HeroRoster.InOrder.Select(hero => hero.Code), run => [run.Hero]);

        void PrintWins(Func<RunRecord, string> manner)
        {
            output.WriteLine();
            foreach (var stage in runs.GroupBy(run => run.Stage))
            {
                // A line reads like "careful 8/10, careless 3/9", wins before runs. Sorting the
                // texts keeps the manners in the same order from stage to stage.
                var wins = stage.GroupBy(manner).Select(own => $"{own.Key} {own.Count(run => run.IsWon)}/{own.Count()}");
                output.WriteLine($"stage {stage.Key}: {string.Join(", ", wins.Order())}");
            }
        }

        // Counts wins, not uses: an item held twice in a run counts once. The codes come from the
        // tables, so those that no win used still appear, with 0.
        void PrintShares(string title, IEnumerable<int> codes, Func<RunRecord, IEnumerable<int>> used) => output.WriteLine(
            $"{title}: " + string.Join(' ', codes.Select(code => (Code: code, Wins: wins.Count(run => used(run).Contains(code))))
                .OrderByDescending(share => share.Wins).Select(share => $"{share.Code}:{share.Wins}")));
    }

    // A run is dull when its days cost nothing, and unfair when one blow costs much, or when the boss is the only danger and a quick one.
    void PrintDangers(TextWriter output)
    {
        output.Write("\nstage  hardest blow  days that cost a tenth: first third  others  ");
        output.WriteLine($"lost before boss  fell {SecondsToTurnIt} s after his first blow");
        foreach (var stage in runs.GroupBy(run => run.Stage).OrderBy(stage => stage.Key))
        {
            var last = DaysOf(stage.First());
            // Groups what the runs recorded by day, counted from 1 and without the last day, which
            // is the boss's. A day that nobody reached gives an empty group.
            var days = stage.SelectMany(run => run.Days.Take(last - 1).Index()).ToLookup(day => day.Index + 1, day => day.Item);
            // The mean blow of each day over the runs, and of these the largest. It needs at least
            // one recorded day before the last.
            List<string> shares = [$"{days.Max(day => day.Average(life => life.HardestBlow)):P0}"];
            if (stage.Key >= FirstLongStage)
            {
                var losses = stage.Where(run => !run.IsWon).ToList();
                // With 15 days the first third is days 1 to 5 and the others are 6 to 14. Then
                // come the losses before the last day, out of all losses, and those that lasted 20
                // s or longer, out of the ones that met the boss.
                shares.AddRange(
                [
                    Costly(1, last / 3), Costly(last / 3 + 1, last - 1), ShareOf(losses, run => run.Day < last),
                    ShareOf(losses.Where(run => run.SecondsOfBoss > 0), run => run.SecondsOfBoss >= SecondsToTurnIt),
                ]);
            }
            // Zip stops at the shorter list, so an early stage fills just the first column. A new
            // share needs a width here and a heading above.
            output.WriteLine($"{stage.Key,5}{string.Concat(shares.Zip(Widths, (share, width) => share.PadLeft(width)))}");

            // The end is included: days 6 to 14 are 9 days.
            string Costly(int first, int end) =>
                ShareOf(Enumerable.Range(first, end - first + 1).SelectMany(day => days[day]), life => life.Cost >= CostlyShare);
        }
    }

    static string ShareOf<T>(IEnumerable<T> all, Func<T, bool> isCounted)
    {
        var counts = all.CountBy(isCounted).ToDictionary();
        // A side that didn't occur is missing from the counts and is read as 0. With neither, the
        // text is "none", as there is nothing to divide by.
        var (yes, no) = (counts.GetValueOrDefault(true), counts.GetValueOrDefault(false));
        return yes + no == 0 ? "none" : $"{(float)yes / (yes + no):P0}";
    }

    /// <summary>
    /// Runs on one stage count together, so the seventh makes him stuck.
    /// </summary>
    static bool IsStuck(List<RunRecord> career) => career.CountBy(run => run.Stage).Any(stage => stage.Value > PatientRuns);

    static int DaysOf(RunRecord run) => BackpackStageConfTable.Instance.Dict[run.Stage].Rounds;

    // His force and his life: how much more damage he would deal before he falls.
    IEnumerable<string> GainsByLosses() =>
        from career in careers
        from pair in career.Zip(career.Skip(1))
        where !pair.First.IsWon && pair.First.Hero == pair.Second.Hero
        group pair.Second.Force * pair.Second.Life / (pair.First.Force * pair.First.Life) - 1 by pair.First.Stage into gains
        orderby gains.Key
        select $"{gains.Key}:{100 * gains.Average():F0}";

    string LineOf(int stage, List<RunRecord> all)
    {
        // One list for each career that reached the stage. Dropping the empty ones makes own[0]
        // valid and keeps the shares to those who got there.
        var tries = careers.Select(career => career.FindAll(run => run.Stage == stage)).Where(own => own.Count > 0).ToList();
        var losses = Tally(all.Where(run => !run.IsWon).Select(run => run.Day));
        var wins = $"{all.Count(run => run.IsWon)}/{all.Count}";
        // The first try is a share of careers: 3 of 4 who won at once give 75.0 %. Power, life and
        // cells are averaged over runs, so a player who tries often weighs more.
        return $"{stage,5}  {tries.Count,7}  {100f * tries.Count(own => own[0].IsWon) / tries.Count,7:F1} %  "
            + $"{wins,10}  {tries.Average(own => own.Count),10:F1}  {tries.Max(own => own.Count),4}  "
            + $"{all.Average(run => run.Power),5:F1}  {all.Average(run => run.Life),5:F0}  {all.Average(run => run.Cells),5:F1}  {losses}";
    }

    /// <summary>
    /// Sorted before counting so that the numbers come out ascending: 3, 1, 3 becomes "1:1 3:2".
    /// </summary>
    static string Tally(IEnumerable<int> numbers) =>
        string.Join(' ', numbers.Order().CountBy(number => number).Select(same => $"{same.Key}:{same.Value}"));
}
