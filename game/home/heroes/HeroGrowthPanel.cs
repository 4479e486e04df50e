namespace Zolm.Logic.Ui;

/// <summary>What the windows for a hero's level and stars share: the hero on top, lines of attributes, and a price in coins.</summary>
public abstract class HeroGrowthPanel : UIPanelLogic
{
    const float DropHeight = 800;

    public Transform WindowTransform = null!;
    public Button ButtonClose = null!;
    public Skeleton HeroGraphic = null!;
    public Label TextHeroName = null!;
    public SceneObject CostParentGo = null!;
    public Label TextCostCoin = null!;
    public PlayerAttrItemInfoCtrl PlayerAttrItemInfoGo = null!;
    public SceneObject upEffectGo = null!;

    int codeAtWake;

    /// <summary>None while the window is empty.</summary>
    protected HeroConf? Hero { get; private set; }

    /// <summary>Shows a hero; an unknown one leaves the window as it is.</summary>
    public void LoadContent(int heroId)
    {
        if (HeroConfTable.Instance.GetRecord(heroId) is not { } hero) return;
        Hero = hero;
        TextHeroName.Text = hero.ShownName;
        HeroAvatar.Load(HeroGraphic, hero);
        Show(hero);
    }

    public void BuildAddAttrItem(PlayerBackpackAttr attrType, float attrVal, Transform parentTrans)
    {
        var line = PlayerAttrItemInfoGo.CopyTo(parentTrans);
        line.SceneObject.SetActive(true);
        line.SetAttrData((int)attrType, attrVal);
    }

    public override void OnUIStart()
    {
        PopIn(WindowTransform);
        var (figure, place) = (HeroGraphic.Transform, HeroGraphic.Transform.AnchoredPosition);
        figure.AnchoredPosition = place + new Vector2(0, DropHeight);
        figure.TweenAnchoredPosition(place, .35f);
        LoadContent(codeAtWake);
    }

    /// <summary>"owned/needed", the first in red while it is too little.</summary>
    protected static string CostText(long owned, long needed) =>
        owned < needed ? $"<color=#FF0000>{owned}</color>/{needed}" : $"{owned}/{needed}";

    protected abstract void Show(HeroConf hero);

    /// <summary>Says why the hero can't rise at that price.</summary>
    protected void RefuseShort(string usualKey, params ReadOnlySpan<(int Category, int ItemId, long Count)> price)
    {
        var hasItAll = Hero?.Owned != null && Purse.CanPay(price);
        UiUtil.ShowRefusalOfKey(hasItAll ? LanguageKeysConst.ui_text_hint_server_cannot_charge : usualKey);
    }

    /// <summary>Call on waking. It empties the opener's field, which no later window of the kind may find filled.</summary>
    protected void TakeHero(ref int heroCode)
    {
        (codeAtWake, heroCode) = (heroCode, 0);
        CloseOn(ButtonClose);
    }

    /// <summary>Fills a parent with a line for each.</summary>
    protected void ShowBonuses(IEnumerable<AttrBonus<PlayerBackpackAttr>> bonuses, Transform parent)
    {
        UiUtil.RemoveAllChildren(parent, immediate: true);
        foreach (var (attr, value) in bonuses) BuildAddAttrItem(attr, value, parent);
    }

    /// <summary>The hero jumps in a pillar of light.</summary>
    protected void Celebrate()
    {
        UiUtil.Restart(upEffectGo);
        HeroGraphic.Play("cheer", track: 1);
    }
}
