namespace Zolm.Logic.Ui;

public sealed partial class UIBackPackHelp
{
    /// <summary>Chooses the page of the next opening.</summary>
    public static void SetMenu(int menu) => CurrentMenu.Value = menu;
}
