namespace Zolm.Logic.Ui;

/// <summary>Sends a copy of an item against one side of a fight. No event of the replay asks for that.</summary>
public sealed partial class BackPackItemAttackEffectManagerCtrl : Component
{
    public Transform leftSideEndAttackPointTransform = null!;
    public Transform rightSideEndAttackPointTransform = null!;
    public Transform LeftSideShotPointTransform = null!;
    public Transform RightSideShotPointTransform = null!;
    public Transform LeftSideKanPointTransform = null!;
    public Transform RightSideKanPointTransform = null!;

    /// <summary>The height of an arc ("PaoWuXian"), as a share of the distance.</summary>
    public float paoWuXianHeightRateMin = .2f, paoWuXianHeightRateMax = .5f;

    public float durationMin = .5f, durationMax = .8f;
}
