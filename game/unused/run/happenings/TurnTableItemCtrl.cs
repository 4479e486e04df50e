namespace Zolm.Logic.Ui.Battle;

/// <summary>One slot of the small turn table. A skill above the common quality glows.</summary>
public sealed class TurnTableItemCtrl : Component
{
    public Image ImageIcon = null!;
    public Label TextHint = null!;
    public SceneObject? qiPaoEffect;

    SkillConf? skill;

    public SkillConf? GetSkillConf() => skill;

    public void RefreshContent(int skillId)
    {
        skill = SkillConfTable.Instance.GetRecord(skillId);
        PictureRequest.Replace(ImageIcon, skill?.IconPath);
        TextHint.Text = skill?.MarkedDescription ?? "";
        qiPaoEffect?.SetActive(skill?.Quality > 1);
        SceneObject.SetActive(true);
    }
}
