/*
 * Checks the tables behind the home screen, with the shop and the guide in methods of their own.
 * Most rules look at one row, but the battle pass is also read in row order, and its rewards are
 * compared with the features that announce themselves. Fields that may stay empty get only
 * reference rules, which pass an empty text; Required marks the ones that may not.
 */
namespace Pip.Content;

/// <summary>The shop, the battle pass, the sign-in, the features and the guide.</summary>
sealed class HomeCheck : TableCheck
{
    protected override void Check()
    {
        CheckShop();
        CheckGuide();

        // Gathered before the loop over the battle pass, which must not offer these features
        // again.
        var announced = Tables.Rows<NewFunctionOpenConf>().Where(row => row.AutoTrigger == 1).Select(row => row.FunctionKey).ToHashSet();
        var stageBefore = 0;
        foreach (var level in Each<BattlePassConf>())
        {
            Field(level.DisplayMainStageLevel).AtLeast(stageBefore);
            // Moves on even after a fault. With stages 5, 3, 4 only the 3 is reported, since 4 is
            // compared with 3.
            stageBefore = level.DisplayMainStageLevel;
            // Row hands on only keys that exist, so a misspelt feature gets one complaint and not
            // two.
            Field(level.BasicToOpenNewFunction).Row<NewFunctionOpenConf>()
                .Must(key => !announced.Contains(key), "is announced by the home screen, so claiming it would show and give nothing");
            Field(level.BasicOpenBackpackItem).Row<BackpackItemConf>();
            Field(level.BasicFreeReward).Rewards();
            Field(level.GoldenPathReward).Required().Rewards();
            // Also where there is an item: a player may have that already.
            if (level.BasicToOpenNewFunction == "") Field(level.BasicFreeReward).Required();
        }

        NeedRows<CheckInServerOpenConf>(Numbers(1, 7));
        foreach (var day in Each<CheckInServerOpenConf>())
        {
            Field(day.Reward).Required().Rewards();
            Field(day.UnlockBackpackItem).Row<BackpackItemConf>();
            Field(day.DisplayUnlockBackpackItem).Row<BackpackItemConf>();
        }

        foreach (var feature in Each<NewFunctionOpenConf>())
        {
            // The game takes a key without a row as open, so a misspelt key would open its feature at once.
            Field(feature.FunctionKey).Must(key => typeof(NewFunctionOpenConf).GetField(key) is not null, "is no feature of the game");
            Field(feature.NotBuyPayItems).Row<PayItemConf>();
            // The key of a guide row is written as a pair, such as "(5, 1)" for group 5, so the
            // group must have a step 1.
            Field(feature.TriggerNewUserGuideGroup).Must(group => Tables.Has<GuideConf>($"{(group, 1)}"), "is no group of the guide");
        }
    }

    void CheckShop()
    {
        // These ids must have rows even if no other table refers to them.
        NeedRows<PayItemConf>(
        [
            .. Numbers(PayItemConf.PayDiamond1, PayItemConf.PayDiamond6),
            PayItemConf.PayDiamondAdv,
            .. Numbers(PayItemConf.PayTiLiFree, PayItemConf.NoForcedAds2Package),
            .. Numbers(PayItemConf.PayCoin1, PayItemConf.PayCoin3),
            PayItemConf.PaySoulStone1,
        ]);
        foreach (var offer in Each<PayItemConf>())
        {
            // Only the whole part of a price is taken from a balance: 0.99 would cost nothing.
            if (offer.PayCostType == PayCostType.RealMoney) Field(offer.PayPrice).Above(0);
            else Field(offer.PayPrice).Whole().AtLeast(offer.PayCostType is PayCostType.Diamond or PayCostType.Coin ? 1 : 0);
            // Real-money offers need a price in these points as well, beside their own; for other
            // kinds of cost 0 is enough.
            Field(offer.AdvPointPrice).Whole().AtLeast(offer.PayCostType is PayCostType.RealMoney or PayCostType.AdvPoint ? 1 : 0);
            // Passes when the offer costs something other than an advert, or when it is one of the
            // two named gifts.
            Field(offer.PayCostType).Holds(
                offer.PayCostType != PayCostType.Adv || offer.Id is PayItemConf.PayDiamondAdv or PayItemConf.PayTiLiFree,
                "only the day's gifts have a button that takes no price");
            Field(offer.OpenByNewFunctionKey).Row<NewFunctionOpenConf>();
            Field(offer.UnLockBackpackItem).Row<BackpackItemConf>();
            Field(offer.DirectRewards).Rewards();
        }
    }

    void CheckGuide()
    {
        // Steps are counted within their group, so each group needs a ladder of its own.
        foreach (var group in Tables.Rows<GuideConf>().GroupBy(step => step.GroupCode, step => step.GroupStep))
            NeedLadder<GuideConf>(group, owner: group.Key);
        foreach (var step in Each<GuideConf>())
        {
            Field(step.PreCondActiveSceneObjectPath).Required();
            Field(step.GuideTargetType).Between(-1, 1);
            Field(step.OperItemId).Row<BackpackItemConf>();
            Field(step.DragToTargetGeZiIndex).Whole();
            // A step of target type 0 can't do without the object to click; other types may leave
            // it empty.
            if (step.GuideTargetType == 0) Field(step.ClickTargetSceneObjectId).Required();
            // The position and angle field matters only when the list of cells is filled, and then
            // needs exactly two entries.
            if (step.PreForceOperItemGeZiList is not []) Field(step.PreForceOperGeZiItemPosAndJiaoDu).Count(2);
        }
    }
}
