namespace Zolm.Logic.Ui;

/// <summary>A skill as a badge in the colour of its quality. Given a bubble, it describes the skill at a tap.</summary>
public sealed class PlayerProfileSkillIconCtrl : Component
{
    /// <summary>The bubble's screen hides it while the pointer is down, so it comes a moment after the release.</summary>
    const float DescriptionDelay = .05f;

    public Image Icon = null!;
    public Image? IconFullWithBg;
    public MultiImage MultiImageQualityBg = null!;
    public Button? ButtonDesc;

    SkillConf? skill;
    ProfileSkillDescCtrl? bubble;

    public SkillConf? GetSkillConf() => skill;

    public void RefreshContent(SkillConf skillConf, ProfileSkillDescCtrl? skillDescCtrl)
    {
        (skill, bubble) = (skillConf, skillDescCtrl);
        MultiImageQualityBg.SetImageIndex(skillConf.QualityIndex);
        var isFramed = skillConf.IconWithBg == 1 && IconFullWithBg != null;
        PictureRequest.Replace(Icon, isFramed ? null : skillConf.IconPath);
        if (IconFullWithBg == null) return;
        UiUtil.LoadImageSpriteAsOriginalSize(IconFullWithBg.Transform, IconFullWithBg, isFramed ? skillConf.IconPath : null, true);
    }

    protected override void OnWake() => ButtonDesc?.OnTap(() => Timer.Instance.AddTimerTask(DescriptionDelay, Describe));

    void Describe()
    {
        if (this == null || skill == null || bubble == null) return;
        bubble.ShowHintInfo(skill.LocalDescription);
        bubble.PlaceUnder(Transform);
    }
}
