using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The step from a backpack item to the next level of its chain, bought for good with soul stones.</summary>
sealed class ItemUpgrade(int itemId)
{
    readonly BackpackItemConf? item = BackpackItemConfTable.Instance.GetRecord(itemId);
    readonly PlayersBean player = MockDb.GetPlayersBean();

    /// <summary>Whether the player hasn't got it, though he could by taking it into a battle.</summary>
    public bool IsToBeWon => item is { DisableUnlockInBattle: 0 } && !player.HasUnlockedBackpackItem(itemId) && IsInRuns;

    /// <summary>Whether this is the last level of its chain.</summary>
    public bool IsAtTop => item is { NextHighLevelItem: "" };

    /// <summary>Whether the player has the next level already.</summary>
    public bool IsBought => BackpackItemConfUtil.GetBackpackItemLevel(player.GetLevelOneBaseItemUpgradeToLevelItemId(FirstId)) > Level;

    /// <summary>In soul stones; none when there is no next level, or no price for it.</summary>
    public int? Price =>
        item == null || Next == null ? null : BackpackItemQualityUpgradePriceConfTable.Instance.GetRecord(item.Quality, Level)?.Price;

    public bool IsTooDear => Price is { } price && !Purse.CanPay(ItemConf.SoulStone, price);

    /// <summary>The text key of the first reason why the player can't have it; none when they can.</summary>
    public string? RefusalKey
    {
        get
        {
            if (!player.HasUnlockedBackpackItem(itemId)) return LanguageKeysConst.ui_text_item_upgrade_locked;
            if (IsAtTop) return LanguageKeysConst.ui_text_item_upgrade_at_top;
            if (Price == null) return LanguageKeysConst.ui_text_item_upgrade_impossible;
            if (player.GetLevelOneBaseItemUpgradeToLevelItemId(FirstId) != itemId)
                return LanguageKeysConst.ui_text_item_upgrade_out_of_turn;
            return IsTooDear ? LanguageKeysConst.ui_text_general_currency_not_enough : null;
        }
    }

    int Level => BackpackItemConfUtil.GetBackpackItemLevel(itemId);

    int FirstId => BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(itemId);

    BackpackItemConf? Next => MergeChains.NextLevelOf(item);

    // Some items come in no run before a later stage is reached, or before they are bought.
    bool IsInRuns => BackPackForgeUtil.BuildItemRefreshPool(
        null,
        BackpackStageConfTable.Instance.List
            .Where(stage => stage.StageCode <= PlayerDataService.GetCurrentMainStageLevel())
            .SelectMany(stage => stage.NewDropItem),
        (int)BackpackItemQuality.Rare).Contains(FirstId);

    /// <summary>Pays, unlocks the next level and saves; answers that level's id. Only for an upgrade without a refusal.</summary>
    public int Buy()
    {
        var nextId = Next!.Id;
        Purse.Pay(ItemConf.SoulStone, Price ?? 0, "upweapon");
        player.SetBackpackItemUpgradeToLevelItem(FirstId, nextId);
        player.OnUnlockGuideItem(nextId);
        LogUtil.Info("Upgrade {0} to {1} => level: {2}", FirstId, nextId, Level + 1);
        MockDb.SavePlayerBean(player);
        return nextId;
    }
}
