namespace Zolm.Logic.Ui;

/// <summary>A small window with one hero and its talents.</summary>
public sealed class UIHeroBattleInfo : UIPanelLogic
{
    static readonly PerWorld<int> HeroCode = new();

    public Transform root = null!;
    public Button ButtonClose = null!;
    public Skeleton HeroGraphic = null!;
    public Label TextHeroClass = null!;
    public TalentAttrManagerCtrl TalentAttrManagerCtrl = null!;

    HeroConf? hero;

    /// <summary>For a code that is no hero's, it closes at once.</summary>
    public static void OpenUI(int hero)
    {
        HeroCode.Value = hero;
        UIManager.OpenUIAsync<UIHeroBattleInfo>();
    }

    public override void OnUIAwake()
    {
        (hero, HeroCode.Value) = (HeroRoster.Find(HeroCode.Value), 0);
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
