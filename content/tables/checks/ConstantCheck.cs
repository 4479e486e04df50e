using static zolm.confapi.ConstConf;

namespace Pip.Content;

/// <summary>Every constant that the game reads has its row, with the value in the field that is read; no secret is shipped.</summary>
sealed class ConstantCheck : TableCheck
{
    static readonly string[] WholeNumbers =
    [
        BackpackInitGeZiCount, BackpackPlayerInitWeaponItemId, BattleRoundRewardCoinNum, BattlePassRewardCoinNum,
        BackpackOneDiamondConvertCoinRate, BackpackItemSellPrice, BackpackFoodSkillRefreshPrice,
        BackpackRerollAdvItemChancePerManuallyRefrechCount, BackpackEnlargeBagSpaceAdvMaxCount, BackpackAdvRewardCapsRate,
        BackpackAdvRewardDiamondRate, BackpackAdvRewardBangBangTangRate, BackpackBattleBurningDamagePerLayer,
        BackpackBattleGreenPoisonDamagePerLayer, BackpackBattlePurplePoisonDamagePerLayer,
        BackpackBattleKnockbackUseTweenMoveOnNormalCase, BackpackZhenRongAutoSaveInClient, MaxTiLi, ChangePlayerNameCostDiamonds,
        PVEBigPassRewardRoundLimit, PVEPerfectPassRewardRoundLimit, BackpackBattleAttrSlotsTotalToUnLock,
        BackpackBattleAttrCardLotterySingleMaxDiamondPrice, BackpackBattleAttrCardLotteryFirstCard,
        BackpackGuideItemClaimRewardDiamondCount, AdvPointRewardToSingleAdv, AdvPointExtraRewards, AdvPointExtraRewardsNeedCount,
        NormalAdvRewardExtraAdvPoint,
    ];

    static readonly string[] Fractions =
    [
        BackpackInitItemRefreshExtraWeightRate, BackpackRerollAdvItemChanceOddsPerRound,
        BackpackRerollAdvItemChanceOddsPerManuallyRefrechCount, BackpackRerollAdvOddsBuZhenOwnLevel2, BackpackRerollAdvOddsLevel2,
        BackpackRerollAdvOddsLevel1QualityHighItem, BackpackEnlargeBagSpaceAdvChanceOddsPerRound, BackpackBattleLuckToHitRate,
        BackpackBattleKnockbackDurationTimeSecondOnNormalCase, BackpackBattleKnockbackSpeedOnNormalCase,
        BackpackBattleKnockbackDurationTimeSecondOnRevive, BackpackBattleKnockbackSpeedOnRevive,
    ];

    static readonly string[] NumberLists =
    [
        BackpackStorageSpaceRefreshPrice, BackpackStageRerollBaseItems, BackpackBattleForceWatchAdvRounds,
        BackpackNewUserGuideChuWuGeDragItem, EventLuckyTypeRates, BackpackBattleAttrSlotNewCardUnLockPrice, BackpackEquipSlotUnLockPrice,
        MeetEvilRandomPunishSkills,
    ];

    static readonly string[] Texts =
    [
        PayPriceDisplaySymbal, TOPON_ADV_SCENARIO_ID_BATTLE_SUPPLY, TOPON_ADV_SCENARIO_ID_BATTLE_SUPER_SUPPLY,
        TOPON_ADV_SCENARIO_ID_BATTLE_GET_EXTRA_ITEM, TOPON_ADV_SCENARIO_ID_BATTLE_EXPAND_BAG, TOPON_ADV_SCENARIO_ID_BATTLE_REVIVE,
        TOPON_ADV_SCENARIO_ID_BATTLE_END_WIN_REWARD, TOPON_ADV_SCENARIO_ID_BATTLE_END_FAIL_REWARD, TOPON_ADV_SCENARIO_ID_FREE_DIAMOND,
        TOPON_ADV_SCENARIO_ID_BATTLEPASS_BASIC_REWARD, TOPON_ADV_SCENARIO_ID_ADV_POINT, TOPON_ADV_SCENARIO_ID_SIGNIN_BUQIAN,
    ];

    protected override void Check()
    {
        CheckKind<ConstConf>(WholeNumbers, nameof(NamedConstant.IntValue));
        CheckKind<ConstConf>(Fractions, nameof(NamedConstant.FloatValue));
        CheckKind<ConstConf>(NumberLists, nameof(NamedConstant.StringArrayValue));
        CheckKind<ConstConf>(Texts, nameof(NamedConstant.StringValue));
        CheckKind<ConstServerConf>([ConstServerConf.RoleInitClassHeroCode], nameof(NamedConstant.IntValue));
        CheckKind<ConstServerConf>([ConstServerConf.RoleInitItems], nameof(NamedConstant.StringArrayValue));

        foreach (var constant in Each<ConstConf>())
        {
            _ = constant.Name switch
            {
                BackpackOneDiamondConvertCoinRate or AdvPointExtraRewardsNeedCount => Field(constant.IntValue).AtLeast(1),
                BackpackPlayerInitWeaponItemId => Field(constant.IntValue).Row<BackpackItemConf>(),
                BackpackBattleAttrCardLotteryFirstCard => Field(constant.IntValue).Row<BattleAttrCardConf>(),
                BackpackStageRerollBaseItems or BackpackNewUserGuideChuWuGeDragItem =>
                    Field(constant.StringArrayValue).Row<BackpackItemConf>(),
                MeetEvilRandomPunishSkills => Field(constant.StringArrayValue).Required().Row<SkillConf>(),
                var name when NumberLists.Contains(name) => Field(constant.StringArrayValue).Whole(),
                var name when name.Contains("Odds") => Field(constant.FloatValue).Between(0, 1),
                _ => null,
            };
        }
        foreach (var constant in Each<ConstServerConf>())
        {
            if (constant.Name == ConstServerConf.RoleInitClassHeroCode) Field(constant.IntValue).Row<HeroConf>();
            if (constant.Name == ConstServerConf.RoleInitItems) Field(constant.StringArrayValue).Rewards();
            Field(constant.Name).Holds(!constant.Name.Contains("SUPER_TEST_ACCOUNT"), "every player can read this file");
        }
    }

    void CheckKind<TRow>(string[] names, string readField) where TRow : NamedConstant
    {
        NeedRows<TRow>(names);
        foreach (var constant in Each<TRow>(constant => names.Contains(constant.Name)))
        {
            var filledField = constant switch
            {
                { IntValue: not 0 } => nameof(constant.IntValue),
                { FloatValue: not 0 } => nameof(constant.FloatValue),
                { StringValue: not "" } => nameof(constant.StringValue),
                { StringArrayValue: not [] } => nameof(constant.StringArrayValue),
                _ => readField,
            };
            if (filledField != readField) Field(constant, filledField, "").Complain($"the game reads {readField}");
        }
    }
}
