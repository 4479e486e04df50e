namespace Zolm.Logic.Ui.Battle;

/// <summary>What the big turn table has brought. Closing it takes all of it, a punishment too.</summary>
public sealed class PanelLuckyResultHintCtrl : RunSubPanel
{
    /// <summary>The results, as they are counted in the title's looks.</summary>
    public const int Plain = 0, Punished = 1, Jackpot = 2;

    public Transform RootTransform = null!;
    public MultiForOneObject TitleMultiForOneObject = null!;
    public BattleSkillItemSelectCtrl skillItemGo = null!;
    public Transform LuckyParentTransform = null!;
    public Button ButtonClose = null!;

    public void ShowUI(int luckyIndex, IEnumerable<int> skills)
    {
        UiUtil.RemoveAllChildren(LuckyParentTransform, immediate: true);
        foreach (var skillId in skills) LoadItem(skillId);
        TitleMultiForOneObject.SetObjectIndex(luckyIndex);
        Open();
        if (luckyIndex == Jackpot) GameSoundManager.Instance.PlaySfxFightResultSoundFinal(win: true);
        else GameSoundManager.Instance.PlaySfxCardGot();
    }

    /// <summary>Adds a card, if there is such a skill.</summary>
    public void LoadItem(int skillId)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) == null) return;
        skillItemGo.CopyTo(LuckyParentTransform).RefreshContent(null, skillId, EventSkillSelectActionType.GotDirectly, 1);
    }

    public void DoGetAllSkills()
    {
        foreach (var card in LuckyParentTransform.GetComponentsInChildren<BattleSkillItemSelectCtrl>())
            RoundHome.Skills.Take(card.GetSkillConf(), card.ImageIcon.Transform.Position);
    }

    protected override void OnWake() => ButtonClose.OnTap(() =>
    {
        RoundHome.BigTurnTableCtrl.Hide();
        DoGetAllSkills();
        FinishEvent();
    });

    protected override void OnEnable() => PopIn(RootTransform);
}
