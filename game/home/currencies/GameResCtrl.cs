namespace Zolm.Logic.Ui;

/// <summary>The currency bar. While it is shown, what the player gains flies to it. A template may leave out any currency.</summary>
public sealed class GameResCtrl : ComponentBase, ICurrencyBar
{
    public Label? TextDiamond;
    public Label? TextCoin;
    public Label? TextTiLi;
    public Label? TextSoulStone;
    public Label? TextZhiBi;
    public Label? TextAdvPoint;

    public Button? ButtonIconDiamond;
    public Button? ButtonIconCoin;
    public Button? ButtonIconTiLi;
    public Button? ButtonSoulStone;
    public Button? ButtonIconZhiBi;
    public Button? ButtonIconAdvPoint;

    public ResSubAnimationCtrl? DiamondSubAnimationCtrl;
    public ResSubAnimationCtrl? CoinSubAnimationCtrl;
    public ResSubAnimationCtrl? TiLiSubAnimationCtrl;
    public ResSubAnimationCtrl? SoulStoneSubAnimationCtrl;
    public ResSubAnimationCtrl? ZhiBiSubAnimationCtrl;
    public ResSubAnimationCtrl? AdvPointSubAnimationCtrl;

    public Canvas? AdvPointCanvas;

    /// <summary>On the home screen, the diamond keeps its plus and leads to the shop.</summary>
    public bool EnableDiamondAdd;

    public bool forceNotShowAdvPoint = true;

    bool? showsAdvPoints;

    // A run's notes have no counter: the run writes their text itself.
    Dictionary<int, CurrencyCounter> Counters => field ??= new()
    {
        [ItemConf.Money] = new(ButtonIconDiamond, TextDiamond, DiamondSubAnimationCtrl),
        [ItemConf.Coin] = new(ButtonIconCoin, TextCoin, CoinSubAnimationCtrl),
        [ItemConf.Hp] = new(ButtonIconTiLi, TextTiLi, TiLiSubAnimationCtrl),
        [ItemConf.SoulStone] = new(ButtonSoulStone, TextSoulStone, SoulStoneSubAnimationCtrl),
        [ItemConf.AdvPoint] = new(ButtonIconAdvPoint, TextAdvPoint, AdvPointSubAnimationCtrl),
    };

    bool SellsDiamonds => EnableDiamondAdd && GetComponentInParent<UIGameHome>() != null;

    /// <summary>Whether the bar has an icon for that currency, and shows it unless that is ignored.</summary>
    public bool IsItemIdAbleToFlyIn(int itemId, bool ignoreActive) =>
        IconOf(itemId) is { } icon && (ignoreActive || icon.SceneObject.ActiveInHierarchy);

    /// <summary>Where the currency's icon is in the world; zero if the bar has none.</summary>
    public Vector3 GetItemIdAbleToFlyInToPos(int itemId) => IconOf(itemId)?.Transform.Position ?? Vector3.Zero;

    /// <summary>Shows all that the player owns, at once.</summary>
    public void ForceRefreshAll()
    {
        foreach (var (itemId, counter) in Counters) counter.Show(ItemDataService.Instance.GetItemCount(itemId));
    }

    /// <summary>Overrules the edition from the next time that the bar is shown; it may be called before the bar has woken.</summary>
    public void SetShowAdvPointState(bool show) => showsAdvPoints = show;

    /// <summary>Lifts the advert points above the effects, or puts them back.</summary>
    public void SetNeedAdjustAdvPointSortingLayer(bool flag) =>
        AdvPointCanvas?.SortingLayer = flag ? SortingLayer.VFX : SortingLayer.Default;

    protected override void OnWake()
    {
        Listen(ZolmEvent.RefreshItemDisplayValue, ShowChange);
        Listen(ZolmEvent.PlayerDataReadyForReconnectToServer, ShowAfterReconnect);
        Listen<ProtoPlayerWarehouseRes>(_ => ForceRefreshAll());
        ButtonIconDiamond?.OnTap(OfferDiamonds);
        ButtonIconCoin?.Opens<UIShopCoinPackage>();
        ButtonIconTiLi?.Opens<UIPanelBuyTiLi>();
        ButtonSoulStone?.Opens<UIShopSoulStonePackage>();
        ButtonIconAdvPoint?.Opens<UIGetAdvPoint>();
    }

    protected override void OnEnable()
    {
        UISystemNotify.AddGameResCtrl(this);
        var hasAdvPoints = showsAdvPoints ?? AppSetting.IsEnablePureIAA();
        ButtonIconAdvPoint?.Transform.Parent!.SceneObject.SetActive(hasAdvPoints && !forceNotShowAdvPoint);
    }

    protected override void OnStart()
    {
        if (!SellsDiamonds && ButtonIconDiamond?.TargetImage is { } diamond) UiUtil.RemoveAllChildren(diamond.Transform, immediate: true);
        ForceRefreshAll();

        // That scene logs in while its screens are already there.
        if (LineupEditorScene.IsActive) StartTask(RefreshLater());

        IEnumerator RefreshLater()
        {
            yield return new WaitForSeconds(2.5f);
            ForceRefreshAll();
        }
    }

    protected override void OnDisable() => UISystemNotify.RemoveGameResCtrl(this);

    Button? IconOf(int itemId) => itemId == ItemConf.BattleZhiBi ? ButtonIconZhiBi : Counters.GetValueOrDefault(itemId)?.Icon;

    void OfferDiamonds()
    {
        if (SellsDiamonds) UIManager.OpenUIAsync<UIHomeShop>();
        else UiUtil.ShowHintOfKey(LanguageKeysConst.ItemDescription(ItemConf.Money));
    }

    void ShowAfterReconnect(EventData data) => ForceRefreshAll();

    void ShowChange(EventData data)
    {
        if (data is not { Param2: ItemCategoryConf.Item, Param3: int itemId, Param4: long change }) return;

        // Not the count in the event: a gain is told only when its icon lands, and the player may have spent some by then.
        Counters.GetValueOrDefault(itemId)?.ShowChange(change, ItemDataService.Instance.GetItemCount(itemId));
    }
}
