namespace zolm.confapi;

/// <summary>When a feature opens and how it is announced. A feature without a row is open.</summary>
public sealed class NewFunctionOpenConf : KeyAbleConf<string>
{
    public const string f_battle_backpack = nameof(f_battle_backpack);
    public const string f_battle_shop = nameof(f_battle_shop);
    public const string f_journey = nameof(f_journey);
    public const string f_card = nameof(f_card);
    public const string f_training = nameof(f_training);
    public const string f_initweapon = nameof(f_initweapon);
    public const string f_home_shop = nameof(f_home_shop);
    public const string f_game_review = nameof(f_game_review);
    public const string f_home_activity = nameof(f_home_activity);
    public const string f_guaji = nameof(f_guaji);
    public const string f_tujian_category_2 = nameof(f_tujian_category_2);
    public const string f_tujian_category_3 = nameof(f_tujian_category_3);
    public const string f_activity_stage_2 = nameof(f_activity_stage_2);
    public const string f_activity_stage_3 = nameof(f_activity_stage_3);
    public const string f_activity_stage_4 = nameof(f_activity_stage_4);
    public const string f_shop_libao_exclusive_equip = nameof(f_shop_libao_exclusive_equip);
    public const string f_shop_libao_magic_meteor = nameof(f_shop_libao_magic_meteor);
    public const string f_shop_libao_starter_package = nameof(f_shop_libao_starter_package);
    public const string f_shop_libao_pro_package = nameof(f_shop_libao_pro_package);
    public const string f_shop_libao_no_forced_ads1package = nameof(f_shop_libao_no_forced_ads1package);
    public const string f_shop_libao_no_ads_package = nameof(f_shop_libao_no_ads_package);
    public const string f_coin_reward_multiple_hint_info_icon = nameof(f_coin_reward_multiple_hint_info_icon);
    public const string f_battle_giveup = nameof(f_battle_giveup);
    public const string f_battle_speedup = nameof(f_battle_speedup);
    public const string f_battle_event_super_supply = nameof(f_battle_event_super_supply);
    public const string f_battle_force_watch_adv = nameof(f_battle_force_watch_adv);

    public string FunctionKey = "";

    /// <summary>1: the home screen announces the feature by itself.</summary>
    public int AutoTrigger;

    /// <summary>The guide that starts after the announcement, if any.</summary>
    public string TriggerNewUserGuideGroup = "";

    /// <summary>The panel that opens in place of the announcement, if any.</summary>
    public string FunctionOpenUIName = "";

    /// <summary>1: that panel opens only once.</summary>
    public int FunctionPopUI;

    /// <summary>Picture below "FunctionIcon/".</summary>
    public string FunctionIcon = "";

    /// <summary>Offer the panel after a win (1) or a loss (0).</summary>
    public int BattleResultType;

    /// <summary>Buying any of these closes the feature.</summary>
    public int[] NotBuyPayItems = [];

    /// <summary>The main stage from which it is open.</summary>
    public int MainStageCode;

    /// <summary>When set, a tap on the closed feature shows <see cref="LanguageKeysConst.FunctionClosedHint"/>.</summary>
    public string DisableDescription = "";

    // Part of the file's form, but without effect on the game.
    public string FunctionName = "";

    public override string GetConfKey() => FunctionKey;
}

public sealed class NewFunctionOpenConfTable : ConfTable<NewFunctionOpenConfTable, string, NewFunctionOpenConf>;
