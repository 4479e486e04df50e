using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class UIBattlePass
{
    /// <inheritdoc cref="GoldenPass.ForgetJourney"/>
    public static void Test1()
    {
        if (AppSetting.IsEnableDevGmDebug()) MockDb.ChangePlayer(GoldenPass.ForgetJourney);
    }
}
