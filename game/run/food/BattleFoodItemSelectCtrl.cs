namespace Zolm.Logic.Ui.Battle;

/// <summary>One dish with its price. Notes that are missing can be made up for with diamonds.</summary>
public sealed class BattleFoodItemSelectCtrl : SkillCard
{
    public Label TextPreVal = null!;
    public Label TextPrice = null!;
    public SceneObject SelectedHintGo = null!;

    /// <summary>An arrow between the two values, where both are shown.</summary>
    public MultiImage? MultiImageJianTouQualityBg;

    /// <summary>The mark of a bought dish, by quality. It counts the portions, for there are more.</summary>
    public MultiForOneObject MultiForOneObjectSoldout = null!;

    UIBackPackBattleRoundHome roundHome = null!;
    PanelFoodSelectCtrl seller = null!;
    int portions;

    public void RefreshContent(UIBackPackBattleRoundHome battleRoundHome, PanelFoodSelectCtrl foodSelectCtrl, int skillId)
    {
        (roundHome, seller) = (battleRoundHome, foodSelectCtrl);
        Show(skillId);
        PictureRequest.Replace(ImageIcon, Skill.IconPath);
        MultiImageJianTouQualityBg?.SetImageIndex(Skill.QualityIndex);
        MultiForOneObjectSoldout.SetObjectIndex(Skill.QualityIndex);
        TextPreVal.Text = "0";
        SelectedHintGo.SetActive(false);
        portions = 0;
        RefreshButtonState();
    }

    /// <summary>A dish that has come to be of no use says so, and isn't sold.</summary>
    public void RefreshButtonState()
    {
        var helps = SkillPromise.Holds(Skill);
        TextDesc.Text = helps ? Words : LanguageTextManager.GetText(LanguageKeysConst.ui_text_food_useless)!;
        ButtonGet.Interactable = helps;
        roundHome.Money.ShowPrice(Skill.Price, ButtonGet.TargetImage, TextPrice);
        if (!helps) UiUtil.UpdateButtonImageGrayIfNeeded(ButtonGet, gray: true);
    }

    public void OnGet()
    {
        if (!SkillPromise.Holds(Skill)) RefreshButtonState();
        else if (CurrentRun.Instance.Notes >= Skill.Price)
        {
            roundHome.Money.Spend(Skill.Price);
            OnSelectSuccess();
        }
        else if (!CurrentRun.Instance.CanPay(Skill.Price)) UiUtil.ShowHintInfoCurrencyNotEnough(ItemConf.BattleZhiBi);
        else roundHome.DiamondRefreshCtrl.ShowCostHint(CurrentRun.Instance.DiamondsToPay(Skill.Price), roundHome, Skill, OnSelectSuccess);
    }

    public void OnSelectSuccess()
    {
        seller.OnSelect(Skill, ImageIcon.Transform.Position);
        portions++;
        foreach (var mark in SelectedHintGo.GetComponentsInChildren<Label>(true))
            mark.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_food_bought, portions)!;
        UiUtil.Restart(SelectedHintGo);
        GameSoundManager.Instance.PlaySfxItemGot();
    }

    protected override void OnWake() => ButtonGet.OnTap(OnGet);
}
