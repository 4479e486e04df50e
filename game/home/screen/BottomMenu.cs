/*
 * Drives the tabs of the home screen: Bind ties each button to Choose, and Choose either passes on
 * to Show or tells the player that the page isn't open. Show goes over the whole table, so
 * choosing one tab also resets the looks and hides the pages of the others.
 */
namespace Zolm.Logic.Ui;

/// <summary>The five tabs at the bottom of the home screen. One without a page says that it is not open.</summary>
sealed class BottomMenu(UIGameHome home)
{
    /// <summary>
    /// The table is read from the home screen's fields during construction, so those have to be set
    /// before then.
    /// </summary>
    readonly Tab[] tabs =
    [
        new(UIGameHome.MenuShop, home.ButtonMenuShop, home.MenuShopRect, home.ButtonStateCtrlShop, home.PanelShopGo),
        new(UIGameHome.MenuHero, home.ButtonMenuHero, home.MenuCardRect, home.ButtonStateCtrlHero, home.PanelHeroGo),
        new(UIGameHome.MenuHome, home.ButtonMenuHome, home.MenuHomeRect, home.ButtonStateCtrlHome, home.PanelHomeGo),
        new(UIGameHome.MenuTrain, home.ButtonMenuTrain, home.MenuTrainRect, home.ButtonStateCtrlTrain, home.PanelTrainGo),
        new(UIGameHome.MenuActivity, home.ButtonMenuActivity, home.MenuActivityRect, home.ButtonStateCtrlActivity, home.PanelActivityGo),
    ];

    public void Bind()
    {
        foreach (var tab in tabs) tab.Button.OnTap(() => Choose(tab));
    }

    /// <summary>Chooses one tab and shows its page alone.</summary>
    public void Show(string name, bool isAnimated)
    {
        // The tabs share the bar equally, so a bar 1000 wide gives each of the five 200. The width
        // is read anew on each call, and so follows a bar that has been resized.
        var width = home.LayoutGroupBottomButtons.Transform.Width / tabs.Length;
        foreach (var tab in tabs)
        {
            var size = tab.Cell.SizeDelta with { X = width };
            if (isAnimated) tab.Cell.TweenSizeDelta(size, .3f);
            else tab.Cell.SizeDelta = size;
            // A name that matches no tab would leave none selected and hide every page.
            tab.Look.SetButtonState(tab.Name == name, isAnimated);
            tab.Page?.SetActive(tab.Name == name);
        }
    }

    void Choose(Tab tab)
    {
        // A tab without a page leaves the current tab and page as they are.
        if (tab.Page != null) Show(tab.Name, isAnimated: true);
        else UiUtil.ShowHintInfoNotOpenPleaseLookingForward();
    }

    sealed record Tab(string Name, Button Button, Transform Cell, MainHomeBottomButtonStateCtrl Look, SceneObject? Page);
}
