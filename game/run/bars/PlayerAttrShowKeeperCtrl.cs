using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Keeps a label showing a factor of the run's damage, or its defence, as the player's own sheet does: with what the packed items add.
/// While the hero has none, its ground hides it.
/// </summary>
public sealed class PlayerAttrShowKeeperCtrl : Component
{
    const int Power = 1;
    const int Defence = 2;
    const int AreaPower = 3;

    /// <summary>1 for the factor of single damage, 2 for defence, 3 for the factor of area damage.</summary>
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
        if (keeperType is not (Power or Defence or AreaPower) || BWar.Instance.BattleRoundHome is not { } run) return;
        run.SinkAllBattleTotalAttrsData(total);
        var (attribute, value, none) = keeperType switch
        {
            Power => (BattleAttrPowerFactor, total.GetAttrVal(BattleAttrPowerFactor), 1),
            AreaPower => (BattleAttrDistanceDamageFactor, total.GetRangeDamageRate(), 1),
            _ => (BattleAttrDefense, total.GetDefense(), 0),
        };
        if (value == shown && Change == shownChange) return;
        (shown, shownChange) = (value, Change);
        Ground?.SetActive(value != none || Change != 0);
        TextVal.Text = BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(attribute, value + Change);
        TextVal.Color = Change == 0 ? Color.White : Color.Parse(Change > 0 ? BBagPropsOverViewCtrl.Better : BBagPropsOverViewCtrl.Worse);
        BBagPropsOverViewCtrl.Outline(TextVal, isWorse: Change < 0);
    }
}
