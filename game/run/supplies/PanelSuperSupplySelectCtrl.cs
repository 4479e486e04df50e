namespace Zolm.Logic.Ui.Battle;

/// <summary>A golden crate with three skills: one for an advert, or none.</summary>
public sealed class PanelSuperSupplySelectCtrl : RunSubPanel
{
    public BattleSuperSupplyItemSelectCtrl supplyItem1 = null!;
    public BattleSuperSupplyItemSelectCtrl supplyItem2 = null!;
    public BattleSuperSupplyItemSelectCtrl supplyItem3 = null!;
    public Button ButtonClose = null!;
    public Transform RootTransform = null!;

    public void ShowSupply(UIBackPackBattleRoundHome battleRoundHome, int skillId1, int skillId2, int skillId3)
    {
        supplyItem1.RefreshContent(this, skillId1);
        supplyItem2.RefreshContent(this, skillId2);
        supplyItem3.RefreshContent(this, skillId3);
        Open();
        battleRoundHome.Layout.SetCleared(true);
    }

    /// <summary>Takes the skill, whose picture flies off from a place in the world.</summary>
    public void OnSelect(SkillConf skillConf, Vector3 pos)
    {
        if (!IsOpen) return;
        // First, for the skill may look for items in the backpack.
        RoundHome.Layout.SetCleared(false);
        RoundHome.Skills.Take(skillConf, pos);
        GameSoundManager.Instance.PlaySfxItemGot();
        FinishEvent();
    }

    protected override void OnWake() => ButtonClose.OnTap(FinishEvent);

    protected override void OnEnable()
    {
        GameSoundManager.Instance.PlaySfxItemGenBySupply();
        PopIn(RootTransform);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        RoundHome.Layout.SetCleared(false);
    }
}
