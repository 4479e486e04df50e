namespace Zolm.Logic.Ui.MockServer;

/// <summary>The stored player. None of its operations saves: call <see cref="MockDb.SavePlayerBean"/> after a change.</summary>
public sealed partial class PlayersBean : IStoredDocument
{
    // Every field stands in this file, because their order is that of the stored text.
    public long id = 111111;
    public long account = 111111;
    public string name = "Orvane";
    public string idAlias = "Player666";
    public int level = 1;
    public long exp;
    /// <summary>The code of the hero in use.</summary>
    public string head = "1001";
    public Dictionary<string, string> PlayerSettingDataDict = [];
    public Dictionary<string, int> PlayerDailyVariableDataDict = [];
    public Dictionary<string, int> PlayerVariableDataDict = [];
    public List<int> UnlockBackpackItems = [];
    /// <summary>Newly unlocked first-level items that the next run offers.</summary>
    public List<int> NextSupplyBackpackItems = [];
    /// <summary>The day, as yyyymmdd, that the daily counters belong to.</summary>
    public long PlayerDailyRecordTime;
    public bool FirstPayDone;
    public List<int> InitBagWeapons = [];
    public bool BattleTimeSpeedUp;
    /// <summary>A <see cref="BackpackItemGuideState"/> for each backpack item.</summary>
    public Dictionary<int, int> GuideItemStateDict = [];
    public List<int> AbleToUseInitItems = [];
    public Dictionary<int, int> TrainBattleAttrsLevelDict = [];
    public Dictionary<int, int> TrainBattleAttrGroupUnlockLevelDict = [];
    public Dictionary<int, int> AttrCardOwnDict = [];
    public Dictionary<int, int> AttrCardsUsingSlotDict = [];
    public int BuyCardCounter;
    public int CardSlotUnLockCount;
    public bool HasClaimFreeDiamondsForCardFunction;
    public List<string> OpenedFunctions = [];
    /// <summary>Whether the golden track is open.</summary>
    public bool EnableBattlePass;
    public List<int> BattlePassBasicClaimedList = [];
    public List<int> BattlePassSuperClaimedList = [];
    public bool EnableNoAds;
    public bool EnableNoForcedAds;
    public int totalWatchAdvCount;
    public long lastWatchAdvTimeMs;
    /// <summary>0 until the sign-in cycle starts.</summary>
    public long signInFirstDateTimeMs;
    /// <summary>Days of the cycle, counted from 1, in the order they were signed.</summary>
    public List<int> alreadySignInDaySeqIds = [];
    /// <summary>Calendar days, as yyyymmdd.</summary>
    public List<int> autoOperSignInDays = [];
    public int totalExtraUnlockEquipBackpackItems;
    /// <summary>For a first-level item, what it has been upgraded to for good.</summary>
    public Dictionary<int, int> BackpackItemUpgradeLevelDict = [];

    static string IStoredDocument.Key => "PlayersBean";

    bool IStoredDocument.IsSound => level >= 1 && CardSlotUnLockCount >= 0 && BuyCardCounter >= 0 && StringUtils.IsReadable<int>(head);

    static void AddOnce<T>(List<T> list, T value)
    {
        if (!list.Contains(value)) list.Add(value);
    }
}
