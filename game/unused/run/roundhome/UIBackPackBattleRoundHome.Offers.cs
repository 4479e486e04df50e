using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

// What others may ask of the run by the names that they know. The program itself asks the small classes that do it.
public sealed partial class UIBackPackBattleRoundHome
{
    int talentRedraws;

    /// <summary>How often the talents on offer have been drawn anew in this run.</summary>
    public static int TempRoundRefreshTalentAttrCount => BWar.Instance.BattleRoundHome?.talentRedraws ?? 0;

    public void IncreaseTempRoundRefreshTalentAttrCount() => talentRedraws++;

    public bool IsGameRoundAsLastEndRound() => Course.IsLastDay;

    public void SaveRoundInfo(int day) => Course.StoreDay(day);

    public void DoExecuteBattleStartFirstEvents(BackpackStageConf stageConf) => Course.BeginEvents(stageConf.BattleStartEvent);

    public void OnBattleEventDone() => Course.EndEvent();

    public void ShowBuZHenStorageSpaceOnNotBattle() => Course.BeginArranging();

    public void DoStartBattle() => Course.BeginBattle();

    public IEnumerator IEDoStartBattle()
    {
        Course.BeginBattle();
        yield return null;
    }

    public void OnRoundEnterAfterBattle(IReadOnlyList<int>? monsterDrops) => Course.BeginNight(monsterDrops);

    /// <summary>Whether this is one of the days that begin with an advert.</summary>
    public bool IsNeedToShowForceAdvBeforeBattling() =>
        !MockDb.GetPlayersBean().EnableNoForcedAds
        && NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_battle_force_watch_adv)
        && ConstConfTable.GetInts(ConstConf.BackpackBattleForceWatchAdvRounds).Contains(Course.Day);

    // Attributes and skills.
    public UnitData GetPlayerCurrentAttrData() => unitDataPlayer;

    public List<int> GetPlayerSelectedSkills() => Skills.Codes;

    public void OnSelectSkill(SkillConf skillConf, Vector3 pos) => Skills.Take(skillConf, pos);

    public void OnEventDialogSkillExecute(int skillId, Transform? flyFromTransform) => Skills.Suffer(skillId, flyFromTransform);

    public void ShowSelectedSkillFlyEffect(SkillConf skillConf, Vector3 flyBeginPos, Vector3 flyToPos) =>
        SkillFlight.Show(skillConf, flyBeginPos, flyToPos);

    /// <summary>The code of any food of a quality but the one named; 0 if there is none.</summary>
    public int RefreshRandomFoodSkill(int quality, string? excludeSkillCode) =>
        SkillDraw.Food(quality, StringUtils.ToInt32(excludeSkillCode));

    // The night's events and their panels.
    public void ShowSupplyUI() => Events.ShowSupply();

    public void ShowSuperSupply() => Events.ShowSuperSupply();

    public void HideUIsForSupperSupplyShow() => Layout.SetCleared(true);

    public void ShowUIsWhenSupperSupplyHide() => Layout.SetCleared(false);

    public void ShowFoodSelectPanel() => FoodSelectCtrl.ShowUI(this);

    public void ShowBigTurnTableUI(bool hasPunish) => BigTurnTableCtrl.Show(hasPunish);

    public void ShowLuckyResultUI(int luckyIndex, List<int> skills) => LuckyResultHintCtrl.ShowUI(luckyIndex, skills);

    public void OnLuckyResultClickGot() => BigTurnTableCtrl.Hide();

    public void ShowChestFindTreasurePanel(int chestImageIndex, int skillChestIndex, List<int> skills, bool gotDirectly) =>
        ChestFindTreasureCtrl.ShowUI(this, chestImageIndex, skillChestIndex, skills, gotDirectly);

    public void ShowUIGetSkillsByChest(int chestIndex, List<int> skills, bool gotDirectly) =>
        Events.OpenChest(chestIndex, skills, gotDirectly);

    public void ShowUIChooseSkillByMeet(List<int> skills) => SkillSelectCtrlMeet.ShowUIChooseSkillByMeet(skills);

    public void ShowUIChooseSkillByMeetCost(string exchangeCostSkill, List<int> skills) =>
        SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost(exchangeCostSkill, skills);

    public void ShowUIChooseSkillByZhuJue(List<int> skills, int counter, string? purpose = null) =>
        Events.OfferChoices(skills, counter, purpose);

    public void ShowBattleEventDetailInfo(BattleEventConf eventConf, Action? callback, bool preview) =>
        EventDetailCtrl.RefreshContent(eventConf, callback, preview);

    // Money.
    public int ApplyCoinGainFactor(int num) => Money.Raised(num);

    public void AddGotCoin(int num, bool showAnimation) => Money.Add(num, showAnimation);

    public void CostCoin(int num) => Money.Spend(num);

    public void ResetCoinToInitValue() => Money.Empty();

    public void OnGotCoinInBattlingByBackpackItem(int gotCount, Vector3 flyPos) => Money.Earn(gotCount, flyPos);

    public void OnGotZhiBiFromSkill(int gotCount, Vector3 flyPos) => Money.Earn(gotCount, flyPos);

    /// <summary>Coins that go home, unlike what the names above call coins.</summary>
    public void OnGotCoinFromSkill(int gotCount, Vector3 flyPos) => Money.EarnCoins(gotCount, flyPos);

    public void GiveDayNightRewards() => Money.EarnNightly();

    public void RefreshUICapsReward(int val, bool showAnimation) => resCtrl.UpdateTempRewardCaps(val, showAnimation);

    public void PlayGotCoinFlyEffect(int count) => Money.ShowFlight(count);

    /// <summary>Spending has no picture: the number on the bar just drops.</summary>
    public void PlayCostCoinFlyEffect(int count) { }

    public void CostDiamond(int costNum, bool show) => Money.SpendDiamonds(costNum, show);

    public void SetDiamondResShowState(bool show) => Money.ShowDiamonds(show);

    public void RefreshUIDiamondNum(long num) => Money.ShowDiamondCount(num);

    public void RefreshForgeButtonState() => Money.ShowRefreshPrice();

    public void RefreshButtonNormalOrGrayStateByCoinNum(Image? ButtonImage, Label? TextPriceHint, int costNum) =>
        Money.ShowPrice(costNum, ButtonImage, TextPriceHint);

    // The storage box.
    public int GetRefreshStorageSpacePrice() => CurrentRun.Instance.RefreshPrice;

    public void RefreshStorageSpaceItems() => Box.Refresh();

    public void DoForgeRefreshAction(IReadOnlyList<int>? specifiedGenItems = null) => Box.Refill(specifiedGenItems);

    public void DoForgeDirectly(IEnumerable<BackpackItemConf> forgeItems) => Box.Replace(forgeItems);

    public void DoForgeAction() => Box.Replace(BackPackForgeUtil.GetRefreshForgeItems(BackPackForgeUtil.BoxItems));

    public void RerollOneStorageAdvItem() => Box.OfferAdvertItem();

    public void IncreaseForgeCounter() => CurrentRun.Instance.Refreshes++;

    public void ResetForgeCounter() => Box.ResetPrice();

    /// <summary>Also takes the box away, with the buttons that belong to it.</summary>
    public void SellAllStorageItems()
    {
        Box.SellAll();
        SetButtonBattleState(false);
        SetButtonRefreshStorageItemState(false);
        BuJuCtrl.HideBuZHenStorageSpace(RoundLayout.SlideSeconds);
    }

    // The guide.
    public bool IsNeedToGuideNewUserBattle() => Guide.IsDue;

    public void ShowHowToPlayHint() => HowToPlayHintCtrl.Show();

    public void CheckAutoPopHowPlayHint() => Guide.ShowHowToPlay();

    public void ShowGuideDragHint() => Guide.Begin();

    public void SetBottomButtonsSceneObjectState(bool show) => BottomButtonsGo.SetActive(show);

    public void SetBottomDialogGuideDragHintSceneObjectState(bool show) => BottomDialogGuideDragHintGo.SetActive(show);

    // What is in view.
    public void SetButtonBattleState(bool show) => Layout.SetBattleButton(show);

    public void SetButtonRefreshStorageItemState(bool show) => ButtonForge.SceneObject.SetActive(show);

    public void SetPlayerTalkDataShowState(bool show) => playerTalkDialogCtrl.SetPlayerTalkDataShowState(show);

    public void UpdatePlayerTalkData(int totalRound, int currentRound, bool hasBoss, bool showAnimation) =>
        playerTalkDialogCtrl.UpdatePlayerTalkData(totalRound, currentRound, hasBoss, showAnimation);

    public void ShowBattleRevivalUI() => BattleReviveCtrl.ShowRevive();

    /// <summary>Shows the backpack in the middle of an event; as a shop it has its box and a button to leave by.</summary>
    public void ShowBuZhenUIShop(bool enterShop, bool enterShopAndRefreshItems)
    {
        if (enterShop && enterShopAndRefreshItems) Box.Refill();
        Layout.ShowShop(enterShop);
    }

    public void OnButtonOpen() => Layout.HideShopDoors();

    public void OnButtonClose()
    {
        BuJuCtrl.HideBuZhenAll(RoundLayout.SlideSeconds);
        Layout.HideShopDoors();
    }

    public void OnSupplyUILeave()
    {
        BuJuCtrl.ShowBuZHenStorageSpace(RoundLayout.SlideSeconds);
        ButtonFightClose.SceneObject.SetActive(true);
    }

    // The backpack.
    public List<BackPackItemGeZiCtrl> FindBagUsingItem(BattleSkillEffectTargetCondition targetSearchCondition, int affectCount) =>
        BuJuCtrl.FindBagUsingItem(targetSearchCondition, affectCount);
}
