namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// The camp: plots for buildings and places for companions and pets, who fight from where they stand and are never attacked.
/// A unit is the child of its place, so a place without a child is free.
/// </summary>
public sealed partial class BWarBattleUnitPosManager : Component
{
    const string BuildEffect = "e_build_change_by_worker4";

    static readonly PerWorld<BWarBattleUnitPosManager> instance = new();

    public Transform[] BuildingPosList = [];
    public Transform[] HeroPosList = [];
    public BUnitCtrl BattleUnitTemplateGo = null!;

    /// <summary>Takes all companions and pets for whom no place is left; they stand between the two corners.</summary>
    public Transform? extraPosParent;

    public Transform extraPosForHeroPet1 = null!;
    public Transform extraPosForHeroPet2 = null!;

    readonly List<BUnitCtrl> units = [];
    Transform? lastChanged;

    /// <summary>There from the first run on; see <see cref="BattleScene"/>.</summary>
    public static BWarBattleUnitPosManager Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>In the order of their coming.</summary>
    public IReadOnlyList<BUnitCtrl> Units => units;

    public void OnExitBattle() => Dismiss();

    public Transform? FindEmptySlotForBuilding() => BuildingPosList.FirstOrDefault(IsFree);

    public Transform? FindEmptySlotForHeroOrPet() => HeroPosList.FirstOrDefault(IsFree) ?? extraPosParent;

    public void DoBuildANewBuilding(BuildingCategory buildingCategory, int level)
    {
        if (FindEmptySlotForBuilding() is not { } plot)
        {
            LogUtil.Error("没有空闲的位置建筑");
            UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_no_free_plot);
        }
        else if (BattleBuildingUtil.GetBuildingConf(buildingCategory, level) is { } row) Add(row, plot, plot.Position);
    }

    /// <summary>Raises an own building by a level; any other unit stays as it is.</summary>
    public void DoUpgradeBuildLevel(BUnitCtrl bUnitCtrl)
    {
        if (!bUnitCtrl.IsOurBuildingAbleToUpgrade()) return;
        var (kind, level) = (KindOf(bUnitCtrl), bUnitCtrl.GetHeroConf()!.Level + 1);
        if (BattleBuildingUtil.GetBuildingConf(kind, level) is { } next) Become(bUnitCtrl, next, bUnitCtrl.Transform);
        else LogUtil.Error("Bug: not found build next level {0}-{1}", (int)kind, level);
    }

    /// <summary>Draws one of the units that can grow, and upgrades it.</summary>
    public void DoRandomUpgradeBuildOrHeroOrPet(
        bool onlySpecifiedSubCategory, HeroCategory subCategory, bool onlySpecifiedBuildingCategory, BuildingCategory buildCategory)
    {
        var candidates = units.FindAll(unit =>
            (unit.IsBuilding() ? unit.IsOurBuildingAbleToUpgrade() : unit.GetHeroConf()!.MonsterLevelDataRef != "")
            && (!onlySpecifiedSubCategory || unit.GetHeroConf()!.SubCategory == subCategory)
            && (!onlySpecifiedBuildingCategory || subCategory != HeroCategory.Building || IsBuildingOf(unit, buildCategory)));
        if (candidates.Count > 0) DoUpgradeBuildLevel(Chance.OneOf(candidates));
    }

    /// <summary>Turns all buildings of other kinds into this kind, or one of them.</summary>
    public void DoReplaceBuildingsToOtherBuilding(BuildingCategory buildingCategory, bool all)
    {
        var others = units.FindAll(unit => IsBuildingOtherThan(unit, buildingCategory));
        if (!all && others.Count > 0) others = [Chance.OneOf(others)];
        foreach (var unit in others) DoReplaceBuildingToOtherBuilding(unit, buildingCategory);
    }

    /// <summary>It keeps its level, as far as the new kind has that.</summary>
    public void DoReplaceBuildingToOtherBuilding(BUnitCtrl bUnitCtrl, BuildingCategory buildingCategory)
    {
        var level = Math.Min(bUnitCtrl.GetHeroConf()!.Level, BattleBuildingUtil.GetBuildingMaxLevel(buildingCategory));
        if (BattleBuildingUtil.GetBuildingConf(buildingCategory, level) is { } row) Become(bUnitCtrl, row, bUnitCtrl.Transform);
    }

    public void DoSummonHeroOrPet(int summonCount, bool pet)
    {
        for (var i = 0; i < summonCount; i++)
        {
            if (FindEmptySlotForHeroOrPet() is not { } place)
            {
                LogUtil.Error("没有可用的空闲位置！");
                return;
            }
            if (HeroConfTable.Instance.GetRecord(SelectLevelOneHeroOrPetIdByWeight(pet)) is { } row)
                Add(row, place, place == extraPosParent ? SpareSpot() : place.Position);
        }
    }

    /// <summary>Draws the code of a pet or companion; 0 if there is none.</summary>
    public int SelectLevelOneHeroOrPetIdByWeight(bool pet) => BackPackForgeUtil.SelectOneRandomWeightedItemIntValue(
        HeroConfTable.Instance.List
            .Where(row => row.SubCategory == (pet ? HeroCategory.Pet : HeroCategory.TeamMember) && row is { SummonWeight: > 0, Level: 1 })
            .ToDictionary(row => row.Code, row => row.SummonWeight));

    /// <summary>How often a building of a kind could still be built or raised.</summary>
    public int StepsLeftFor(BuildingCategory kind)
    {
        var top = BattleBuildingUtil.GetBuildingMaxLevel(kind);
        return top * BuildingPosList.Count(IsFree)
            + units.Where(unit => IsBuildingOf(unit, kind)).Sum(unit => top - unit.GetHeroConf()!.Level);
    }

    public bool HasOtherBuildingExceptCategory(BuildingCategory buildingCategory) =>
        units.Exists(unit => IsBuildingOtherThan(unit, buildingCategory));

    /// <summary>The longest range among the buildings of a kind; 0 without one.</summary>
    public float GetBuildingAtkMaxRadius(BuildingCategory category)
    {
        var longest = 0f;
        foreach (var unit in units)
            if (IsBuildingOf(unit, category)) longest = Math.Max(longest, unit.GetAtkRange());
        return longest;
    }

    public void ShowBuildingBuildEffect(Transform posTransform) => BattleEffects.Show(BuildEffect, posTransform.Position);

    public void ShowSummonOkEffect(HeroCategory subCategory, Vector3 pos) => BattleEffects.Show(subCategory switch
    {
        HeroCategory.Pet => "new_e_summon_pet",
        HeroCategory.TeamMember => "new_e_summon_hero",
        _ => "new_e_fullscreen_yellowwave_blast",
    }, pos);

    /// <summary>The place or unit where something was last built, changed or summoned.</summary>
    public Transform? GetLastOperBuildingTransform() => lastChanged.OrNull();

    protected override void OnWake() => Instance = this;

    static bool IsFree(Transform place) => place.ChildCount == 0;

    static BuildingCategory KindOf(BUnitCtrl building) => building.GetHeroConf()!.BuildingCategory;

    static bool IsBuildingOf(BUnitCtrl unit, BuildingCategory kind) => unit.IsOurBuilding() && KindOf(unit) == kind;

    static bool IsBuildingOtherThan(BUnitCtrl unit, BuildingCategory kind) => unit.IsOurBuilding() && KindOf(unit) != kind;

    Vector3 SpareSpot()
    {
        var (corner, opposite) = (extraPosForHeroPet1.Position, extraPosForHeroPet2.Position);
        return new Vector3(Chance.Range(corner.X, opposite.X), 0, Chance.Range(corner.Z, opposite.Z));
    }

    void Add(HeroConf row, Transform place, Vector3 position)
    {
        var unit = BattleUnitTemplateGo.CopyTo(place, row.Appearance);
        unit.Transform.Position = position;
        unit.SceneObject.SetActive(true);
        units.Add(unit);
        Become(unit, row, place);
    }

    void Become(BUnitCtrl unit, HeroConf row, Transform changed)
    {
        unit.SetUnMovableHeroInfo(false, row, true);
        (unit.Legion, lastChanged) = (UnitLegion.Own, changed);
        if (row.SubCategory == HeroCategory.Building) ShowBuildingBuildEffect(unit.Transform);
        ShowSummonOkEffect(row.SubCategory, unit.Transform.Position);

        var size = BattleUnitTemplateGo.Transform.LocalScale;
        unit.Transform.StopTweens();
        unit.Transform.LocalScale = size * .2f;
        unit.Transform.TweenScale(size, .6f).Eased(Ease.OutBack);
    }

    // The scene outlives the run; its allies don't.
    void Dismiss()
    {
        foreach (var unit in units) unit.SceneObject.DestroyNow();
        units.Clear();
        lastChanged = null;
    }
}
