using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui;

// Operations to bind to a button while working on the run. Without the developer switch they do nothing.
public sealed partial class UIBackPackBattleRoundHome
{
    public int GenTestNeedItemId = 207;
    public int TestPlayerSelectedSkillId = 80001;

    public void TestGenToStorageSpace() => ForDevelopers(() =>
    {
        if (BackpackItemConfTable.Instance.GetRecord(GenTestNeedItemId) is { } item) Box.Put(item);
    });

    public void TestAutoEquipInitItems() => ForDevelopers(() => StartTask(new RunOpening(this).Pack([101, 102, 103, 102])));

    public void TestAddSelectedSkill() => ForDevelopers(() =>
    {
        foreach (var skill in SkillDraw.RowsOf(BattleSkillCategory.ManuallyOper).Where(skill => skill.ManualToTarget == 0))
        {
            LogUtil.Info("模拟玩家选择了技能 {0}", skill.Code);
            Skills.Take(skill, Transform.Position);
        }
    });

    public void TestAddCoin() => ForDevelopers(() => Money.Add(40, showAnimation: true));

    public void TestAddDiamond() => ForDevelopers(() => Purse.Give(ItemConf.Money, 10, LogAction.Gm, "test"));

    public void TestGotCoin() => ForDevelopers(() => Money.ShowFlight(Chance.ForLooks.Range(1, 10)));

    public void TestCostCoin() => ForDevelopers(() => PlayCostCoinFlyEffect(1));

    public void TestDoForgeRefreshAction() => ForDevelopers(() => Box.Refill());

    public void TestOnRoundEnterAfterBattle() => ForDevelopers(() => Course.BeginNight(null));

    public void ShowSkillSelectPanelTest() => ForDevelopers(() => SkillSelectCtrlZhuJue.ShowUI(this));
}
