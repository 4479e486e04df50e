using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class BWarBattleUnitPosManager
{
    public void OnEnterBattle() => Dismiss();

    public void DoUpgradeAllBuildings() => units.ForEach(DoUpgradeBuildLevel);

    public bool HasBuildingCategoryAbleToUpgrade() => units.Exists(unit => unit.IsOurBuildingAbleToUpgrade());

    public bool IsBuildingCategoryAbleToUpgrade(BuildingCategory buildingCategory) =>
        units.Exists(unit => IsBuildingOf(unit, buildingCategory) && unit.IsOurBuildingAbleToUpgrade());

    public void ClearLastOperBuildingTransform() => lastChanged = null;

    // For developers.
    public void BuildRandomNewBuildings(int total, int level)
    {
        for (; total > 0 && FindEmptySlotForBuilding() != null; total--)
            DoBuildANewBuilding((BuildingCategory)Chance.Range(0, Enum.GetValues<BuildingCategory>().Length), level);
    }

    public void TestBuildNew() => ForDevelopers(() => BuildRandomNewBuildings(1, Chance.Range(1, 11)));

    public void TestBuildUpgrade() => ForDevelopers(() => DoRandomUpgradeBuildOrHeroOrPet(true, HeroCategory.Building, false, default));

    public void TestBuildUpgrade2() => ForDevelopers(() => DoRandomUpgradeBuildOrHeroOrPet(false, HeroCategory.Building, false, default));

    public void TestBuildUpgrade3() => ForDevelopers(() => DoRandomUpgradeBuildOrHeroOrPet(true, HeroCategory.TeamMember, false, default));

    public void TestBuildUpgrade4() => ForDevelopers(() => DoRandomUpgradeBuildOrHeroOrPet(true, HeroCategory.Pet, false, default));

    public void TestDoSummonHeroOrPet1() => ForDevelopers(() => DoSummonHeroOrPet(1, pet: false));

    public void TestDoSummonHeroOrPet2() => ForDevelopers(() => DoSummonHeroOrPet(2, pet: false));

    public void TestDoSummonHeroOrPet3() => ForDevelopers(() => DoSummonHeroOrPet(1, pet: true));
}
