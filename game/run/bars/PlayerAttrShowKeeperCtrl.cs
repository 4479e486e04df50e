using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Keeps a label showing the run's power or defence. While the hero has none from the run, its ground hides it.</summary>
public sealed class PlayerAttrShowKeeperCtrl : Component
{
    const int Power = 1;
    const int Defence = 2;

    /// <summary>1 for power, 2 for defence.</summary>
    public int keeperType;

    public Label TextVal = null!;
    public CanvasGroup? Ground;

    float shown = -1;

    protected override void OnUpdate()
    {
        if (keeperType is not (Power or Defence) || BWar.Instance.BattleRoundHome?.unitDataPlayer is not { } player) return;
        var (attribute, value) = keeperType == Power
            ? (BattleAttrPowerFactor, player.GetAttrVal(BattleAttrPowerFactor))
            : (BattleAttrDefense, player.GetDefense());
        if (value == shown) return;
        shown = value;
        Ground?.Alpha = value == (keeperType == Power ? 1 : 0) ? 0 : 1;
        TextVal.Text = BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(attribute, value);
    }
}
