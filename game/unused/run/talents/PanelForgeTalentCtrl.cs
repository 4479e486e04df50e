using static zolm.confapi.BackpackAttr;

namespace Zolm.Logic.Ui;

/// <summary>Three talents to pick from, drawn anew up to three times in a run. The pick only closes it, and nothing opens it.</summary>
public sealed class PanelForgeTalentCtrl : Component
{
    const int Rows = 3;
    const int Redraws = 3;
    const float SecondsApart = .1f;

    static readonly IReadOnlyList<(BackpackAttr Attr, int Bonus)> Talents =
    [
        (HpMax, 50), (StaminaMax, 3), (DamageIncreasePer, 30), (Accuracy, 30), (Empower, 10), (Heat, 10), (Luck, 10), (Mana, 10),
        (Regeneration, 10), (Spikes, 10), (Vampirism, 10), (Blind, 10), (Cold, 10), (Poison, 10), (Block, 50), (HealResult, 30),
        (Crit, 30), (StaminaSpeedUpRate, 30), (DamageReducePer, 30), (CritDamageExtraPercentageRate, 30),
    ];

    public ForgeTalentItemCtrl forgeItemGo = null!;
    public Transform ForgeParentTransform = null!;
    public Button ButtonRefreshAdv = null!;
    public Label TextAdvHint = null!;

    static int RedrawsLeft => Redraws - UIBackPackBattleRoundHome.TempRoundRefreshTalentAttrCount;

    public void DoRefresh()
    {
        RefreshForgeItems();
        RefreshAdvCountHint();
    }

    /// <summary>Each row is drawn by itself, so a talent can come twice.</summary>
    public void RefreshForgeItems()
    {
        UiUtil.RemoveAllChildren(ForgeParentTransform, immediate: true);
        for (var row = 0; row < Rows; row++)
        {
            var (attr, bonus) = Chance.OneOf(Talents);
            var talent = LoadForgeTalentItem((int)attr, bonus);
            if (row == 0) continue;
            talent.SceneObject.SetActive(false);
            StartTask(DelayToShowSelectTalent(row * SecondsApart, talent));
        }
    }

    public ForgeTalentItemCtrl LoadForgeTalentItem(int attr, int val)
    {
        var talent = forgeItemGo.CopyTo(ForgeParentTransform);
        talent.RefreshContent(this, attr, val);
        return talent;
    }

    public IEnumerator DelayToShowSelectTalent(float delayTime, ForgeTalentItemCtrl talentItemCtrl)
    {
        yield return new WaitForSeconds(delayTime);
        talentItemCtrl.OrNull()?.SceneObject.SetActive(true);
    }

    public void RefreshAdvCountHint()
    {
        TextAdvHint.Text = $"{RedrawsLeft}/{Redraws}";
        TextAdvHint.SceneObject.SetActive(RedrawsLeft > 0);
        ButtonRefreshAdv.SceneObject.SetActive(RedrawsLeft > 0);
    }

    public void OnSelectTalentAttr(ForgeTalentItemCtrl talentItemCtrl)
    {
        StopAllTasks();
        foreach (var row in ForgeParentTransform.Children) row.SceneObject.SetActive(row == talentItemCtrl.Transform);
        talentItemCtrl.Transform.TweenScale(1.2f, .5f).Then(() => SceneObject.SetActive(false));
    }

    protected override void OnWake() => ButtonRefreshAdv.OnTap(() =>
    {
        if (RedrawsLeft <= 0) return;
        BWar.Instance.BattleRoundHome?.IncreaseTempRoundRefreshTalentAttrCount();
        DoRefresh();
    });

    protected override void OnStart() => DoRefresh();
}
