namespace Zolm.Logic.Ui;

// The five tabs at the bottom, and their pages.
public sealed partial class UIGameHome
{
    public const string MenuShop = nameof(MenuShop);
    public const string MenuHero = nameof(MenuHero);
    public const string MenuHome = nameof(MenuHome);
    public const string MenuTrain = nameof(MenuTrain);
    public const string MenuActivity = nameof(MenuActivity);

    public LayoutGroup LayoutGroupBottomButtons = null!;

    public Button ButtonMenuShop = null!;
    public Button ButtonMenuHero = null!;
    public Button ButtonMenuHome = null!;
    public Button ButtonMenuTrain = null!;
    public Button ButtonMenuActivity = null!;

    public MainHomeBottomButtonStateCtrl ButtonStateCtrlShop = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlHero = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlHome = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlTrain = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlActivity = null!;

    public Transform MenuShopRect = null!;
    public Transform MenuCardRect = null!;
    public Transform MenuHomeRect = null!;
    public Transform MenuTrainRect = null!;
    public Transform MenuActivityRect = null!;

    public SceneObject? PanelShopGo;
    public SceneObject? PanelHeroGo;
    public SceneObject PanelHomeGo = null!;
    public SceneObject? PanelTrainGo;
    public SceneObject? PanelActivityGo;

    /// <summary>The page with which the screen opens.</summary>
    public static string DefaultMenu { get; set; } = MenuHome;

    MenuTab[] Tabs => field ??=
    [
        new(MenuShop, ButtonMenuShop, MenuShopRect, ButtonStateCtrlShop, PanelShopGo),
        new(MenuHero, ButtonMenuHero, MenuCardRect, ButtonStateCtrlHero, PanelHeroGo),
        new(MenuHome, ButtonMenuHome, MenuHomeRect, ButtonStateCtrlHome, PanelHomeGo),
        new(MenuTrain, ButtonMenuTrain, MenuTrainRect, ButtonStateCtrlTrain, PanelTrainGo),
        new(MenuActivity, ButtonMenuActivity, MenuActivityRect, ButtonStateCtrlActivity, PanelActivityGo),
    ];

    /// <summary>Chooses one tab and shows its page alone.</summary>
    public void SetMenuStateActive(string menuActive, bool showAnimation)
    {
        var width = LayoutGroupBottomButtons.Transform.Width / Tabs.Length;
        foreach (var tab in Tabs)
        {
            var size = tab.Cell.SizeDelta with { X = width };
            if (showAnimation) tab.Cell.TweenSizeDelta(size, .3f);
            else tab.Cell.SizeDelta = size;
            tab.Look.SetButtonState(tab.Key == menuActive, showAnimation);
            tab.Page?.SetActive(tab.Key == menuActive);
        }
    }

    void BindMenu()
    {
        foreach (var tab in Tabs) tab.Button.OnTap(() => Choose(tab));
        SetMenuStateActive(DefaultMenu, showAnimation: false);
    }

    void Choose(MenuTab tab)
    {
        if (tab.Page != null) SetMenuStateActive(tab.Key, showAnimation: true);
        else UiUtil.ShowHintInfoNotOpenPleaseLookingForward();
    }

    sealed record MenuTab(string Key, Button Button, Transform Cell, MainHomeBottomButtonStateCtrl Look, SceneObject? Page);
}
