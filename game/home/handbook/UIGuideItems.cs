/*
 * Keeps one of the handbook's three pages on show. A tap on a tab goes to ShowSelectedMenu, which
 * stores the number in CurrentMenu and turns it into the three flags that SetState passes to the
 * tabs. OnUIStart reads the stored number back, and OnUIDestroy resets it, so a choice lasts no
 * longer than its window.
 */
namespace Zolm.Logic.Ui;

/// <summary>The handbook: an album with a sticker for every item that the player has met.</summary>
public sealed partial class UIGuideItems : UIPanelLogic
{
    public const int MenuItem = 0;
    public const int MenuPotion = 1;
    /// <summary>
    /// The numbers have a gap: 2 has no name here, and passing it shows the pets just as 3 does.
    /// </summary>
    public const int MenuPet = 3;

    static readonly PerWorld<int> CurrentMenu = new();

    public Button? ButtonClose;
    public Button ButtonItem = null!;
    public MultiForOneObject ButtonItemMultiForOneObject = null!;
    public Button ButtonPotion = null!;
    public MultiForOneObject ButtonPotionMultiForOneObject = null!;
    public Button ButtonPet = null!;
    public MultiForOneObject ButtonPetMultiForOneObject = null!;
    public SceneObject PanelItemGo = null!;
    public SceneObject PanelPotionGo = null!;
    public SceneObject PanelPetGo = null!;

    public override void OnUIAwake()
    {
        if (ButtonClose != null) CloseOn(ButtonClose);
        ButtonItem.OnTap(() => ShowSelectedMenu(MenuItem));
        ButtonPotion.OnTap(() => ShowSelectedMenu(MenuPotion));
        ButtonPet.OnTap(() => ShowSelectedMenu(MenuPet));
    }

    public override void OnUIStart() => ShowSelectedMenu(CurrentMenu.Value);

    public override void OnUIDestroy()
    {
        CurrentMenu.Value = MenuItem;
        UISystemNotify.SetItemGotFlyBeginPosAsDefaultPos();
    }

    /// <summary>Any number but those of items and potions shows the pets.</summary>
    public void ShowSelectedMenu(int menuType)
    {
        CurrentMenu.Value = menuType;
        // One flag comes out true for any number: 1 gives false, true, false, while 3 or -1 gives
        // false, false, true.
        SetState(menuType == MenuItem, menuType == MenuPotion, menuType is not (MenuItem or MenuPotion));
    }

    public void SetState(bool itemActive, bool potionActive, bool petActive)
    {
        ButtonItemMultiForOneObject.SetChosen(itemActive, PanelItemGo);
        ButtonPotionMultiForOneObject.SetChosen(potionActive, PanelPotionGo);
        ButtonPetMultiForOneObject.SetChosen(petActive, PanelPetGo);
    }
}
