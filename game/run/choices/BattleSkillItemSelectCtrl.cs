using static zolm.confapi.EventSkillSelectActionType;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The card of one offered skill. It has a button only where one of several is chosen.</summary>
public sealed class BattleSkillItemSelectCtrl : SkillCard
{
    public Label TextQuality = null!;
    public PlayerProfileSkillIconCtrl? SkillIconCtrl;

    /// <summary>To choose, to upgrade, an ingredient, the result.</summary>
    public MultiForOneObject? ButtonGetHintTextMultiForOneObject;

    /// <summary>So much shorter is the card without its button.</summary>
    public float ButtonRoom;

    PanelSkillSelectCtrl? owner;

    /// <param name="panel">Who is told of a choice; none for a card that only shows.</param>
    /// <param name="skillId">The code of a skill that exists.</param>
    /// <param name="actionType">How the skill is taken.</param>
    /// <param name="seq">The card's place in its row, from 0.</param>
    public void RefreshContent(PanelSkillSelectCtrl? panel, int skillId, EventSkillSelectActionType actionType, int seq)
    {
        owner = panel;
        Show(skillId);
        if (SkillIconCtrl != null) SkillIconCtrl.RefreshContent(Skill, null);
        else PictureRequest.Replace(ImageIcon, Skill.IconPath);
        TextQuality.Text = GameUtil.GetSkillQualityName(Skill.Quality);
        ShowButton(actionType is not (GotDirectly or ExchangeForOne));
        if (actionType == CompositeOne) ButtonGet.SceneObject.SetActive(false);
        ButtonGetHintTextMultiForOneObject?.SetObjectIndex(actionType switch
        {
            UpgradeOne => 1,
            CompositeOne => seq == 2 ? 3 : 2,
            _ => 0,
        });
        RefreshButtonState(actionType != CompositeOne);
    }

    public void RefreshButtonState(bool clickable) => UiUtil.AllowButton(ButtonGet, clickable);

    public void OnGet()
    {
        if (owner != null) OnSelectSuccess();
    }

    public void OnSelectSuccess()
    {
        RefreshButtonState(false);
        GameSoundManager.Instance.PlaySfxItemGot();
        owner?.OnSelect(Skill, ImageIcon.Transform.Position);
    }

    protected override void OnWake() => ButtonGet.OnTap(OnGet);

    void ShowButton(bool isShown)
    {
        if (ButtonGet.SceneObject.ActiveSelf == isShown) return;
        ButtonGet.SceneObject.SetActive(isShown);
        Transform.Height += isShown ? ButtonRoom : -ButtonRoom;
    }
}
