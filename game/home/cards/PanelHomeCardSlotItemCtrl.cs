using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A slot on the card table. A tap takes its card out.</summary>
public sealed class PanelHomeCardSlotItemCtrl : Component
{
    public PanelHomeCardOwnCtrl CardOwnCtrl = null!;
    public SceneObject EmptyHintAddGo = null!;
    public Button ButtonSlot = null!;

    PanelHomeCardPanelCtrl? panel;

    public void InitEmptySlot(PanelHomeCardPanelCtrl cardPanel)
    {
        panel = cardPanel;
        ShowCard(false);
    }

    public void OnBattleAttrCardUsing(BattleAttrIconContainerCtrl icons, BattleAttr card, bool showAnimation)
    {
        ShowCard(true);
        CardOwnCtrl.LoadContent(null, icons, card, activatedPurpose: true);
        if (showAnimation) CardOwnCtrl.ShowUseAnimation();
    }

    public void LoadInitUsingBattleAttr(BattleAttrIconContainerCtrl icons, BattleAttr card) => OnBattleAttrCardUsing(icons, card, false);

    public bool IsEmptySlot() => !CardOwnCtrl.SceneObject.ActiveSelf;

    /// <summary>Gives the card back to the collection.</summary>
    public void OnCardNotUse()
    {
        var card = CardOwnCtrl.GetCardBattleAttr();
        ShowCard(false);
        MockDb.ChangePlayer(player => player.SetAttrCardNotUsing(card));
        panel?.RefreshInventoryCardUsingState(card);
        panel?.RefreshActivatedHintCount();
    }

    public void RefreshBattleAttrCardIfNeeded(BattleAttr card)
    {
        if (!IsEmptySlot() && CardOwnCtrl.GetCardBattleAttr() == card) CardOwnCtrl.RefreshContentOnOwnCountChanged();
    }

    protected override void OnWake() => ButtonSlot.OnTap(() =>
    {
        if (IsEmptySlot()) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_please_click_card_in_repo_to_activate);
        else OnCardNotUse();
    });

    void ShowCard(bool isShown)
    {
        EmptyHintAddGo.SetActive(!isShown);
        CardOwnCtrl.SceneObject.SetActive(isShown);
    }
}
