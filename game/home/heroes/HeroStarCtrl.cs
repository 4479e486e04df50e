namespace Zolm.Logic.Ui;

/// <summary>A row of stars, for the star level of a hero or the level of a card.</summary>
public sealed class HeroStarCtrl : Component
{
    /// <summary>From the first to the last; a template has as many as can be lit.</summary>
    public HeroStarSingleItemCtrl[] Stars = [];

    public void InitStarInfo(int starLevel)
    {
        foreach (var (index, star) in Stars.Index()) star.SetStarLight(index < starLevel, showAnimation: false);
    }

    /// <summary>Stamps the star of that level into its place.</summary>
    public void OnStarLevelUpTo(int newStarLevel) => Stars.ElementAtOrDefault(newStarLevel - 1)?.SetStarLight(true, showAnimation: true);
}
