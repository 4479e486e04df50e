namespace Zolm.Logic.Ui;

/// <summary>Keeps the figure on its object looking like the hero whom the player has chosen.</summary>
public sealed class ChosenHeroFigure : Component
{
    /// <summary>Who is shown; at first, who stands in the template.</summary>
    public string Appearance = "";

    protected override void OnEnable() => Follow();

    // The server may confirm a choice only after the player has come back to this page.
    protected override void OnUpdate() => Follow();

    void Follow()
    {
        if (HeroConfTable.IsLoaded && BackpackDataService.HeroInUse is { } hero && hero.Appearance != Appearance) Become(hero);
    }

    void Become(HeroConf hero)
    {
        var figure = GetComponent<Skeleton>()!;

        // Nobody for a moment is better than the wrong one.
        (Appearance, figure.Data) = (hero.Appearance, null);
        KeptAssets.Load<SkeletonData>(HeroAvatar.PathOf(hero), data =>
        {
            if (figure != null && Appearance == hero.Appearance) figure.Data = data;
        });
    }
}
