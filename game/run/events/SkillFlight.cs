namespace Zolm.Logic.Ui;

/// <summary>A skill's picture flies to where the skill shows its effect.</summary>
static class SkillFlight
{
    const int Nowhere = -1;
    const int ToBuilding = 1;
    const int ToLevelBar = 2;

    /// <summary>A skill that changes nothing that could be seen there doesn't fly.</summary>
    public static void Show(SkillConf skill, Vector3 from, Vector3 to)
    {
        if (skill.Icon == "" || skill is { Effects: [], AddPlayerAttrs: [], FlyToPos: not ToLevelBar }) return;
        KeptAssets.Load<Sprite>(skill.IconPath, icon => UiUtil.ShowIconFlyEffect(icon, 0, 1, from, to, 0));
    }

    /// <summary>For a skill that has just taken effect: it sets out a moment later, to the place that its row names.</summary>
    public static void ShowSoon(UIBackPackBattleRoundHome home, SkillConf skill, Vector3 from)
    {
        if (skill.FlyToPos == Nowhere) return;
        var building = BWarBattleUnitPosManager.Instance.GetLastOperBuildingTransform();
        Timer.Instance.AddTimerTask(.2f, () =>
        {
            if (home != null) Show(skill, from, Target(home, skill, building));
        });
    }

    static Vector3 Target(UIBackPackBattleRoundHome home, SkillConf skill, Transform? building)
    {
        if (skill.FlyToPos == ToBuilding && building != null) return BWar.ToUIWorldPos(building.Position);
        if (skill.FlyToPos == ToLevelBar) return home.EventSelectCtrl.LevelExpAnimationCtrl.SliderExp.Transform.Position;
        if (skill.Icon is UIBackPackBattleRoundHome.TagStringHp or UIBackPackBattleRoundHome.TagStringMaxHP)
            return BWar.Instance.PlayerHpBarCtrl.HpFlyToPosTransform.Position;
        return home.ButtonPlayerProfile.Transform.Position;
    }
}
