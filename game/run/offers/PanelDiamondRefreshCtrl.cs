using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Asks whether diamonds may make up for the notes that are missing for a refresh of the storage box, or for a dish.</summary>
public sealed class PanelDiamondRefreshCtrl : RunSubPanel
{
    public Transform RootTransform = null!;
    public Button ButtonRefresh = null!;
    public Button ButtonClose = null!;
    public Label TextCost = null!;
    public Image ImageStorageItemRefresh = null!;
    public Image ImageSkillIcon = null!;

    int diamonds;
    SkillConf? dish;
    Action? serveDish;

    /// <summary>Without a skill it is about the storage box. The caller has seen to it that the player has the diamonds.</summary>
    public void ShowCostHint(int cost, UIBackPackBattleRoundHome battleRoundHome, SkillConf? skillConf = null, Action? callback = null)
    {
        (diamonds, dish, serveDish) = (cost, skillConf, callback);
        TextCost.Text = cost.ToString(CultureInfo.InvariantCulture);
        battleRoundHome.Money.ShowDiamonds(true);
        ImageStorageItemRefresh.SceneObject.SetActive(dish == null);
        PictureRequest.Replace(ImageSkillIcon, dish?.IconPath);
        Open(isAsked: true);
    }

    protected override void OnWake()
    {
        ButtonClose.OnTap(Decline);
        ButtonRefresh.OnTap(Pay);
    }

    protected override void OnEnable() => PopIn(RootTransform);

    void Decline()
    {
        Hide();
        if (dish == null) RoundHome.Money.ShowDiamonds(false);
    }

    void Pay()
    {
        if (dish == null && diamonds <= 0) return;
        Hide();
        RoundHome.Money.SpendDiamonds(diamonds, dish != null);
        RoundHome.Money.Spend(CurrentRun.Instance.Notes);
        if (dish == null) RoundHome.Box.Refill();
        else serveDish?.Invoke();
    }
}
