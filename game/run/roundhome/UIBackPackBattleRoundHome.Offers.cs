namespace Zolm.Logic.Ui;

// What others may ask of the run by the names that they know. The program itself asks the small classes that do it.
public sealed partial class UIBackPackBattleRoundHome
{
    /// <summary>A skill with this icon, or with <see cref="TagStringMaxHP"/>, flies to the life bar.</summary>
    public const string TagStringHp = "hp";

    public const string TagStringMaxHP = "MaxHP";

    /// <inheritdoc cref="RunCourse.Day"/>
    public int GetCurrentRound() => Course.Day;

    public void CloseBuZhenUIShop() => StartTask(Layout.CloseShop());

    public int FindOneGeZiWithNotBagItem(int[] geziList) => backPackGeZiManager.FindOneGeZiWithNotBagItem(geziList);

    public void ForceGeZiItemToSpaceIndexAndJiaoDu(int[] geziList, int[] posAndJiaoDu) =>
        backPackGeZiManager.ForceGeZiItemToSpaceIndexAndJiaoDu(geziList, posAndJiaoDu);
}
