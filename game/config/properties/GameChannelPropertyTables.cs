/*
 * Gives each channel's property file a table class and a row class of its own, because tables are
 * registered by class and the class name also names the file. AppPropertyProvider finds a table by
 * "GameChannelProperty", the channel id and "ConfTable", so renaming a class breaks both the
 * search and the asset path. It looks in ConfTableRegistry.LoadList, where a new table must
 * therefore appear, and casts the rows to GameChannelPropertyConf, which each row class must
 * extend.
 */
namespace zolm.confapi;

// One table for each release channel, all of the same form.

public sealed class GameChannelPropertyCenterConf : GameChannelPropertyConf;

/// <summary>
/// AppPropertyProvider.Init reads this one first, as the defaults over which the build's own
/// channel is laid.
/// </summary>
public sealed class GameChannelPropertyCenterConfTable
    : ConfTable<GameChannelPropertyCenterConfTable, string, GameChannelPropertyCenterConf>;

public sealed class GameChannelPropertyGoogleIAPTXWFConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyGoogleIAPTXWFConfTable
    : ConfTable<GameChannelPropertyGoogleIAPTXWFConfTable, string, GameChannelPropertyGoogleIAPTXWFConf>;

public sealed class GameChannelPropertyGooglePureIAAPVDMConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyGooglePureIAAPVDMConfTable
    : ConfTable<GameChannelPropertyGooglePureIAAPVDMConfTable, string, GameChannelPropertyGooglePureIAAPVDMConf>;

public sealed class GameChannelPropertyHuaweiOverseaConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyHuaweiOverseaConfTable
    : ConfTable<GameChannelPropertyHuaweiOverseaConfTable, string, GameChannelPropertyHuaweiOverseaConf>;

public sealed class GameChannelPropertyLocalDevConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyLocalDevConfTable
    : ConfTable<GameChannelPropertyLocalDevConfTable, string, GameChannelPropertyLocalDevConf>;

public sealed class GameChannelPropertyMockProdConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyMockProdConfTable
    : ConfTable<GameChannelPropertyMockProdConfTable, string, GameChannelPropertyMockProdConf>;

/// <summary>
/// The constants add names but no columns, since Columns takes only instance fields, the inherited
/// ones included.
/// </summary>
public sealed class GameChannelPropertyQuorvexConf : GameChannelPropertyConf
{
    public const string QuorvexClientId = nameof(QuorvexClientId);
    public const string QuorvexClientSecretTest = nameof(QuorvexClientSecretTest);
    public const string QuorvexClientSecretProd = nameof(QuorvexClientSecretProd);
}

public sealed class GameChannelPropertyQuorvexConfTable
    : ConfTable<GameChannelPropertyQuorvexConfTable, string, GameChannelPropertyQuorvexConf>;

public sealed class GameChannelPropertyOverseaPureIAARQTBConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyOverseaPureIAARQTBConfTable
    : ConfTable<GameChannelPropertyOverseaPureIAARQTBConfTable, string, GameChannelPropertyOverseaPureIAARQTBConf>;

public sealed class GameChannelPropertyQuickSdkConf : GameChannelPropertyConf;

/// <summary>
/// With the ChannelId "QuickSdk" the search arrives at this class, and its file is
/// config/confapigen/GameChannelPropertyQuickSdkConfTable.json.
/// </summary>
public sealed class GameChannelPropertyQuickSdkConfTable
    : ConfTable<GameChannelPropertyQuickSdkConfTable, string, GameChannelPropertyQuickSdkConf>;

public sealed class GameChannelPropertyQuelmoConf : GameChannelPropertyConf;

public sealed class GameChannelPropertyQuelmoConfTable
    : ConfTable<GameChannelPropertyQuelmoConfTable, string, GameChannelPropertyQuelmoConf>;

public sealed class GameChannelPropertyQuelmoUatConf : GameChannelPropertyConf;

/// <summary>
/// Whole names are compared, so the id "Quelmo" does not find this table.
/// </summary>
public sealed class GameChannelPropertyQuelmoUatConfTable
    : ConfTable<GameChannelPropertyQuelmoUatConfTable, string, GameChannelPropertyQuelmoUatConf>;
