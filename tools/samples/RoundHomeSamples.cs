namespace Pip.Tools;

sealed class RoundHomeSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        InRun("first", game => game.StartRun()),
    ];

    static Sample InRun(string state, Action<HeadlessGame> open) =>
        new($"{nameof(UIBackPackBattleRoundHome)}.{state}", open) { Leave = [], OpensAgain = false };
}
