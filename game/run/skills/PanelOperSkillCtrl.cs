namespace Zolm.Logic.Ui.Battle;

/// <summary>The bar with a button for each skill that the player casts by hand. It is filled anew for every battle.</summary>
public sealed partial class PanelOperSkillCtrl : Component
{
    static readonly PerWorld<PanelOperSkillCtrl> instance = new();

    public ProfileSkillDescCtrl? SkillDescCtrl;
    public SkillOperCtrl SkillOperIconGo = null!;
    public Transform SkillParentTransform = null!;
    public Transform RootTransform = null!;
    public ScrollView scrollRect = null!;

    /// <summary>A bar that would be wider shrinks, down to <see cref="SmallestScale"/>; beyond that its buttons scroll.</summary>
    public float MaxWidth = 660;

    /// <summary>Leaves room for more spells than any run brings.</summary>
    public float SmallestScale = .6f;

    int fittedButtons;

    /// <summary>There from the first run on; see <see cref="BattleScene"/>.</summary>
    public static PanelOperSkillCtrl Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>A skill that could have been cast for a while, if there is one.</summary>
    public SkillConf? LeftIdle => SkillParentTransform.GetComponentsInChildren<SkillOperCtrl>()
        .Select(button => button.LeftIdle).OfType<SkillConf>().FirstOrDefault();

    /// <summary>Adds a button; a skill that isn't cast by hand gets none.</summary>
    public void LoadSkill(int skillId, bool initCdReady)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) is not { SkillCategory: BattleSkillCategory.ManuallyOper } skill) return;
        var button = SkillOperIconGo.CopyTo(SkillParentTransform, $"Skill{skillId}");
        button.LoadSkill(skill, SkillDescCtrl);
        button.SetCdReadyState(initCdReady);
        button.SceneObject.SetActive(true);
    }

    public void ShowOperSkillPanelIfNeededOnBattle()
    {
        if (SkillParentTransform.ChildCount == 0) return;
        SetShowState(true);
        FitToButtons();
        scrollRect.HorizontalPosition = 0;
    }

    public void OnBattleRoundEnd()
    {
        SetShowState(false);
        SkillDescCtrl?.SceneObject.SetActive(false);
        UiUtil.RemoveAllChildren(SkillParentTransform, immediate: true);
    }

    public void SetShowState(bool show) => RootTransform.SceneObject.SetActive(show);

    protected override void OnWake()
    {
        Instance = this;
        SkillOperIconGo.SceneObject.SetActive(false);
        OnBattleRoundEnd();
    }

    protected override void OnUpdate()
    {
        if (Pointer.IsHeld) SkillDescCtrl?.SceneObject.SetActive(false);
        if (SkillParentTransform.ChildCount != fittedButtons) FitToButtons();
    }

    void FitToButtons()
    {
        fittedButtons = SkillParentTransform.ChildCount;
        if (fittedButtons == 0) SetShowState(false);
        Layout.Rebuild(SkillParentTransform);
        var width = SkillParentTransform.Width + RootTransform.Width - scrollRect.Transform.Width;
        RootTransform.Width = Math.Min(width, MaxWidth / SmallestScale);
        RootTransform.LocalScale = new Vector3(Math.Min(MaxWidth / RootTransform.Width, 1));
    }
}
