namespace Zolm.Logic.Ui;

/// <summary>A small window with one hero and its talents.</summary>
public sealed class UIHeroBattleInfo : UIPanelLogic
{
    static int heroCode;

    public Transform root = null!;
    public Button ButtonClose = null!;
    public Skeleton HeroGraphic = null!;
    public Label TextHeroClass = null!;
    public TalentAttrManagerCtrl TalentAttrManagerCtrl = null!;

    HeroConf? hero;

    /// <summary>For a code that is no hero's, it closes at once.</summary>
    public static void OpenUI(int hero)
    {
        heroCode = hero;
        UIManager.OpenUIAsync<UIHeroBattleInfo>();
    }

    public override void OnUIAwake()
    {
        (hero, heroCode) = (HeroRoster.Find(heroCode), 0);
        CloseOn(ButtonClose);
    }

    public override void OnUIStart()
    {
        if (hero == null)
        {
            UIManager.CloseUI<UIHeroBattleInfo>();
            return;
        }
        PopIn(root);
        TextHeroClass.Text = hero.ShownName;
        HeroAvatar.Load(HeroGraphic, hero);
        TalentAttrManagerCtrl.ShowTalentsOf(hero);
    }
}
