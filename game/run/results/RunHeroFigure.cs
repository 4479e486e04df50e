namespace Zolm.Logic.Ui.Battle;

/// <summary>Gives a figure the looks of the hero with whom the run is played.</summary>
public sealed class RunHeroFigure : Component
{
    public Skeleton Figure = null!;

    protected override void OnWake() =>
        KeptAssets.Load<SkeletonData>($"animation/qird/{BattlePlan.HeroOfRun().Appearance}_SkeletonData.asset", data =>
        {
            if (data != null && Figure != null) Figure.Data = data;
        });
}
