using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

// What others may ask of the run by the names that they know. The program itself asks the small classes that do it.
public sealed partial class UIBackPackBattleRoundHome
{
    /// <summary>A skill with this icon, or with <see cref="TagStringMaxHP"/>, flies to the life bar.</summary>
    public const string TagStringHp = "hp";

    public const string TagStringMaxHP = "MaxHP";

    /// <inheritdoc cref="PanelForgeTalentCtrl.RedrawsUsed"/>
    public static int TempRoundRefreshTalentAttrCount => PanelForgeTalentCtrl.RedrawsUsed;

    [Offered] public void IncreaseTempRoundRefreshTalentAttrCount() => PanelForgeTalentCtrl.RedrawsUsed++;

    /// <inheritdoc cref="RunCourse.Day"/>
    public int GetCurrentRound() => Course.Day;

    [Offered] public bool IsGameRoundAsLastEndRound() => Course.IsLastDay;

    [Offered] public void SaveRoundInfo(int day) => Course.StoreDay(day);

    [Offered] public void DoExecuteBattleStartFirstEvents(BackpackStageConf stageConf) => Course.BeginEvents(stageConf.BattleStartEvent);

    [Offered] public void OnBattleEventDone() => Course.EndEvent();

    [Offered] public void ShowBuZHenStorageSpaceOnNotBattle() => Course.BeginArranging();

    [Offered] public void DoStartBattle() => Course.BeginBattle();

    [Offered]
    public IEnumerator IEDoStartBattle()
    {
        Course.BeginBattle();
        yield return null;
    }

    [Offered] public void OnRoundEnterAfterBattle(IReadOnlyList<int>? monsterDrops) => Course.BeginNight(monsterDrops);

    /// <summary>Whether this is one of the days that begin with an advert.</summary>
    [Offered]
    public bool IsNeedToShowForceAdvBeforeBattling() =>
        !MockDb.GetPlayersBean().EnableNoForcedAds
        && NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_battle_force_watch_adv)
        && ConstConfTable.GetInts(ConstConf.BackpackBattleForceWatchAdvRounds).Contains(Course.Day);

    // Attributes and skills.
    [Offered] public UnitData GetPlayerCurrentAttrData() => unitDataPlayer;

    [Offered] public List<int> GetPlayerSelectedSkills() => Skills.Codes;

    [Offered] public void OnSelectSkill(SkillConf skillConf, Vector3 pos) => Skills.Take(skillConf, pos);

    [Offered] public void OnEventDialogSkillExecute(int skillId, Transform? flyFromTransform) => Skills.Suffer(skillId, flyFromTransform);

    [Offered]
    public void ShowSelectedSkillFlyEffect(SkillConf skillConf, Vector3 flyBeginPos, Vector3 flyToPos) =>
        SkillFlight.Show(skillConf, flyBeginPos, flyToPos);

    /// <summary>The code of any food of a quality but the one named; 0 if there is none.</summary>
    [Offered]
    public int RefreshRandomFoodSkill(int quality, string? excludeSkillCode) =>
        SkillDraw.Food(quality, StringUtils.ToInt32(excludeSkillCode));

    // The night's events and their panels.
    [Offered] public void ShowSupplyUI() => Events.ShowSupply();

    [Offered] public void ShowSuperSupply() => Events.ShowSuperSupply();

    [Offered] public void HideUIsForSupperSupplyShow() => Layout.SetCleared(true);

    [Offered] public void ShowUIsWhenSupperSupplyHide() => Layout.SetCleared(false);

    [Offered] public void ShowFoodSelectPanel() => FoodSelectCtrl.ShowUI(this);

    [Offered] public void ShowBigTurnTableUI(bool hasPunish) => BigTurnTableCtrl.Show(hasPunish);

    [Offered] public void ShowLuckyResultUI(int luckyIndex, List<int> skills) => LuckyResultHintCtrl.ShowUI(luckyIndex, skills);

    [Offered] public void OnLuckyResultClickGot() => BigTurnTableCtrl.Hide();

    [Offered]
    public void ShowChestFindTreasurePanel(int chestImageIndex, int skillChestIndex, List<int> skills, bool gotDirectly) =>
        ChestFindTreasureCtrl.ShowUI(this, chestImageIndex, skillChestIndex, skills, gotDirectly);

    [Offered]
    public void ShowUIGetSkillsByChest(int chestIndex, List<int> skills, bool gotDirectly) =>
        Events.OpenChest(chestIndex, skills, gotDirectly);

    [Offered] public void ShowUIChooseSkillByMeet(List<int> skills) => SkillSelectCtrlMeet.ShowUIChooseSkillByMeet(skills);

    [Offered]
    public void ShowUIChooseSkillByMeetCost(string exchangeCostSkill, List<int> skills) =>
        SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost(exchangeCostSkill, skills);

    [Offered]
    public void ShowUIChooseSkillByZhuJue(List<int> skills, int counter, string? purpose = null) =>
        Events.OfferChoices(skills, counter, purpose);

    [Offered]
    public void ShowBattleEventDetailInfo(BattleEventConf eventConf, Action? callback, bool preview) =>
        EventDetailCtrl.RefreshContent(eventConf, callback, preview);

    // Money.
    [Offered] public int ApplyCoinGainFactor(int num) => Money.Raised(num);

    [Offered] public void AddGotCoin(int num, bool showAnimation) => Money.Add(num, showAnimation);

    [Offered] public void CostCoin(int num) => Money.Spend(num);

    [Offered] public void ResetCoinToInitValue() => Money.Empty();

    [Offered] public void OnGotCoinInBattlingByBackpackItem(int gotCount, Vector3 flyPos) => Money.Earn(gotCount, flyPos);

    [Offered] public void OnGotZhiBiFromSkill(int gotCount, Vector3 flyPos) => Money.Earn(gotCount, flyPos);

    /// <summary>Caps, in spite of its name.</summary>
    [Offered] public void OnGotCoinFromSkill(int gotCount, Vector3 flyPos) => Money.EarnCaps(gotCount, flyPos);

    [Offered] public void GiveDayNightRewards() => Money.EarnNightly();

    [Offered] public void RefreshUICapsReward(int val, bool showAnimation) => resCtrl.UpdateTempRewardCaps(val, showAnimation);

    [Offered] public void PlayGotCoinFlyEffect(int count) => Money.ShowFlight(count);

    /// <summary>Spending has no picture: the number on the bar just drops.</summary>
    public void PlayCostCoinFlyEffect(int count) { }

    [Offered] public void CostDiamond(int costNum, bool show) => Money.SpendDiamonds(costNum, show);

    [Offered] public void SetDiamondResShowState(bool show) => Money.ShowDiamonds(show);

    [Offered] public void RefreshUIDiamondNum(long num) => Money.ShowDiamondCount(num);

    [Offered] public void RefreshForgeButtonState() => Money.ShowRefreshPrice();

    [Offered]
    public void RefreshButtonNormalOrGrayStateByCoinNum(Image? ButtonImage, Label? TextPriceHint, int costNum) =>
        Money.ShowPrice(costNum, ButtonImage, TextPriceHint);

    // The storage box.
    [Offered] public int GetRefreshStorageSpacePrice() => CurrentRun.Instance.RefreshPrice;

    [Offered] public void RefreshStorageSpaceItems() => Box.Refresh();

    [Offered] public void DoForgeRefreshAction(IReadOnlyList<int>? specifiedGenItems = null) => Box.Refill(specifiedGenItems);

    [Offered] public void DoForgeDirectly(IEnumerable<BackpackItemConf> forgeItems) => Box.Replace(forgeItems);

    [Offered] public void DoForgeAction() => Box.Replace(BackPackForgeUtil.GetRefreshForgeItems(BackPackForgeUtil.BoxItems));

    [Offered] public void RerollOneStorageAdvItem() => Box.OfferAdvertItem();

    [Offered] public void IncreaseForgeCounter() => CurrentRun.Instance.Refreshes++;

    [Offered] public void ResetForgeCounter() => Box.ResetPrice();

    [Offered] public void SellAllStorageItems() => Box.SellAll();

    // The guide.
    [Offered] public bool IsNeedToGuideNewUserBattle() => Guide.IsDue;

    [Offered] public void ShowHowToPlayHint() => HowToPlayHintCtrl.Show();

    [Offered] public void CheckAutoPopHowPlayHint() => Guide.ShowHowToPlay();

    [Offered] public void ShowGuideDragHint() => Guide.Begin();

    [Offered] public void SetBottomButtonsSceneObjectState(bool show) => BottomButtonsGo.SetActive(show);

    [Offered] public void SetBottomDialogGuideDragHintSceneObjectState(bool show) => BottomDialogGuideDragHintGo.SetActive(show);

    // What is in view.
    [Offered] public void SetButtonBattleState(bool show) => Layout.SetBattleButton(show);

    [Offered] public void SetButtonRefreshStorageItemState(bool show) => ButtonForge.SceneObject.SetActive(show);

    [Offered] public void SetPlayerTalkDataShowState(bool show) => playerTalkDialogCtrl.SetPlayerTalkDataShowState(show);

    [Offered]
    public void UpdatePlayerTalkData(int totalRound, int currentRound, bool hasBoss, bool showAnimation) =>
        playerTalkDialogCtrl.UpdatePlayerTalkData(totalRound, currentRound, hasBoss, showAnimation);

    [Offered] public void ShowBattleRevivalUI() => BattleReviveCtrl.ShowRevive();

    /// <summary>Shows the backpack in the middle of an event; as a shop it has its box and a button to leave by.</summary>
    [Offered]
    public void ShowBuZhenUIShop(bool enterShop, bool enterShopAndRefreshItems)
    {
        if (enterShop && enterShopAndRefreshItems) Box.Refill();
        Layout.ShowShop(enterShop);
    }

    public void CloseBuZhenUIShop() => StartTask(Layout.CloseShop());

    [Offered] public void OnButtonOpen() => Layout.HideShopDoors();

    [Offered]
    public void OnButtonClose()
    {
        BuJuCtrl.HideBuZhenAll(RoundLayout.SlideSeconds);
        Layout.HideShopDoors();
    }

    [Offered]
    public void OnSupplyUILeave()
    {
        BuJuCtrl.ShowBuZHenStorageSpace(RoundLayout.SlideSeconds);
        ButtonFightClose.SceneObject.SetActive(true);
    }

    // The backpack.
    [Offered]
    public List<BackPackItemGeZiCtrl> FindBagUsingItem(BattleSkillEffectTargetCondition targetSearchCondition, int affectCount) =>
        BuJuCtrl.FindBagUsingItem(targetSearchCondition, affectCount);

    public int FindOneGeZiWithNotBagItem(int[] geziList) => backPackGeZiManager.FindOneGeZiWithNotBagItem(geziList);

    public void ForceGeZiItemToSpaceIndexAndJiaoDu(int[] geziList, int[] posAndJiaoDu) =>
        backPackGeZiManager.ForceGeZiItemToSpaceIndexAndJiaoDu(geziList, posAndJiaoDu);
}
