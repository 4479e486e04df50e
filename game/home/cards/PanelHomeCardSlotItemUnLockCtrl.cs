using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The end of the row of slots: it sells one more, while there are any left.</summary>
public sealed class PanelHomeCardSlotItemUnLockCtrl : Component
{
    const int DefaultPrice = 100;

    public PriceButton ButtonUnLock = null!;
    public PanelHomeCardPanelCtrl HomeCardPanelCtrl = null!;

    static int BoughtSlots => MockDb.GetPlayersBean().CardSlotUnLockCount;

    static bool IsAnyLeft => BoughtSlots < ConstConfTable.GetInt(ConstConf.BackpackBattleAttrSlotsTotalToUnLock);

    public static int GetCardSlotUnLockPrice() =>
        ConstConfTable.GetStep(ConstConf.BackpackBattleAttrSlotNewCardUnLockPrice, BoughtSlots, DefaultPrice);

    public static bool HasAbleToUnlockHintRedPoint() => IsAnyLeft && Purse.CanPay(ItemConf.Money, GetCardSlotUnLockPrice());

    public void RefreshUnLockState()
    {
        SceneObject.SetActive(IsAnyLeft);
        ButtonUnLock.Ask(ItemConf.Money, GetCardSlotUnLockPrice());
    }

    /// <summary>Buys a slot, or says why not.</summary>
    public void DoUnLockCardSlot()
    {
        if (!IsAnyLeft) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_already_reach_unlock_max_cond);
        else if (Purse.TryPay(ItemConf.Money, GetCardSlotUnLockPrice()))
        {
            MockDb.ChangePlayer(player => player.CardSlotUnLockCount++);
            HomeCardPanelCtrl.OnNewCardSlotUnLocked();
            GameSoundManager.Instance.PlaySfxNewFuncOpen();
            BuriedPointService.Instance.OnUserKeyProfileUpdated();
        }
        RefreshUnLockState();
    }

    protected override void OnWake() => ButtonUnLock.OnBuy(DoUnLockCardSlot, whenShort: GameSoundManager.Instance.PlaySfxButtonClickSound);
}
