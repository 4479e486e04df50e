/*
 * Loads an item's template, places a copy at the start point for its attack type and lets
 * BackPackItemAttackEffectCtrl animate it. ShowAttackAnimation checks the item and starts the
 * load; Launch runs in the callback and picks the points. The copy destroys itself at the end, so
 * nothing is tracked here.
 */
namespace Zolm.Logic.Ui;

/// <summary>Sends a copy of an item against one side of a fight. No event of the replay asks for that.</summary>
public sealed class BackPackItemAttackEffectManagerCtrl : Component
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

    public float GetRandomHeight() => Chance.ForLooks.Range(paoWuXianHeightRateMin, paoWuXianHeightRateMax);

    public float GetRandomDuration() => Chance.ForLooks.Range(durationMin, durationMax);

    public void ShowAttackAnimation(int itemId, bool attackTargetSideLeft, Vector3 beginPos)
    {
        // Unknown items and bags have no attack to show.
        if (BackpackItemConfTable.Instance.GetRecord(itemId) is not { } row || BackpackItemConfUtil.IsBag(row)) return;
        KeptAssets.Load<SceneObject>(BackpackItemConf.TemplateFolder + row.Template, template =>
        {
            // The load can finish after this component is gone, or without a template; then
            // nothing is launched.
            if (this != null && template != null) Launch(template.CopyTo(Transform, row.Template), row, attackTargetSideLeft, beginPos);
        });
    }

    // An item without a board touches nothing and cannot be dragged.
    void Launch(SceneObject copy, BackpackItemConf row, bool toLeft, Vector3 beginPos)
    {
        var item = BackPackItemGeZiCtrl.On(copy.Transform)!;
        item.ItemId = row.Id;
        BackPackGeZiUtil.SetBackpackItemQianRuKongsShowState(item.Root, show: false);
        // All three points lie on the side that is attacked, not on the attacker's.
        var (hit, shot, slash) = toLeft
            ? (leftSideEndAttackPointTransform, LeftSideShotPointTransform, LeftSideKanPointTransform)
            : (rightSideEndAttackPointTransform, RightSideShotPointTransform, RightSideKanPointTransform);
        (item.Root.Position, var end) = row.AttackAnimationType switch
        {
            BackPackItemAttackEffectCtrl.AttackAnimationTypeKan => (slash.Position, hit.Position),
            BackPackItemAttackEffectCtrl.AttackAnimationTypeArrowShot => (shot.Position, shot.Position),
            _ => (beginPos, hit.Position),
        };
        // Added only after the item is placed, because the arc's top is worked out from the copy's
        // position at that moment. Duration and height are drawn afresh for each attack.
        copy.AddComponent<BackPackItemAttackEffectCtrl>()
            .ShowAttackAnimation(row, item.GetComponent<SpriteRenderer>()!, end, GetRandomDuration(), GetRandomHeight(), toLeft);
    }
}
