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

    /// <summary>A skill that hasn't been cast in this battle, if there is one.</summary>
    /// <param name="atBoss">Not one that only pushes: no boss gives way.</param>
    public SkillConf? FindUnused(bool atBoss) => SkillParentTransform.GetComponentsInChildren<SkillOperCtrl>()
        .GroupBy(button => button.Skill!, button => button.WasCast)
        .FirstOrDefault(casts => !casts.Contains(true) && !(atBoss && OnlyPushes(casts.Key)))?.Key;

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

    static bool OnlyPushes(SkillConf skill) => skill.Effects.Select(code => SkillEffectConfTable.Instance.Dict[code])
        .All(effect => effect is { Category: BattleSkillEffectCategory.Buff, ChangeAttrs: [] });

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
