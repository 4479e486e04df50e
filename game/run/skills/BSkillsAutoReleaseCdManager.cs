namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>Holds the hero's skills that cast themselves, as components on its own object.</summary>
public sealed class BSkillsAutoReleaseCdManager : Component
{
    public void ClearLastSkills()
    {
        foreach (var release in GetComponents<BSkillAutoReleaseCdCtrl>()) release.DestroyNow();
    }

    public void AddAutoReleaseSkill(BUnitCtrl casterUnit, int skillId, float defaultCd) =>
        SceneObject.AddComponent<BSkillAutoReleaseCdCtrl>().SetAutoReleaseSkill(casterUnit, skillId, defaultCd);
}
