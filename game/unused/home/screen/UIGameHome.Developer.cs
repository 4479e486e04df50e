using System.Globalization;
using Zolm.Logic.Ui.MockServer;
using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui;

// For a developer to bind to a button. They write the local store, so without the developer switch they do nothing.
public sealed partial class UIGameHome
{
    public int TestMainStageLevelId = 2;

    public void TestAddCoin() => Grant(ItemConf.Coin, 100_000);

    public void TestAddDiamond() => Grant(ItemConf.Money, 10_000);

    public void TestAddSoulStone() => Grant(ItemConf.SoulStone, 10_000);

    public void TestSetMainStageLevel() => ForDevelopers(() =>
    {
        var run = MockDb.getPlayerBackpackData();
        run.pveMaxStageCode = TestMainStageLevelId.ToString(CultureInfo.InvariantCulture);
        MockDb.SavePlayerBackpackBean(run);
        BackpackDataService.LatestBackpackData?.PveMaxStageCode = run.pveMaxStageCode;
    });

    public void TestClearNewFunctionData() => ForDevelopers(() => MockDb.ChangePlayer(player => player.OpenedFunctions.Clear()));

    public void TestOpenNewFunction() => ForDevelopers(() => UINewFunctionOpenHint.ShowUI(NewFunctionOpenConf.f_card));

    public void TestOpenNewFunction2() => PopAsAfterBattle(BWar.BattleWon);

    public void TestOpenNewFunction3() => PopAsAfterBattle(BWar.BattleLost);

    static void Grant(int currency, long count) => ForDevelopers(() => UIGmTool.Grant(currency, count));

    static void PopAsAfterBattle(int result) => ForDevelopers(() =>
    {
        BWar.LastBattleResultTypeForFunctionOpenCheck = result;
        NewFunctionUtil.AutoPopNewFunctionUIOrPayGiftPackage();
    });
}
