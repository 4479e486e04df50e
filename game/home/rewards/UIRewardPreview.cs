namespace Zolm.Logic.Ui;

/// <summary>What a chest holds, or held.</summary>
public sealed partial class UIRewardPreview : RewardListPanel
{
    static readonly PerWorld<Handover> left = new(() => new());
    static readonly PerWorld<(string ConditionKey, int Chest)> shown = new(() => ("", 0));

    public Label TextCondition = null!;

    /// <summary>One for each chest of a stage.</summary>
    public MultiImage Shut = null!;

    public static ref string[]? Rewards => ref left.Value.Texts;

    protected override Handover Left => left.Value;

    /// <summary>Shows rewards written as "category:item:count" and, by the key of its text, how one comes by them.</summary>
    /// <param name="chest">The one of a stage's chests that holds them, from 0.</param>
    public static void OpenUIForRewards(string[]? rewardsStr, string condition = "", int chest = 0)
    {
        (Rewards, shown.Value) = (rewardsStr, (condition, chest));
        UIManager.OpenUIAsync<UIRewardPreview>();
    }

    public override void OnUIAwake()
    {
        base.OnUIAwake();
        var (condition, chest) = shown.Value;
        TextCondition.Text = condition == "" ? "" : LanguageTextManager.GetText(condition) ?? "";
        Shut.SetImageIndex(chest);
        shown.Value = ("", 0);
    }
}
