namespace Zolm.Logic.Ui;

public sealed partial class TalentAttrManagerCtrl
{
    BattleAttr testAttr = BattleAttr.BattleAttrLuck;

    public void TestAnimation()
    {
        var cards = BattleAttrCardConfTable.Instance.List;
        testAttr = (BattleAttr)Chance.ForLooks.OneOf(cards).AttrId;
        ShowTalentAttr(testAttr, Chance.ForLooks.Range(1, 200), false);
    }

    public void TestAnimation2() => ShowTalentAttr(testAttr, Chance.ForLooks.Range(1, 30), false);

    public void TestAnimation3() => ShowTalentAttr(testAttr, 0, false);

    public void TestAnimation4() => TestAnimation2();

    public void TestAnimation5() => TestAnimation3();
}
