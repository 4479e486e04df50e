namespace Pip.Tools;

/// <summary>The scene components that no screen uses.</summary>
sealed class WorkshopSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        new("workshop", game => game.Show(game.Load<SceneObject>("workshop")!)) { Leave = [], IsForDevelopers = true, Seconds = 2.3f },
    ];
}
