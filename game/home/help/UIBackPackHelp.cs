/*
 * Shows one of four help pages and marks the button that belongs to it. A tap goes to
 * ShowSelectedMenu, which stores the number in CurrentMenu and gives SetState one flag for each
 * page. OnUIStart shows the stored number, so a choice made before then decides the first page,
 * and OnUIDestroy sets it back to 0.
 */
namespace Zolm.Logic.Ui;

/// <summary>The book of help: the rules, the attributes, recommended lineups and the item catalogue.</summary>
public sealed partial class UIBackPackHelp : UIPanelLogic
{
    public const int MenuWanFa = 0;
    public const int MenuProps = 1;
    public const int MenuLiuPai = 2;
    public const int MenuTuJian = 3;

    static readonly PerWorld<int> CurrentMenu = new();

    public Button? ButtonClose;
    public Button ButtonGameWanFa = null!;
    public SceneObject ButtonGameWanFaSelectedGo = null!;
    public Button ButtonBattlePropsNormal = null!;
    public SceneObject ButtonBattlePropsSelectedGo = null!;
    public Button ButtonZhenRongNormal = null!;
    public SceneObject ButtonZhenRongSelectedGo = null!;
    public Button ButtonTuJianNormal = null!;
    public SceneObject ButtonTuJianSelectedGo = null!;
    public SceneObject PanelTuJianGo = null!;
    public SceneObject PanelWanFaGo = null!;
    public SceneObject PanelPropsGo = null!;
    public SceneObject PanelLiuPaiGo = null!;

    public override void OnUIAwake()
    {
        ButtonClose?.Clicked.Add(UIManager.CloseUI<UIBackPackHelp>);
        ButtonGameWanFa.Clicked.Add(() => ShowSelectedMenu(MenuWanFa));
        ButtonBattlePropsNormal.Clicked.Add(() => ShowSelectedMenu(MenuProps));
        ButtonZhenRongNormal.Clicked.Add(() => ShowSelectedMenu(MenuLiuPai));
        ButtonTuJianNormal.Clicked.Add(() => ShowSelectedMenu(MenuTuJian));
    }

    public override void OnUIStart() => ShowSelectedMenu(CurrentMenu.Value);

    public override void OnUIDestroy() => CurrentMenu.Value = MenuWanFa;

    /// <summary>An unknown number shows the catalogue.</summary>
    public void ShowSelectedMenu(int menuType)
    {
        // The number is stored as it came, so an unknown 9 stays 9 and would show the catalogue
        // again at OnUIStart.
        CurrentMenu.Value = menuType;
        // The last test takes whatever the first three leave over, so one flag alone is true: 2
        // gives the third, and 3, 9 or -1 the fourth.
        SetState(menuType == MenuWanFa, menuType == MenuProps, menuType == MenuLiuPai, menuType is < MenuWanFa or > MenuLiuPai);
    }

    public void SetState(bool wanFaActive, bool propActive, bool liuPaiActive, bool tuJianActive)
    {
        Show(ButtonGameWanFaSelectedGo, PanelWanFaGo, wanFaActive);
        Show(ButtonBattlePropsSelectedGo, PanelPropsGo, propActive);
        Show(ButtonZhenRongSelectedGo, PanelLiuPaiGo, liuPaiActive);
        Show(ButtonTuJianSelectedGo, PanelTuJianGo, tuJianActive);

        // Mark and page take the same flag, so a lit button can't stand beside a hidden page.
        static void Show(SceneObject mark, SceneObject page, bool isChosen)
        {
            mark.SetActive(isChosen);
            page.SetActive(isChosen);
        }
    }
}
