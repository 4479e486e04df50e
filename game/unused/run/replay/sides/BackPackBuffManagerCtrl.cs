namespace Zolm.Logic.Ui;

public sealed partial class BackPackBuffManagerCtrl
{
    public BackpackAttr testAttr = BackpackAttr.Empower;

    public void TestAnimation() => AppSetting.ForDevelopers(() =>
        ShowBuff(BackpackAttr.Empower + Chance.ForLooks.Range(0, AttrPictures.Pictures.Length), Chance.ForLooks.Range(1, 200), true));

    public void TestAnimation2() => ShowTestAttr(Chance.ForLooks.Range(1, 30), leftSide: true);

    public void TestAnimation3() => ShowTestAttr(0, leftSide: true);

    public void TestAnimation4() => ShowTestAttr(Chance.ForLooks.Range(1, 30), leftSide: false);

    public void TestAnimation5() => ShowTestAttr(0, leftSide: false);

    void ShowTestAttr(int value, bool leftSide) => AppSetting.ForDevelopers(() => ShowBuff(testAttr, value, leftSide));
}
