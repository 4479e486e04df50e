/*
 * Names the rows of the game's constant table and, as a row type, holds one such constant in the
 * fields inherited from NamedConstant. Each const is a text equal to its own identifier, and
 * ConstantTable.Find takes such a text as the key to the row with that Name. The text carries no
 * value type, so the headings tell whether the value lies in IntValue, FloatValue, StringValue or
 * StringArrayValue. Adding a const adds no row to the table. A name without a row is logged once
 * per table instance and reads as the fallback.
 */
namespace zolm.confapi;

/// <summary>A rule or number of the game, read like <c>ConstConfTable.GetInt(ConstConf.MaxTiLi)</c>.</summary>
public sealed class ConstConf : NamedConstant
{
    // Whole numbers.
    public const string BackpackInitGeZiCount = nameof(BackpackInitGeZiCount);
    /// <summary>
    /// nameof makes the key follow the identifier: renaming this member also changes the text that
    /// is looked up, so the row's Name must change in the same step, or Find returns null and the
    /// fallback is used. Being const, the text is also copied into other assemblies that use it,
    /// which must be rebuilt after a rename.
    /// </summary>
    public const string BackpackPlayerInitWeaponItemId = nameof(BackpackPlayerInitWeaponItemId);
    public const string BattleRoundRewardCoinNum = nameof(BattleRoundRewardCoinNum);
    public const string BattlePassRewardCoinNum = nameof(BattlePassRewardCoinNum);
    /// <summary>
    /// The ending Rate does not tell the field. Under this heading it means a whole number in
    /// IntValue, while BackpackInitItemRefreshExtraWeightRate further down is a fraction in
    /// FloatValue. A row with 0.5 in FloatValue and nothing in IntValue gives 0 when read as a
    /// whole number.
    /// </summary>
    public const string BackpackOneDiamondConvertCoinRate = nameof(BackpackOneDiamondConvertCoinRate);
    /// <summary>
    /// A fallback covers a missing row only. If the row exists with an IntValue of 0, a fallback of
    /// 5 is ignored, 0 comes back and nothing is logged; without the row, 5 comes back and the name
    /// is logged.
    /// </summary>
    public const string BackpackItemSellPrice = nameof(BackpackItemSellPrice);
    public const string BackpackFoodSkillRefreshPrice = nameof(BackpackFoodSkillRefreshPrice);
    /// <summary>
    /// The spelling is part of the key, Refrech included, so a row spelled otherwise is not found.
    /// </summary>
    public const string BackpackRerollAdvItemChancePerManuallyRefrechCount =
        nameof(BackpackRerollAdvItemChancePerManuallyRefrechCount);
    public const string BackpackEnlargeBagSpaceAdvMaxCount = nameof(BackpackEnlargeBagSpaceAdvMaxCount);
    public const string BackpackAdvRewardCapsRate = nameof(BackpackAdvRewardCapsRate);
    public const string BackpackAdvRewardDiamondRate = nameof(BackpackAdvRewardDiamondRate);
    public const string BackpackAdvRewardBangBangTangRate = nameof(BackpackAdvRewardBangBangTangRate);
    public const string BackpackBattleBurningDamagePerLayer = nameof(BackpackBattleBurningDamagePerLayer);
    public const string BackpackBattleGreenPoisonDamagePerLayer = nameof(BackpackBattleGreenPoisonDamagePerLayer);
    public const string BackpackBattlePurplePoisonDamagePerLayer = nameof(BackpackBattlePurplePoisonDamagePerLayer);
    /// <summary>
    /// NamedConstant has no bool field, so a switch in this table has to be held as a number or a
    /// text. A whole number whose row is missing reads as 0 by default, which only the log tells
    /// apart from a row that holds 0.
    /// </summary>
    public const string BackpackBattleKnockbackUseTweenMoveOnNormalCase = nameof(BackpackBattleKnockbackUseTweenMoveOnNormalCase);
    public const string BackpackZhenRongAutoSaveInClient = nameof(BackpackZhenRongAutoSaveInClient);
    /// <summary>
    /// Traced for the key MaxTiLi: Find asks the table for the record with that key, and GetInt
    /// returns its IntValue, say 60. With no record, the first lookup logs "ConstConfTable has no
    /// constant MaxTiLi" and gives the fallback, 0 unless the caller passes another; later lookups
    /// give the fallback without a new log line.
    /// </summary>
    public const string MaxTiLi = nameof(MaxTiLi);
    public const string ChangePlayerNameCostDiamonds = nameof(ChangePlayerNameCostDiamonds);
    public const string PVEBigPassRewardRoundLimit = nameof(PVEBigPassRewardRoundLimit);
    public const string PVEPerfectPassRewardRoundLimit = nameof(PVEPerfectPassRewardRoundLimit);
    public const string BackpackBattleAttrSlotsTotalToUnLock = nameof(BackpackBattleAttrSlotsTotalToUnLock);
    public const string BackpackBattleAttrCardLotterySingleMaxDiamondPrice =
        nameof(BackpackBattleAttrCardLotterySingleMaxDiamondPrice);
    public const string BackpackBattleAttrCardLotteryFirstCard = nameof(BackpackBattleAttrCardLotteryFirstCard);
    public const string BackpackGuideItemClaimRewardDiamondCount = nameof(BackpackGuideItemClaimRewardDiamondCount);
    public const string AdvPointRewardToSingleAdv = nameof(AdvPointRewardToSingleAdv);
    public const string AdvPointExtraRewards = nameof(AdvPointExtraRewards);
    /// <summary>
    /// Read apart from AdvPointExtraRewards. Without its row the count is 0 by default, and a
    /// caller that tests for "at least this many" would pass at once, so the two rows are best
    /// added or removed together.
    /// </summary>
    public const string AdvPointExtraRewardsNeedCount = nameof(AdvPointExtraRewardsNeedCount);
    public const string NormalAdvRewardExtraAdvPoint = nameof(NormalAdvRewardExtraAdvPoint);

    // Fractions; odds run from 0 to 1.
    public const string BackpackInitItemRefreshExtraWeightRate = nameof(BackpackInitItemRefreshExtraWeightRate);
    /// <summary>
    /// GetFloat returns FloatValue as it stands, without clamping or scaling. 0.25 comes back as
    /// 0.25, but 25 comes back as 25 and not as a quarter, so the range of 0 to 1 has to be kept in
    /// the data.
    /// </summary>
    public const string BackpackRerollAdvItemChanceOddsPerRound = nameof(BackpackRerollAdvItemChanceOddsPerRound);
    public const string BackpackRerollAdvItemChanceOddsPerManuallyRefrechCount =
        nameof(BackpackRerollAdvItemChanceOddsPerManuallyRefrechCount);
    public const string BackpackRerollAdvOddsBuZhenOwnLevel2 = nameof(BackpackRerollAdvOddsBuZhenOwnLevel2);
    public const string BackpackRerollAdvOddsLevel2 = nameof(BackpackRerollAdvOddsLevel2);
    public const string BackpackRerollAdvOddsLevel1QualityHighItem = nameof(BackpackRerollAdvOddsLevel1QualityHighItem);
    public const string BackpackEnlargeBagSpaceAdvChanceOddsPerRound = nameof(BackpackEnlargeBagSpaceAdvChanceOddsPerRound);
    public const string BackpackBattleLuckToHitRate = nameof(BackpackBattleLuckToHitRate);
    public const string BackpackBattleKnockbackDurationTimeSecondOnNormalCase =
        nameof(BackpackBattleKnockbackDurationTimeSecondOnNormalCase);
    public const string BackpackBattleKnockbackSpeedOnNormalCase = nameof(BackpackBattleKnockbackSpeedOnNormalCase);
    /// <summary>
    /// The OnRevive names do not inherit from the OnNormalCase names: without a row they read as
    /// the caller's fallback, not as the normal duration or speed. A caller that wants that link
    /// has to pass the normal value as the fallback.
    /// </summary>
    public const string BackpackBattleKnockbackDurationTimeSecondOnRevive = nameof(BackpackBattleKnockbackDurationTimeSecondOnRevive);
    public const string BackpackBattleKnockbackSpeedOnRevive = nameof(BackpackBattleKnockbackSpeedOnRevive);

    // Lists of whole numbers.
    public const string BackpackStorageSpaceRefreshPrice = nameof(BackpackStorageSpaceRefreshPrice);
    /// <summary>
    /// The numbers of a list are kept as texts in StringArrayValue. GetInts converts them in order
    /// into a new array on each call, so "3" and "7" become 3 and 7, and a caller may change its
    /// array without touching the row. Code that runs in each frame pays for the conversion each
    /// time.
    /// </summary>
    public const string BackpackStageRerollBaseItems = nameof(BackpackStageRerollBaseItems);
    /// <summary>
    /// An empty list and a missing row both give an empty array from GetInts, so a loop over it
    /// does nothing and needs no null test. Only the missing row is logged.
    /// </summary>
    public const string BackpackBattleForceWatchAdvRounds = nameof(BackpackBattleForceWatchAdvRounds);
    public const string BackpackNewUserGuideChuWuGeDragItem = nameof(BackpackNewUserGuideChuWuGeDragItem);
    public const string EventLuckyTypeRates = nameof(EventLuckyTypeRates);
    /// <summary>
    /// GetStep reads a list that rises by steps and converts one element only. With 10, 20 and 40,
    /// index 1 gives 20, while index 7 is cut to 2 and gives 40. An empty list gives the fallback
    /// without a log line. The index must be 0 or more, since only the upper end is limited.
    /// </summary>
    public const string BackpackBattleAttrSlotNewCardUnLockPrice = nameof(BackpackBattleAttrSlotNewCardUnLockPrice);
    public const string BackpackEquipSlotUnLockPrice = nameof(BackpackEquipSlotUnLockPrice);

    // Lists of texts.
    public const string MeetEvilRandomPunishSkills = nameof(MeetEvilRandomPunishSkills);

    // Texts.
    public const string PayPriceDisplaySymbal = nameof(PayPriceDisplaySymbal);
    /// <summary>
    /// The const is the key of a row and not the scenario id, which is the row's StringValue.
    /// Handing the const itself to code that wants an id would pass the text
    /// TOPON_ADV_SCENARIO_ID_BATTLE_SUPPLY. GetString gives an empty text and not null for a
    /// missing row, so a caller has to test for emptiness.
    /// </summary>
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_SUPPLY = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_SUPPLY);
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_SUPER_SUPPLY = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_SUPER_SUPPLY);
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_GET_EXTRA_ITEM = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_GET_EXTRA_ITEM);
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_EXPAND_BAG = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_EXPAND_BAG);
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_REVIVE = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_REVIVE);
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_END_WIN_REWARD = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_END_WIN_REWARD);
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_END_FAIL_REWARD = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_END_FAIL_REWARD);
    public const string TOPON_ADV_SCENARIO_ID_FREE_DIAMOND = nameof(TOPON_ADV_SCENARIO_ID_FREE_DIAMOND);
    public const string TOPON_ADV_SCENARIO_ID_BATTLEPASS_BASIC_REWARD = nameof(TOPON_ADV_SCENARIO_ID_BATTLEPASS_BASIC_REWARD);
    public const string TOPON_ADV_SCENARIO_ID_ADV_POINT = nameof(TOPON_ADV_SCENARIO_ID_ADV_POINT);
    public const string TOPON_ADV_SCENARIO_ID_SIGNIN_BUQIAN = nameof(TOPON_ADV_SCENARIO_ID_SIGNIN_BUQIAN);

    // Names that the file may hold, without effect on the game.
    public const string TroopPosition1UnLockPlayerLevel = nameof(TroopPosition1UnLockPlayerLevel);
    public const string TroopPosition2UnLockPlayerLevel = nameof(TroopPosition2UnLockPlayerLevel);
    public const string TroopPosition3UnLockPlayerLevel = nameof(TroopPosition3UnLockPlayerLevel);
    public const string DefaultMainActorHeroId = nameof(DefaultMainActorHeroId);
    public const string ResetHeroTalentPointCostDiamond = nameof(ResetHeroTalentPointCostDiamond);
    public const string FirstPayRewardHeroAndItems = nameof(FirstPayRewardHeroAndItems);
    public const string LingQiMaxValue = nameof(LingQiMaxValue);
    public const string LingQiDefaultBigSkillId = nameof(LingQiDefaultBigSkillId);
    public const string LingQiDefaultBigSkillCostLingQi = nameof(LingQiDefaultBigSkillCostLingQi);
    public const string OpenAllRestSlotsCostDiamonds = nameof(OpenAllRestSlotsCostDiamonds);
    public const string MaxDailyBattleLevel = nameof(MaxDailyBattleLevel);
    public const string MaxDailyPKBattleLevel = nameof(MaxDailyPKBattleLevel);
    public const string DailyBattleCostTiLi = nameof(DailyBattleCostTiLi);
    public const string DungeonBattleCostTiLi = nameof(DungeonBattleCostTiLi);
    public const string DailyBattleTodayHardLevelStarCount = nameof(DailyBattleTodayHardLevelStarCount);
    public const string SignIn7Rewards = nameof(SignIn7Rewards);
    public const string MaxReliveSkillTriggerTime = nameof(MaxReliveSkillTriggerTime);
    public const string ResetReliveSkillReleaseCountNumberPerRound = nameof(ResetReliveSkillReleaseCountNumberPerRound);
    public const string ShowRewardsMinTime = nameof(ShowRewardsMinTime);
    public const string HeroWareHouseSpaceDefaultMaxSize = nameof(HeroWareHouseSpaceDefaultMaxSize);
    public const string HeroDecomposeGotFragmentToQuality1 = nameof(HeroDecomposeGotFragmentToQuality1);
    public const string HeroDecomposeGotFragmentToQuality2 = nameof(HeroDecomposeGotFragmentToQuality2);
    public const string HeroDecomposeGotFragmentToQuality3 = nameof(HeroDecomposeGotFragmentToQuality3);
    public const string HeroDecomposeGotFragmentToQuality4 = nameof(HeroDecomposeGotFragmentToQuality4);
    public const string HeroDecomposeGotFragmentToQuality5 = nameof(HeroDecomposeGotFragmentToQuality5);
    public const string HeroDecomposeGotFragmentToQuality6 = nameof(HeroDecomposeGotFragmentToQuality6);
    public const string TroopAidPrice = nameof(TroopAidPrice);
    public const string TroopInitSize = nameof(TroopInitSize);
    public const string LotteryTicketItemCategory = nameof(LotteryTicketItemCategory);
    public const string LotteryTicketItemId = nameof(LotteryTicketItemId);
    public const string LotteryGoldGuaranteeCountOfCrossPool = nameof(LotteryGoldGuaranteeCountOfCrossPool);
    public const string LotteryGlintGuaranteeCountOfCrossPool = nameof(LotteryGlintGuaranteeCountOfCrossPool);
    public const string LotteryGlintGuaranteeWaterLevelOfCrossPool = nameof(LotteryGlintGuaranteeWaterLevelOfCrossPool);
    public const string LotteryWishMinLotteryTotalCount = nameof(LotteryWishMinLotteryTotalCount);
    public const string LotteryWishItemWeightRate = nameof(LotteryWishItemWeightRate);
    public const string OneLotteryTicketCostDiamond = nameof(OneLotteryTicketCostDiamond);
    public const string BoxCap = nameof(BoxCap);
    public const string BombTime = nameof(BombTime);
    public const string PowerLimit = nameof(PowerLimit);
    public const string PowerRecover = nameof(PowerRecover);
    public const string MaxMinePlants = nameof(MaxMinePlants);
    public const string MaxPitmen = nameof(MaxPitmen);
    public const string InitMineCode = nameof(InitMineCode);
    public const string BattleArenaRefreshPrice = nameof(BattleArenaRefreshPrice);
    public const string BattleArenaRefreshTime = nameof(BattleArenaRefreshTime);
    public const string BattleArenaRivalSize = nameof(BattleArenaRivalSize);
    /// <summary>
    /// 1, 4 and 9 are parts of three separate keys and no running index: a name put together with 2
    /// or 3 would match no const here.
    /// </summary>
    public const string BattleArenaReward1 = nameof(BattleArenaReward1);
    public const string BattleArenaReward4 = nameof(BattleArenaReward4);
    public const string BattleArenaReward9 = nameof(BattleArenaReward9);
    public const string BattleArenaFirstReward1 = nameof(BattleArenaFirstReward1);
    public const string BattleArenaFirstReward4 = nameof(BattleArenaFirstReward4);
    public const string BattleArenaFirstReward9 = nameof(BattleArenaFirstReward9);
    /// <summary>
    /// The category and the id are two rows, and neither lookup checks the other, so a change in
    /// one has to be matched in the other. LotteryTicket, ShopMystery and Temple have the same
    /// pairing.
    /// </summary>
    public const string ShopBattleArenaBuyCostItemCategory = nameof(ShopBattleArenaBuyCostItemCategory);
    public const string ShopBattleArenaBuyCostItemId = nameof(ShopBattleArenaBuyCostItemId);
    public const string ShopMysteryBuyCostItemCategory = nameof(ShopMysteryBuyCostItemCategory);
    public const string ShopMysteryBuyCostItemId = nameof(ShopMysteryBuyCostItemId);
    public const string MysteryBuyVar = nameof(MysteryBuyVar);
    public const string MysteryRewardCronjob = nameof(MysteryRewardCronjob);
    public const string MaxBattleLordCount = nameof(MaxBattleLordCount);
    public const string BattleLordDrop = nameof(BattleLordDrop);
    public const string BattleLordRewardRatio = nameof(BattleLordRewardRatio);
    public const string BattleLordRewardMailTemplateId = nameof(BattleLordRewardMailTemplateId);
    public const string BattleLordRewardCronjob = nameof(BattleLordRewardCronjob);
    public const string MaxFightRecordNumber = nameof(MaxFightRecordNumber);
    public const string TempleRefreshMoneyPrice = nameof(TempleRefreshMoneyPrice);
    public const string TempleBuyCostItemCategory = nameof(TempleBuyCostItemCategory);
    public const string TempleBuyCostItemId = nameof(TempleBuyCostItemId);
    public const string ExchangeGoodSize = nameof(ExchangeGoodSize);
    public const string ExchangeRefreshBase = nameof(ExchangeRefreshBase);
    public const string ExchangeRefreshStep = nameof(ExchangeRefreshStep);
    public const string MaxFriendNumber = nameof(MaxFriendNumber);
    public const string MaxFriendDailyGiftCount = nameof(MaxFriendDailyGiftCount);
    public const string MaxFriendRequestNumber = nameof(MaxFriendRequestNumber);
    public const string GiftDrop = nameof(GiftDrop);
    public const string AutoRecommendFriendsNumber = nameof(AutoRecommendFriendsNumber);
    public const string AutoRecommendFriendFcDelta = nameof(AutoRecommendFriendFcDelta);
    public const string AutoRecommendFriendLoginTimeLimitDay = nameof(AutoRecommendFriendLoginTimeLimitDay);
    public const string BackpackRoleClassInit = nameof(BackpackRoleClassInit);
    public const string BackpackBattleModeInitRetries = nameof(BackpackBattleModeInitRetries);
    public const string BackpackBattleModeDEFAULTBAGWIDTH = nameof(BackpackBattleModeDEFAULTBAGWIDTH);
    public const string BackpackBattleModeDEFAULTBAGHEIGHT = nameof(BackpackBattleModeDEFAULTBAGHEIGHT);
    public const string DanMuDiamondCost = nameof(DanMuDiamondCost);
    public const string MatchTimeoutSeconds = nameof(MatchTimeoutSeconds);
    public const string MatchBotHeroesOfBattleMode1 = nameof(MatchBotHeroesOfBattleMode1);
    public const string MatchBotHeroesOfBattleMode2 = nameof(MatchBotHeroesOfBattleMode2);
    public const string JoinLanSaiMinPoints = nameof(JoinLanSaiMinPoints);
    public const string BoardcastNotifyBattleRoundWinMessageContinueWins = nameof(BoardcastNotifyBattleRoundWinMessageContinueWins);
    public const string BackpackNewUserGuideFinalWinConditionWinCups = nameof(BackpackNewUserGuideFinalWinConditionWinCups);
    public const string BackpackZhenRongAutoSaveIntervalSeconds = nameof(BackpackZhenRongAutoSaveIntervalSeconds);
    public const string BackpackHeroSelfRoleSubClassItemFreePrice = nameof(BackpackHeroSelfRoleSubClassItemFreePrice);
    public const string BackpackPVEBOSSDirectAbleToChallengeRound = nameof(BackpackPVEBOSSDirectAbleToChallengeRound);
    public const string BackpackNewUserGuideEnterShopGotExtraCoin = nameof(BackpackNewUserGuideEnterShopGotExtraCoin);
    public const string BackpackDefaultMaxNormalForgeCount = nameof(BackpackDefaultMaxNormalForgeCount);
    public const string BackpackDefaultMaxAdvForgeCount = nameof(BackpackDefaultMaxAdvForgeCount);
    public const string BackpackDefaultForgeMaxLevel = nameof(BackpackDefaultForgeMaxLevel);
    public const string BackpackDefaultForgeItemsNum = nameof(BackpackDefaultForgeItemsNum);
    public const string BackpackDefaultManuallyUpForgeLevelCount = nameof(BackpackDefaultManuallyUpForgeLevelCount);
    public const string BackpackRerollItemQualityWeights = nameof(BackpackRerollItemQualityWeights);
    public const string BackpackBattleMonsterAttackCdReadyFirst = nameof(BackpackBattleMonsterAttackCdReadyFirst);
    /// <summary>
    /// Stands apart from the other TOPON names above: it falls under the heading for names without
    /// effect, so filling in its row does not change the game.
    /// </summary>
    public const string TOPON_ADV_SCENARIO_ID_BATTLE_FORCE_ADV = nameof(TOPON_ADV_SCENARIO_ID_BATTLE_FORCE_ADV);
    public const string AdvPointRewardWatchAdvIntervalSeconds = nameof(AdvPointRewardWatchAdvIntervalSeconds);
    public const string BattleEventUnLuckyMinRound = nameof(BattleEventUnLuckyMinRound);
    public const string BattleEventUnLuckyRate = nameof(BattleEventUnLuckyRate);
    /// <summary>
    /// Little, Big and Super each have a threshold row and an events row. The table does not sort
    /// or compare the thresholds, so their order lies in the data alone.
    /// </summary>
    public const string BattleEventLuckyLittleExtraRewardThreshold = nameof(BattleEventLuckyLittleExtraRewardThreshold);
    public const string BattleEventLuckyLittleExtraRewardEvents = nameof(BattleEventLuckyLittleExtraRewardEvents);
    public const string BattleEventLuckyBigExtraRewardThreshold = nameof(BattleEventLuckyBigExtraRewardThreshold);
    public const string BattleEventLuckyBigExtraRewardEvents = nameof(BattleEventLuckyBigExtraRewardEvents);
    public const string BattleEventLuckySuperExtraRewardThreshold = nameof(BattleEventLuckySuperExtraRewardThreshold);
    public const string BattleEventLuckySuperExtraRewardEvents = nameof(BattleEventLuckySuperExtraRewardEvents);
}

/// <summary>
/// Passes itself as TTable, which gives the inherited static methods their Instance and the log
/// line its table name. The set of names already logged belongs to that instance, so a new instance
/// would log a missing name again.
/// </summary>
public sealed class ConstConfTable : ConstantTable<ConstConfTable, ConstConf>;
