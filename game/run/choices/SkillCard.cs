namespace Zolm.Logic.Ui.Battle;

/// <summary>What the cards of skills and of dishes share: words, and the colour and stars of the quality.</summary>
public abstract class SkillCard : Component
{
    public Image ImageIcon = null!;
    public Label TextName = null!;
    public Label TextDesc = null!;
    public Button ButtonGet = null!;
    public MultiImage MultiImageTitleQualityBg = null!;
    public MultiImage? MultiImageItemQualityBg;
    public FontMultiColor FontMultiColorDesc = null!;
    public SceneObject star1Go = null!;
    public SceneObject star2Go = null!;
    public SceneObject star3Go = null!;

    protected SkillConf Skill { get; private set; } = null!;

    public SkillConf GetSkillConf() => Skill;

    protected void Show(int skillId)
    {
        Skill = SkillConfTable.Instance.GetRecord(skillId) ?? throw new ArgumentException($"No skill has the code {skillId}");
        (TextName.Text, TextDesc.Text) = (Skill.LocalName, Skill.MarkedDescription);
        MultiImageTitleQualityBg.SetImageIndex(Skill.QualityIndex);
        MultiImageItemQualityBg?.SetImageIndex(Skill.QualityIndex);
        FontMultiColorDesc.SetColorIndex(Skill.QualityIndex);
        star1Go.SetActive(Skill.Quality > 0);
        star2Go.SetActive(Skill.Quality > 1);
        star3Go.SetActive(Skill.Quality > 2);
        SceneObject.SetActive(true);
    }
}
