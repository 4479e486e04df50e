namespace Zolm.Logic.Ui;

/// <summary>Asks for the bought counts anew when the date changes, so that the day's gifts return without a restart.</summary>
public sealed class MidnightWatch : Component
{
    int day;

    protected override void OnWake() => day = DateUtil.dayInt();

    protected override void OnUpdate()
    {
        if (day == DateUtil.dayInt()) return;
        day = DateUtil.dayInt();
        PlayerDataService.RequestShopPayData();
    }
}
