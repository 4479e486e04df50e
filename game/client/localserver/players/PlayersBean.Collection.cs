namespace Zolm.Logic.Ui.MockServer;

public sealed partial class PlayersBean
{
    const string PaidPrefix = "paid_in_place_of_item_";

    public void AddAbleToUseInitWeaponItem(int itemId) => AddOnce(AbleToUseInitItems, itemId);

    public void RemoveAbleToUseInitWeaponItem(int itemId) => AbleToUseInitItems.Remove(itemId);

    /// <summary>The number of slots for starting items.</summary>
    public int GetTotalAbleToEquipBackpackItemCounter() => totalExtraUnlockEquipBackpackItems + 1;

    public BackpackItemGuideState GetGuideItemState(int itemId) => (BackpackItemGuideState)GuideItemStateDict.GetValueOrDefault(itemId);

    public void SetGuideItemState(int itemId, BackpackItemGuideState state) => GuideItemStateDict[itemId] = (int)state;

    /// <summary>Whether a reward of the collection is waiting.</summary>
    public bool HasGuideItemNotClaimed() => GuideItemStateDict.ContainsValue((int)BackpackItemGuideState.UnLockedNotClaim);

    public bool HasUnlockedBackpackItem(int itemId) => UnlockBackpackItems.Contains(itemId);

    /// <summary>
    /// The item that an offer or a gift names, unless the player has it, or none is named. Who sells, gives or announces items asks here.
    /// </summary>
    public BackpackItemConf? NewItem(string itemId) =>
        BackpackItemConfTable.Instance.GetRecord(itemId) is { } item && !HasUnlockedBackpackItem(item.Id) ? item : null;

    /// <summary>Unlocks the item for good and queues it for the next run; a reward that was claimed stays claimed.</summary>
    public void OnUnlockGuideItem(int itemId)
    {
        if (GetGuideItemState(itemId) == BackpackItemGuideState.Locked) SetGuideItemState(itemId, BackpackItemGuideState.UnLockedNotClaim);
        AddOnce(UnlockBackpackItems, itemId);
        SetNextSupplyBackpackItemIdForGm(itemId);
    }

    /// <summary>The item that a gift brings or has brought. None for who had it before, and so is paid the gift's other reward.</summary>
    public BackpackItemConf? ItemOfGift(string gift, string itemId, bool isClaimed) =>
        !isClaimed ? NewItem(itemId)
        : getPlayerVariable(PaidPrefix + gift, 0) == 0 ? BackpackItemConfTable.Instance.GetRecord(itemId)
        : null;

    /// <summary>Unlocks the item that a gift brings, if it brings one, and keeps in mind whether it did.</summary>
    public BackpackItemConf? ClaimItemOfGift(string gift, string itemId)
    {
        var item = NewItem(itemId);
        if (item != null) OnUnlockGuideItem(item.Id);
        else if (itemId != "") setPlayerVariable(PaidPrefix + gift, 1);
        return item;
    }

    /// <summary>Unlocks what the first win of the stage brings, if it brings an item.</summary>
    public void UnlockPrizeOf(BackpackStageConf stage)
    {
        if (NewItem(stage.PassDropItem) is { DisableUnlockInBattle: 0 } prize) OnUnlockGuideItem(prize.Id);
    }

    /// <summary>Queues an item for the next run, if it is of the first level.</summary>
    public void SetNextSupplyBackpackItemIdForGm(int itemId)
    {
        if (BackpackItemConfUtil.GetBackpackItemLevel(itemId) == 1) AddOnce(NextSupplyBackpackItems, itemId);
    }

    /// <summary>An item of a later version stays in the queue until that is back.</summary>
    public bool HasNextSupplyItem() => NextSupplyBackpackItems.Exists(IsKnown);

    /// <summary>Takes the first item out of the queue; ask <see cref="HasNextSupplyItem"/> first.</summary>
    public int GetNextSupplyItem()
    {
        var itemId = NextSupplyBackpackItems.Find(IsKnown);
        NextSupplyBackpackItems.Remove(itemId);
        return itemId;
    }

    /// <summary>The live list of unlocked items, completed by all that the collection knows.</summary>
    public List<int> GetUnlockAllItems()
    {
        foreach (var itemId in GuideItemStateDict.Keys) AddOnce(UnlockBackpackItems, itemId);
        return UnlockBackpackItems;
    }

    public void SetBackpackItemUpgradeToLevelItem(int levelOneBaseItemId, int levelItemId) =>
        BackpackItemUpgradeLevelDict[levelOneBaseItemId] = levelItemId;

    /// <summary>What the first-level item has been upgraded to, or else that item itself.</summary>
    public int GetLevelOneBaseItemUpgradeToLevelItemId(int levelOneBaseItemId) =>
        BackpackItemUpgradeLevelDict.TryGetValue(levelOneBaseItemId, out var reached) && IsKnown(reached) ? reached : levelOneBaseItemId;

    /// <summary>A save can come from a later version.</summary>
    internal static bool IsKnown(int itemId) => BackpackItemConfTable.Instance.GetRecord(itemId) != null;
}
