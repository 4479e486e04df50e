using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class PanelSkillSelectCtrl
{
    /// <summary>For developers: three dishes as the trader would draw them, to choose one.</summary>
    public void ShowUI(UIBackPackBattleRoundHome roundHome) =>
        ForDevelopers(() => ShowUIChooseSkillByMeet(PanelFoodSelectCtrl.DrawMenu()));

    public void TestShowUIChooseSkillByMeet() => ForDevelopers(() => ShowUIChooseSkillByMeet([20002, 20004, 21002]));

    public void TestShowUIChooseSkillByMeetCost() => ForDevelopers(() => ShowUIChooseSkillByMeetCost("91001", [21002]));

    public void TestShowUIChooseSkillByZhuJue() => ForDevelopers(() => RoundHome.Events.OfferChoices([60001, 60005, 60008], 2));

    public void TestShowUIGetSkillsByChest() => ForDevelopers(() => ShowUIGetSkillsByChest(1, [20002, 20004], gotDirectly: true));
}
