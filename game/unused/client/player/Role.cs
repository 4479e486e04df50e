namespace Zolm.Role;

public sealed partial class Role
{
    static readonly PerWorld<int?> RealNameVerify = new();

    static readonly PerWorld<int?> PrivacyGuide = new();

    public static int FinishRealNameVerify => RealNameVerify.Value ??= PlayerDataService.Instance.GetFinishRealNameVerifyValue();

    public static int FinishPrivacyGuide => PrivacyGuide.Value ??= PlayerDataService.Instance.GetFinishPrivacyGuideValue();

    public static long GetCoin() => ItemDataService.Instance.GetCoin();

    public static long GetDiamonds() => ItemDataService.Instance.GetDiamonds();

    public static long GetLotteryTickets() => ItemDataService.Instance.GetLotteryTickets();

    public static long GetExp() => ItemDataService.Instance.GetExp();

    public static long GetTiLi() => ItemDataService.Instance.GetTiLi();

    public static int GetMaxTiLi() => ConstConfTable.GetInt(ConstConf.MaxTiLi);

    public bool IsUsingSkin(string skinHero) => skinHero == head;

    public bool IsOwnSkin(string skinHero) => IsUsingSkin(skinHero) || ItemDataService.Instance.HasHero(skinHero);

    public ProtoPlayerTaskItemRecord? GetTaskItemStateRecord(string taskId) => _taskDataDict.GetValueOrDefault(taskId);

    public bool HasTaskAbleToClaim() => _taskDataDict.Values.Any(task => task.Progress >= task.Condition && !task.Claimed);

    public void MarkTaskClaimed(string taskId) => GetTaskItemStateRecord(taskId)?.Claimed = true;
}
