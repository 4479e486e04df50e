namespace Zolm.Logic.Ui;

public sealed partial class PanelHomeHeroItemCtrl
{
    public int GetStarLevel() => hero.OwnStars;
}
