/*
 * Shows the attributes of the current run on one page and its skills on another, with the
 * inherited sheet doing the attribute part. The sheet gets its numbers through Attributes, which
 * is overridden to read them from the run, and LoadContents adds the skill badges after the
 * inherited contents. Without a run the inherited attributes are shown and the skill list is
 * empty. SetState switches between the two pages.
 */
namespace Zolm.Logic.Ui;

/// <summary>The attributes as they stand in the run, and on a second page the skills that were taken in it.</summary>
public sealed class UIPlayerProfileBattle : AttributeSheet
{
    public const int MenuProp = 0;
    public const int MenuSkill = 1;

    public SceneObject PanelPropGo = null!;
    public SceneObject PanelSkillGo = null!;
    public Button ButtonProp = null!;
    public Button ButtonSkill = null!;
    public MultiForOneObject ButtonPropMultiForOneObject = null!;
    public MultiForOneObject ButtonSkillMultiForOneObject = null!;
    public Transform SkillParentTransform = null!;
    public SceneObject SkillIconTemplateGo = null!;
    public ProfileSkillDescCtrl SkillDescCtrl = null!;
    public SceneObject HintEmptyGo = null!;
    public SceneObject AdviceGo = null!;

    static UIBackPackBattleRoundHome? Run => BWar.Instance.BattleRoundHome;

    public override void OnUIAwake()
    {
        base.OnUIAwake();
        ButtonProp.OnTap(() => ShowSelectedMenu(MenuProp));
        ButtonSkill.OnTap(() => ShowSelectedMenu(MenuSkill));
    }

    public override void OnUIUpdate()
    {
        // A press anywhere hides the description of a skill, so it needs no close button.
        if (Pointer.IsHeld) SkillDescCtrl.SceneObject.SetActive(false);
    }

    public override void OnUIStart()
    {
        base.OnUIStart();
        // The attribute page is chosen at each start, so a panel doesn't open on the skills.
        ShowSelectedMenu(MenuProp);
    }

    public override void LoadContents()
    {
        base.LoadContents();
        LoadSkills();
    }

    public void LoadSkills()
    {
        // The old badges must be gone at once, because the child count below decides between the
        // hint and the advice; badges still waiting for removal would be counted.
        UiUtil.RemoveAllChildren(SkillParentTransform, immediate: true);
        foreach (var skillId in Run?.Skills.Codes ?? []) LoadSkillIcon(skillId);
        HintEmptyGo.SetActive(SkillParentTransform.ChildCount == 0);
        AdviceGo.SetActive(SkillParentTransform.ChildCount > 0);
    }

    /// <summary>Adds a skill's badge, unless the skill only brought money.</summary>
    public void LoadSkillIcon(int skillId)
    {
        // Skipped are an unknown id and a skill whose two lists are both empty. One entry in
        // either list is enough for a badge.
        if (SkillConfTable.Instance.GetRecord(skillId) is null or { Effects: [], AddPlayerAttrs: [] }) return;
        UiUtil.LoadSkillIconItemInParent(SkillIconTemplateGo, SkillParentTransform, skillId, SkillDescCtrl);
    }

    /// <summary>
    /// Any value other than MenuProp shows the skills, so exactly one page is chosen.
    /// </summary>
    public void ShowSelectedMenu(int menuType) => SetState(menuType == MenuProp, menuType != MenuProp);

    public void SetState(bool propActive, bool skillActive)
    {
        ButtonPropMultiForOneObject.SetChosen(propActive, PanelPropGo);
        ButtonSkillMultiForOneObject.SetChosen(skillActive, PanelSkillGo);
    }

    protected override UnitData Attributes()
    {
        // The run writes into a UnitData made for this call, so one call's totals don't mix with
        // those of another.
        if (Run is not { } run) return base.Attributes();
        var total = new UnitData();
        run.SinkAllBattleTotalAttrsData(total);
        return total;
    }
}
