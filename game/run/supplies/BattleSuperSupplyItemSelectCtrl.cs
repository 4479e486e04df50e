namespace Zolm.Logic.Ui.Battle;

/// <summary>One skill of a super supply.</summary>
public sealed class BattleSuperSupplyItemSelectCtrl : Component
{
    public Image ImageIcon = null!;
    public Label TextHint = null!;
    public Label TextDesc = null!;
    public Label TextAddVal = null!;
    public Button ButtonGetAdv = null!;

    PanelSuperSupplySelectCtrl panel = null!;
    SkillConf? skill;

    /// <summary>Without such a skill the choice is hidden.</summary>
    public void RefreshContent(PanelSuperSupplySelectCtrl supplySelectCtrl, int skillId)
    {
        (panel, skill) = (supplySelectCtrl, SkillConfTable.Instance.GetRecord(skillId));
        SceneObject.SetActive(skill != null);
        if (skill == null) return;
        PictureRequest.Replace(ImageIcon, skill.IconPath);
        (TextHint.Text, TextDesc.Text, TextAddVal.Text) = (skill.LocalName, skill.DescriptionBelowNumber, skill.LocalValue);
    }

    public void OnGet()
    {
        if (skill != null) panel.OnSelect(skill, ImageIcon.Transform.Position);
    }

    protected override void OnWake() =>
        ButtonGetAdv.OnTap(() => panel.EarnByAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_SUPER_SUPPLY, OnGet));
}
