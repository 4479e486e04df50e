using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Keeps a label showing the run's power or defence, as the player's own sheet does: with what the packed items add. While the hero
/// has none, its ground hides it.
/// </summary>
public sealed class PlayerAttrShowKeeperCtrl : Component
{
    const int Power = 1;
    const int Defence = 2;

    /// <summary>1 for power, 2 for defence.</summary>
    public int keeperType;

    public Label TextVal = null!;
    public SceneObject? Ground;

    readonly UnitData total = new();
    float shown = -1;
    float shownChange;

    /// <summary>What the dragged item would add. It is shown as if that were done, in the colour of a gain or a loss.</summary>
    public float Change { get; set; }

    protected override void OnUpdate()
    {
        if (keeperType is not (Power or Defence) || BWar.Instance.BattleRoundHome is not { } run) return;
        run.SinkAllBattleTotalAttrsData(total);
        var (attribute, value) = keeperType == Power
            ? (BattleAttrPowerFactor, total.GetAttrVal(BattleAttrPowerFactor))
            : (BattleAttrDefense, total.GetDefense());
        if (value == shown && Change == shownChange) return;
        (shown, shownChange) = (value, Change);
        Ground?.SetActive(value != (keeperType == Power ? 1 : 0) || Change != 0);
        TextVal.Text = BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(attribute, value + Change);
        TextVal.Color = Change == 0 ? Color.White : Color.Parse(Change > 0 ? BBagPropsOverViewCtrl.Better : BBagPropsOverViewCtrl.Worse);
    }
}
