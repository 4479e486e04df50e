/*
 * Names the rows of the server's constant table in two ways. The Constant fields carry their value
 * type, so GetInt accepts the hero code while the compiler rejects it in GetFloat; each takes its
 * key from the field's own name through CallerMemberName. The const texts are plain keys equal to
 * their identifiers. Either way the key has to equal the Name of a row, and renaming a member
 * changes it.
 */
namespace zolm.confapi;

/// <summary>A constant of the game server.</summary>
public sealed class ConstServerConf : NamedConstant
{
    /// <summary>The hero that a new player owns.</summary>
    public static readonly Constant<int> RoleInitClassHeroCode = new();

    /// <summary>The rewards that a new player starts with.</summary>
    public static readonly Constant<string[]> RoleInitItems = new();

    // Names that only a remote server reads.
    public const string RoleInitDungeonMapCode = nameof(RoleInitDungeonMapCode);
    /// <summary>
    /// A const such as this holds its own name, here the text HP_LIMIT, and not the limit, which
    /// stands in the row with that Name.
    /// </summary>
    public const string HP_LIMIT = nameof(HP_LIMIT);
    public const string BUY_HP_TIMES_LIMIT = nameof(BUY_HP_TIMES_LIMIT);
    public const string ENABLE_SUPER_TEST_ACCOUNT = nameof(ENABLE_SUPER_TEST_ACCOUNT);
    public const string SUPER_TEST_ACCOUNT_SUPER_PASSWORD = nameof(SUPER_TEST_ACCOUNT_SUPER_PASSWORD);
    public const string SERVER_OPEN_TIME = nameof(SERVER_OPEN_TIME);
    public const string WorldChatServerGroupSize = nameof(WorldChatServerGroupSize);
    public const string BOT_MATCH_LEVEL_DELTA_WITH_PLAYER = nameof(BOT_MATCH_LEVEL_DELTA_WITH_PLAYER);
    public const string BOT_MATCH_STAR_DELTA_WITH_PLAYER = nameof(BOT_MATCH_STAR_DELTA_WITH_PLAYER);
    public const string BOT_CHAT_FUNCTION_ENABLE = nameof(BOT_CHAT_FUNCTION_ENABLE);
    public const string BOT_CHAT_CRON_START_TIME = nameof(BOT_CHAT_CRON_START_TIME);
    public const string BOT_CHAT_CRON_STOP_TIME = nameof(BOT_CHAT_CRON_STOP_TIME);
    public const string BOT_CHAT_INTERVAL_SECONDS = nameof(BOT_CHAT_INTERVAL_SECONDS);
    /// <summary>
    /// Nothing here compares this minimum with BOT_CHAT_INTERVAL_SECONDS, so keeping the two
    /// consistent is up to the data.
    /// </summary>
    public const string BOT_CHAT_MIN_INTERVAL_SECONDS = nameof(BOT_CHAT_MIN_INTERVAL_SECONDS);
    public const string BOT_MATCH_JOIN_FIRST_DELAY_SECONDS = nameof(BOT_MATCH_JOIN_FIRST_DELAY_SECONDS);
    public const string BOT_MATCH_JOIN_RANDOM_DELAY_SECONDS = nameof(BOT_MATCH_JOIN_RANDOM_DELAY_SECONDS);
    public const string THRESHOLD_AUDIT_NET_REQ = nameof(THRESHOLD_AUDIT_NET_REQ);
    public const string THRESHOLD_AUDIT_REST_SERVICE = nameof(THRESHOLD_AUDIT_REST_SERVICE);
    public const string THRESHOLD_AUDIT_CLIENT_REQ_NET_COST_TIME = nameof(THRESHOLD_AUDIT_CLIENT_REQ_NET_COST_TIME);
    public const string AUTO_RECOMMEND_FRIENDS_NUMBER = nameof(AUTO_RECOMMEND_FRIENDS_NUMBER);
    public const string AUTO_RECOMMEND_FRIENDS_LIMIT_LAST_LOGIN_TIME_HOUR = nameof(AUTO_RECOMMEND_FRIENDS_LIMIT_LAST_LOGIN_TIME_HOUR);
    public const string NET_HEATBEAT_TIMEOUT_SECONDS = nameof(NET_HEATBEAT_TIMEOUT_SECONDS);
    public const string NORMAL_LOTTERY_POOL_ID = nameof(NORMAL_LOTTERY_POOL_ID);
    public const string FRIEND_TOTAL_LIMIT = nameof(FRIEND_TOTAL_LIMIT);
    public const string BackpackForceTestStageTwoIds = nameof(BackpackForceTestStageTwoIds);
    public const string BackpackForceTestEnable = nameof(BackpackForceTestEnable);
    public const string BackpackMatchBotManuallyConfigBotsMinRound = nameof(BackpackMatchBotManuallyConfigBotsMinRound);
}

/// <summary>
/// Has an instance and a set of logged names apart from those of ConstConfTable, so a row in one
/// table is not found through the other, and the error lines from here begin with
/// ConstServerConfTable.
/// </summary>
public sealed class ConstServerConfTable : ConstantTable<ConstServerConfTable, ConstServerConf>;
