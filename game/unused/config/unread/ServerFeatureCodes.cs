namespace zolm.confapi;

public enum HeroRaceType
{
    Monster = 0,
    Person = 1,
    Ghost = 2,
    God = 3,
}

public enum DungeonStageLevelStatus
{
    Init = 0,
    Playing = 1,
    Win = 2,
    Failure = 3,
    NeedReset = 4,
}

public enum RechargeType
{
    Pay = 0,
    MonthCardGuaji = 1,
    MonthCardDig = 2,
    TeHuiGiftBag = 3,
    ChaoZhiGiftBag = 4,
}

public enum BattleStateType
{
    NotBattle = 0,
    Ongoing = 1,
    Win = 2,
    Failure = 3,
}

public enum MetaWorldType
{
    LinJie = 0,
    BaiGui = 1,
    FengTian = 2,
    ReXue = 3,
}

public enum CardQuality
{
    WHITE = 1,
    BLUE = 2,
    PURPLE = 3,
    ORANGE = 4,
}

public enum FriendRelationShipType
{
    NotFriend = 0,
    SendApplyReq = 1,
    Friend = 2,
}

public enum FateGenPosition
{
    Dig = 1,
    Summon = 2,
    BattleArena = 3,
    Friend = 4,
    HeroAwake = 5,
    HeroForge = 6,
    FateFinal = 7,
}

public enum MapEventType
{
    Fight = 1,
    Resource = 2,
}

public enum MapEventConditionType
{
    MaxInBattleHero = 1,
    OverFeed = 2,
}

public enum MapEventStatus
{
    EventFinish = 0,
    EventHandled = 1,
}

public enum GuaJiRewardStatus
{
    Success = 0,
    NotEnoughHp = 1,
    LimitFc = 2,
    LimitHeroCount = 3,
    TooShortTime = 4,
}

public enum ShopType
{
    BattleArena = 1,
    Mystery = 2,
}

public enum BattlePurposeType
{
    Test = 1,
    Lord = 2,
    Friend = 3,
    Arena = 4,
    KillMineBoss = 5,
    KillMineStatue = 6,
}

public enum MysteryRewardType
{
    CommonMystery = 1,
    ActivityMystery = 2,
}

public enum TroopGroupType
{
    NormalGroup = 1,
    MysteryGroup = 2,
}

public enum TowerRoomType
{
    Empty = 0,
    Boss = 1,
    Monster = 2,
    EliteMonster = 3,
    Shop = 4,
    ChooseThingResult = 5,
    ChooseHeroGroup = 6,
    Chest = 7,
    CampingGround = 8,
}

public enum ChatChannel
{
    ChatChannelSystem = 1,
    ChatChannelHall = 2,
    ChatChannelWorld = 3,
    ChatChannelFriend = 4,
    ChatChannelLeague = 5,
}
