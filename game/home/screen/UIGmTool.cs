using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The developer tool: it edits the local game server's store directly, and opens only in a game started with "--dev".</summary>
public sealed class UIGmTool : UIPanelLogic
{
    const int PlentyOfCards = 10000;

    public Transform RootTransform = null!;
    public Button ButtonClose = null!;
    public Button ButtonClose2 = null!;
    public Button ButtonAddDiamond = null!;
    public Button ButtonAddCoin = null!;
    public Button ButtonAddSoulStone = null!;
    public Button ButtonAddAdvPoint = null!;
    public InputField InputFieldStageId = null!;
    public Button ButtonSetStageId = null!;
    public InputField InputFieldCardId = null!;
    public InputField InputFieldCardCount = null!;
    public Button ButtonSetCardOwnCount = null!;
    public InputField InputFieldNextInitItem = null!;
    public Button ButtonSetNextInitItem = null!;
    public Button ButtonOpenAllCards = null!;
    public Button ButtonOpenAllGuideItems = null!;

    public Button ButtonClearDataTrain = null!;
    public Button ButtonClearDataCard = null!;
    public Button ButtonClearDataTongXingZheng = null!;
    public Button ButtonClearDataOpenedFunc = null!;
    public Button ButtonClearDataTuJian = null!;
    public Button ButtonClearDataPay = null!;
    public Button ButtonClearDataDaily = null!;
    public Button ButtonClearDataNewUserGuide = null!;
    public Button ButtonClearDataAll = null!;

    bool hasSetStage;

    public override void OnUIEnable() => PopIn(RootTransform);

    // Hiding the tool's button is not enough: a table can name any panel. While it wakes it counts as loading and can't be closed,
    // but it starts before it is first drawn.
    public override void OnUIStart()
    {
        if (AppSetting.IsEnableDevGmDebug()) BindButtons();
        else UIManager.CloseUI<UIGmTool>();
    }

    public override void OnUIDestroy()
    {
        if (hasSetStage && !World.Current.IsQuitting) UIGameHome.Instance?.CheckAutoTriggerOpenNewFunction();
    }

    void BindButtons()
    {
        ButtonClose.Clicked.Add(UIManager.CloseUI<UIGmTool>);
        ButtonClose2.Clicked.Add(UIManager.CloseUI<UIGmTool>);
        ButtonAddDiamond.Clicked.Add(() => Grant(ItemConf.Money, 1000));
        ButtonAddCoin.Clicked.Add(() => Grant(ItemConf.Coin, 10000));
        ButtonAddSoulStone.Clicked.Add(() => Grant(ItemConf.SoulStone, 10000));
        ButtonAddAdvPoint.Clicked.Add(() => Grant(ItemConf.AdvPoint, 5000));
        ButtonSetStageId.Clicked.Add(SetStage);
        ButtonSetCardOwnCount.Clicked.Add(SetCardCount);
        ButtonSetNextInitItem.Clicked.Add(QueueSupplyItem);
        Bind(ButtonOpenAllCards, OwnAllCards);
        Bind(ButtonOpenAllGuideItems, UnlockAllItems);
        BindClearButtons();
    }

    void BindClearButtons()
    {
        Bind(ButtonClearDataTrain, ClearTraining);
        ButtonClearDataCard.Clicked.Add(PanelHomeCardPanelCtrl.TestClearAllCardData);
        Bind(ButtonClearDataTongXingZheng, GoldenPass.ForgetJourney);
        Bind(ButtonClearDataOpenedFunc, player => player.OpenedFunctions.Clear());
        Bind(ButtonClearDataTuJian, ClearHandbook);
        Bind(ButtonClearDataPay, ClearCounters);
        Bind(ButtonClearDataDaily, player => player.PlayerDailyVariableDataDict.Clear());
        Bind(ButtonClearDataNewUserGuide, player => player.PlayerSettingDataDict.Clear());
        ButtonClearDataAll.Clicked.Add(ClearAll);
    }

    static void Bind(Button button, Action<PlayersBean> change) => button.Clicked.Add(() => MockDb.ChangePlayer(change));

    internal static void Grant(int currency, long count) => Purse.Give(currency, count, LogAction.Gm, "");

    void SetStage()
    {
        if (NumberIn(InputFieldStageId, LanguageKeysConst.ui_text_gm_enter_stage) is not { } stage) return;
        MockBackpackService.backpackService.SetStageToStageIdForGmTool(stage);
        UIGameHome.Instance?.ChallengeCtrl.ShowInitStageInfo();
        hasSetStage = true;
    }

    void SetCardCount()
    {
        if (NumberIn(InputFieldCardId, LanguageKeysConst.ui_text_gm_enter_card) is not { } card) return;
        if (NumberIn(InputFieldCardCount, LanguageKeysConst.ui_text_gm_enter_count) is not { } count) return;
        var isKnown = BattleAttrCardConfTable.Instance.List.Any(row => row.AttrId == card);
        if (isKnown && count >= 0) MockDb.ChangePlayer(player => player.AttrCardOwnDict[card] = count);
        var hint = !isKnown ? LanguageKeysConst.ui_text_gm_no_such_card
            : count < 0 ? LanguageKeysConst.ui_text_gm_enter_count
            : LanguageKeysConst.ui_text_gm_cards_set;
        UiUtil.ShowNormalOperWhiteHintInfo(LanguageTextManager.GetText(hint, card, count));
    }

    void QueueSupplyItem()
    {
        if (NumberIn(InputFieldNextInitItem, LanguageKeysConst.ui_text_gm_enter_item) is not { } item) return;
        MockDb.ChangePlayer(player => player.SetNextSupplyBackpackItemIdForGm(item));
    }

    static void OwnAllCards(PlayersBean player)
    {
        foreach (var card in BattleAttrCardConfTable.Instance.List) player.AttrCardOwnDict[card.AttrId] = PlentyOfCards;
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_gm_all_cards_set);
    }

    static void UnlockAllItems(PlayersBean player)
    {
        foreach (var item in BackpackItemConfTable.Instance.List)
            if (item.Disable != 1 && !player.HasUnlockedBackpackItem(item.Id)) player.OnUnlockGuideItem(item.Id);
    }

    static void ClearTraining(PlayersBean player)
    {
        player.TrainBattleAttrsLevelDict.Clear();
        player.TrainBattleAttrGroupUnlockLevelDict.Clear();
    }

    static void ClearCounters(PlayersBean player)
    {
        player.PlayerVariableDataDict.Clear();
        OldLessons.MarkAsConverted(player); // Or the next start would do it again.
    }

    static void ClearHandbook(PlayersBean player)
    {
        player.GuideItemStateDict.Clear();
        player.UnlockBackpackItems.Clear();
        player.NextSupplyBackpackItems.Clear();
    }

    static void ClearAll()
    {
        MockDb.EraseAndStopSaving();
        PlayerClientSetting.ForgetFunctionHints();
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_gm_restart);
    }

    /// <summary>The number that was typed; for anything else a hint says what belongs there.</summary>
    static int? NumberIn(InputField input, string hintKey)
    {
        if (int.TryParse(input.Text, CultureInfo.InvariantCulture, out var number)) return number;
        UiUtil.ShowHintOfKey(hintKey);
        return null;
    }
}
