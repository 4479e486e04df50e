using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One attribute in training: its level, its value now and after the next level, and the price of that.</summary>
public sealed class PanelHomeTrainingPropItemCtrl : Component
{
    public Image ImageAttrIcon = null!;
    public Label TextAttrName = null!;
    public Slider SliderLevel = null!;
    public Label TextLevel = null!;
    public Label TextPreVal = null!;
    public Label TextNextVal = null!;
    public SceneObject ArrowHintGo = null!;
    public PriceButton ButtonUpgrade = null!;
    public SceneObject MaxLevelHintGo = null!;
    public SceneObject? TrainSuccessEffectGo;

    PanelHomeTrainingCtrl? panel;
    BattleAttr attr;
    float baseValue;

    int Level => MockDb.GetPlayersBean().GetBattleAttrTrainLevel(attr);

    BattleAttrTrainConf? Next => BattleAttrTrainConfTable.Instance.GetRecord((int)attr, Level + 1);

    public void LoadContent(PanelHomeTrainingCtrl training, UnitData baseAttrs, BattleAttrIconContainerCtrl icons, BattleAttr battleAttr)
    {
        (panel, attr, baseValue) = (training, battleAttr, baseAttrs.GetAttrVal(battleAttr));
        ImageAttrIcon.Sprite = icons.GetBattleAttrSprite(attr);
        TextAttrName.Text = BattleAttrIconContainerCtrl.GetBattleAttrName(attr);
        RefreshLevelInfo();
    }

    public void RefreshLevelInfo()
    {
        var topLevel = BattleAttrTrainConfTable.Instance.List.Count(row => row.TrainAttrId == (int)attr && row.Level > 0);
        SliderLevel.Value = (float)Level / Math.Max(topLevel, 1);
        TextLevel.Text = $"{Level}/{topLevel}";

        var next = Next;
        MaxLevelHintGo.SetActive(next == null);
        ButtonUpgrade.SceneObject.SetActive(next != null);
        ArrowHintGo.SetActive(next != null);
        TextNextVal.SceneObject.SetActive(next != null);

        var value = baseValue + PlayerAttrsUtil.CalculateBattleAttrTrainValue((int)attr, Level);
        TextPreVal.Text = BattleAttrIconContainerCtrl.FormatBattleAttrDisplayValForTraining(attr, value);
        if (next == null) return;
        TextNextVal.Text = BattleAttrIconContainerCtrl.FormatBattleAttrDisplayValForTraining(attr, value + next.AttrAddDeltaVal);
        ButtonUpgrade.Ask(ItemConf.Coin, next.TrainCoinPrice);
    }

    /// <summary>Buys the next level, or says why not.</summary>
    public void DoUpgrade()
    {
        if (Next is not { } next)
        {
            UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_already_max_level);
            return;
        }
        if (!Purse.TryPay(ItemConf.Coin, next.TrainCoinPrice)) return;
        MockDb.ChangePlayer(player => player.SetBattleAttrTrainLevel(attr, next.Level));

        RefreshLevelInfo();
        UiUtil.Restart(TrainSuccessEffectGo);
        ShowAttrIconFlyEffect();
        panel?.Yard.Strike();
        GameSoundManager.Instance.PlaySfxTrainSuccess();
        BuriedPointService.Instance.OnUserKeyProfileUpdated();
        BuriedPointService.Instance.OnTrainAttrLevelUpdated((int)attr, next.Level);
    }

    /// <summary>Flies the attribute's picture to the profile, where it now counts.</summary>
    public void ShowAttrIconFlyEffect() => UiUtil.FlyCopy(ImageAttrIcon, panel?.ButtonProfile);

    protected override void OnWake() => ButtonUpgrade.OnBuy(DoUpgrade);

    // Or it would play again when the page comes back.
    protected override void OnDisable() => TrainSuccessEffectGo?.SetActive(false);
}
