namespace Zolm.Logic.Ui.Battle;

/// <summary>What the cards of skills and of dishes share: words, and the colour and stars of the quality.</summary>
public abstract class SkillCard : Component
{
    public Image ImageIcon = null!;
    public Label TextName = null!;
    public Label TextDesc = null!;

    /// <summary>What the skill is worth, large; the description then needn't repeat it.</summary>
    public Label? TextAddVal;

    public Button ButtonGet = null!;
    public MultiImage MultiImageTitleQualityBg = null!;
    public MultiImage? MultiImageItemQualityBg;
    public FontMultiColor FontMultiColorDesc = null!;
    public SceneObject star1Go = null!;
    public SceneObject star2Go = null!;
    public SceneObject star3Go = null!;

    protected SkillConf Skill { get; private set; } = null!;

    /// <summary>A skill for one item of the pack says which that is.</summary>
    protected string Words => SkillPromise.ItemRaisedBy(Skill) is { ItemId: var itemId }
        ? SkillLooks.Marked(LanguageTextManager.GetText(
            LanguageKeysConst.ui_text_run_raises_item,
            LanguageTextManager.GetText(LanguageKeysConst.BackpackItemName(itemId)),
            BackpackItemConfUtil.GetBackpackItemLevel(itemId) + 1)!)
        : TextAddVal == null ? Skill.MarkedDescription : Skill.DescriptionBelowNumber;

    public SkillConf GetSkillConf() => Skill;

    /// <summary>Cards that stand in a row have names of one size, and descriptions of one size.</summary>
    public static void EvenOut(IReadOnlyCollection<SkillCard> row)
    {
        EvenWords.ShareSize(row.Select(card => card.TextName));
        EvenWords.ShareSize(row.Select(card => card.TextDesc));
    }

    protected void Show(int skillId)
    {
        Skill = SkillConfTable.Instance.GetRecord(skillId) ?? throw new ArgumentException($"No skill has the code {skillId}");
        (TextName.Text, TextDesc.Text) = (Skill.LocalName, Words);
        TextAddVal?.Text = Skill.LocalValue;
        MultiImageTitleQualityBg.SetImageIndex(Skill.QualityIndex);
        MultiImageItemQualityBg?.SetImageIndex(Skill.QualityIndex);
        FontMultiColorDesc.SetColorIndex(Skill.QualityIndex);
        star1Go.SetActive(Skill.Quality > 0);
        star2Go.SetActive(Skill.Quality > 1);
        star3Go.SetActive(Skill.Quality > 2);
        SceneObject.SetActive(true);
    }
}
