namespace Zolm.Logic.Ui;

/// <summary>What a chest holds, or held.</summary>
public sealed class UIRewardPreview : RewardListPanel
{
    static readonly PerWorld<Handover> left = new(() => new());
    static readonly PerWorld<string> conditionKey = new("");

    public Label TextCondition = null!;

    public static ref string[]? Rewards => ref left.Value.Texts;
    public static ref List<RewardItem>? RewardItems => ref left.Value.Items;

    protected override Handover Left => left.Value;

    /// <summary>Shows rewards written as "category:item:count" and, by the key of its text, how one comes by them.</summary>
    public static void OpenUIForRewards(string[]? rewardsStr, string condition = "")
    {
        (Rewards, conditionKey.Value) = (rewardsStr, condition);
        UIManager.OpenUIAsync<UIRewardPreview>();
    }

    /// <summary>Shows rewards in the order of the list.</summary>
    [Offered]
    public static void OpenUIForRewards(List<RewardItem>? rewards)
    {
        RewardItems = rewards;
        UIManager.OpenUIAsync<UIRewardPreview>();
    }

    public override void OnUIAwake()
    {
        base.OnUIAwake();
        TextCondition.Text = conditionKey.Value == "" ? "" : LanguageTextManager.GetText(conditionKey.Value) ?? "";
        conditionKey.Value = "";
    }
}
