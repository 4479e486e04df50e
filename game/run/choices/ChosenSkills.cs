namespace Zolm.Logic.Ui;

/// <summary>The skills that a run has brought the player.</summary>
public sealed class ChosenSkills(UIBackPackBattleRoundHome home)
{
    /// <summary>In the order of their choice.</summary>
    public List<int> Codes { get; } = [];

    /// <summary>The player has chosen a skill, which flies to him from a place: it acts now, or in the battles to come.</summary>
    public void Take(SkillConf skill, Vector3 from)
    {
        Codes.Add(skill.Code);
        SkillFlight.Show(skill, from, home.ButtonPlayerProfile.Transform.Position);
        if (skill.ExecutableTimeFrameAfterSelect != 0) return;
        BWar.Instance.SkillEffectManagerCtrl.OnPlayerSelectSkill(home.unitDataPlayer, skill, from);
        LogUtil.Info("Execute skill on select {0}", skill.Code);
    }

    /// <summary>A skill that befalls the player, such as the price of a deal: it acts now and isn't kept.</summary>
    public void Suffer(int skillId, Transform? from)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) is not { } skill) return;
        BWar.Instance.SkillEffectManagerCtrl.OnPlayerSelectSkill(home.unitDataPlayer, skill, from?.Position ?? Vector3.Zero);
        if (from != null) SkillFlight.ShowSoon(home, skill, from.Position);
        LogUtil.Info("Execute event skill on select {0}", skillId);
    }
}
