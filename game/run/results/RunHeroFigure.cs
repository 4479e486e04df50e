namespace Zolm.Logic.Ui.Battle;

/// <summary>Gives a figure the looks of the hero with whom the run is played.</summary>
public sealed class RunHeroFigure : Component
{
    public Skeleton Figure = null!;

    public static HeroConf? Hero =>
        ItemDataService.Instance.GetItem(BackpackDataService.LatestBackpackData?.HeroObjectId ?? 0) is { } owned
            ? HeroConfTable.Instance.GetRecord(owned.ItemId)
            : null;

    protected override void OnWake()
    {
        if (Hero is not { } hero) return;
        KeptAssets.Load<SkeletonData>($"animation/qird/{hero.Appearance}_SkeletonData.asset", data =>
        {
            if (data != null && Figure != null) Figure.Data = data;
        });
    }
}
