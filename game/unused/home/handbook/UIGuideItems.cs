namespace Zolm.Logic.Ui;

public sealed partial class UIGuideItems
{
    /// <summary>Chooses the tab of the next opening.</summary>
    public static void SetMenu(int menu) => CurrentMenu.Value = menu;
}
