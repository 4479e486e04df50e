namespace zolm.confapi;

/// <summary>The keys of the locale texts: the fixed ones of the interface, and those formed from a row's key.</summary>
public static class LanguageKeysConst
{
    public const string ui_dropdown_option_language_0 = nameof(ui_dropdown_option_language_0);
    public const string ui_dropdown_option_language_1 = nameof(ui_dropdown_option_language_1);
    public const string ui_dropdown_option_language_2 = nameof(ui_dropdown_option_language_2);
    public const string ui_text_title_hint = nameof(ui_text_title_hint);
    public const string ui_text_no_thanks = nameof(ui_text_no_thanks);
    public const string ui_text_general_currency_not_enough = nameof(ui_text_general_currency_not_enough);
    public const string ui_text_keyword_not_enough = nameof(ui_text_keyword_not_enough);
    public const string ui_text_backpackitem_effect_category_damage = nameof(ui_text_backpackitem_effect_category_damage);
    public const string ui_text_backpackitem_effect_category_defense = nameof(ui_text_backpackitem_effect_category_defense);
    public const string ui_text_backpackitem_effect_category_heal = nameof(ui_text_backpackitem_effect_category_heal);
    public const string ui_text_backpackitem_effect_category_money = nameof(ui_text_backpackitem_effect_category_money);
    public const string ui_text_backpackitem_apply_target_enemydistant = nameof(ui_text_backpackitem_apply_target_enemydistant);
    public const string ui_text_backpackitem_apply_target_enemynearby = nameof(ui_text_backpackitem_apply_target_enemynearby);
    public const string ui_text_backpackitem_apply_target_enemyrandom = nameof(ui_text_backpackitem_apply_target_enemyrandom);
    public const string ui_text_backpackitem_apply_target_myself = nameof(ui_text_backpackitem_apply_target_myself);
    public const string ui_text_backpackitem_apply_target_enemystrongest = nameof(ui_text_backpackitem_apply_target_enemystrongest);
    public const string ui_text_backpackitem_apply_target_enemyweakest = nameof(ui_text_backpackitem_apply_target_enemyweakest);
    public const string ui_text_battle_attr_card_quality_common = nameof(ui_text_battle_attr_card_quality_common);
    public const string ui_text_battle_attr_card_quality_rare = nameof(ui_text_battle_attr_card_quality_rare);
    public const string ui_text_battle_attr_card_quality_legend = nameof(ui_text_battle_attr_card_quality_legend);
    public const string ui_text_guides_item_locked_click_hint = nameof(ui_text_guides_item_locked_click_hint);
    public const string ui_text_panel_train_first_open_hint = nameof(ui_text_panel_train_first_open_hint);
    public const string ui_text_hint_not_unlock_not_able_to_challenge = nameof(ui_text_hint_not_unlock_not_able_to_challenge);
    public const string ui_text_hint_not_open_yet = nameof(ui_text_hint_not_open_yet);
    public const string ui_text_exchange_code_less_than_two_chars = nameof(ui_text_exchange_code_less_than_two_chars);
    public const string ui_text_hint_not_open_please_looking_forward = nameof(ui_text_hint_not_open_please_looking_forward);
    public const string ui_text_today_free_adv_cost_over = nameof(ui_text_today_free_adv_cost_over);
    public const string ui_text_today_free_adv_tili_claimed = nameof(ui_text_today_free_adv_tili_claimed);
    public const string ui_text_player_name_less_than_two_chars = nameof(ui_text_player_name_less_than_two_chars);
    public const string ui_text_player_name_greater_than_seven_chars = nameof(ui_text_player_name_greater_than_seven_chars);
    public const string ui_text_today_already_signed = nameof(ui_text_today_already_signed);
    public const string ui_text_failed_load_reward_video = nameof(ui_text_failed_load_reward_video);
    public const string ui_text_hint_open_no_ads = nameof(ui_text_hint_open_no_ads);
    public const string ui_text_hint_open_no_forced_ads = nameof(ui_text_hint_open_no_forced_ads);
    public const string ui_text_hint_please_pass_current_stage_first = nameof(ui_text_hint_please_pass_current_stage_first);
    public const string ui_text_hint_buycard_then_chance_to_unlock = nameof(ui_text_hint_buycard_then_chance_to_unlock);
    public const string ui_text_hint_already_activated = nameof(ui_text_hint_already_activated);
    public const string ui_text_hint_no_empty_card_slot_to_activate = nameof(ui_text_hint_no_empty_card_slot_to_activate);
    public const string ui_text_hint_already_max_level = nameof(ui_text_hint_already_max_level);
    public const string ui_text_hint_please_click_card_in_repo_to_activate =
        nameof(ui_text_hint_please_click_card_in_repo_to_activate);
    public const string ui_text_hint_already_reach_unlock_max_cond = nameof(ui_text_hint_already_reach_unlock_max_cond);
    public const string ui_text_hint_using = nameof(ui_text_hint_using);
    public const string ui_text_hint_not_got_not_able_to_use = nameof(ui_text_hint_not_got_not_able_to_use);
    public const string ui_text_hint_system_error = nameof(ui_text_hint_system_error);
    public const string ui_text_thanks_for_your_support = nameof(ui_text_thanks_for_your_support);
    public const string ui_text_no_email_to_claim_for_reward = nameof(ui_text_no_email_to_claim_for_reward);
    public const string ui_text_hint_player_name_change_success = nameof(ui_text_hint_player_name_change_success);
    public const string ui_text_hint_open_double_coin_reward = nameof(ui_text_hint_open_double_coin_reward);
    public const string ui_text_hint_open_triple_coin_reward = nameof(ui_text_hint_open_triple_coin_reward);
    public const string ui_text_content_level = nameof(ui_text_content_level);
    public const string ui_text_hint_able_to_composite = nameof(ui_text_hint_able_to_composite);
    public const string ui_text_hint_alreay_own = nameof(ui_text_hint_alreay_own);
    public const string ui_text_hint_the_day_today = nameof(ui_text_hint_the_day_today);
    public const string ui_text_hint_the_day_survior_record = nameof(ui_text_hint_the_day_survior_record);
    public const string ui_text_hint_the_second_left = nameof(ui_text_hint_the_second_left);
    public const string ui_text_hint_luokong = nameof(ui_text_hint_luokong);
    public const string ui_text_hint_mianyi = nameof(ui_text_hint_mianyi);
    public const string ui_text_hint_shanbi = nameof(ui_text_hint_shanbi);
    public const string ui_text_battle_attr_name_16 = nameof(ui_text_battle_attr_name_16);
    public const string ui_text_battle_attr_name_18 = nameof(ui_text_battle_attr_name_18);
    public const string ui_text_battle_attr_name_15 = nameof(ui_text_battle_attr_name_15);
    public const string ui_text_battle_attr_name_54 = nameof(ui_text_battle_attr_name_54);
    public const string ui_text_battle_attr_name_12 = nameof(ui_text_battle_attr_name_12);
    public const string ui_text_battle_attr_name_11 = nameof(ui_text_battle_attr_name_11);
    public const string ui_text_battle_attr_name_10 = nameof(ui_text_battle_attr_name_10);
    public const string ui_text_battle_attr_name_9 = nameof(ui_text_battle_attr_name_9);
    public const string ui_text_battle_attr_name_17 = nameof(ui_text_battle_attr_name_17);
    public const string ui_text_battle_attr_name_14 = nameof(ui_text_battle_attr_name_14);
    public const string ui_text_battle_attr_name_6 = nameof(ui_text_battle_attr_name_6);
    public const string ui_text_battle_attr_name_20 = nameof(ui_text_battle_attr_name_20);
    public const string ui_text_battle_attr_name_5 = nameof(ui_text_battle_attr_name_5);
    public const string ui_text_battle_attr_name_4 = nameof(ui_text_battle_attr_name_4);
    public const string ui_text_battle_attr_name_3 = nameof(ui_text_battle_attr_name_3);
    public const string ui_text_battle_attr_name_2 = nameof(ui_text_battle_attr_name_2);
    public const string ui_text_battle_attr_name_8 = nameof(ui_text_battle_attr_name_8);
    public const string ui_text_battle_attr_name_1 = nameof(ui_text_battle_attr_name_1);
    public const string ui_text_battle_attr_name_7 = nameof(ui_text_battle_attr_name_7);
    public const string ui_text_battle_attr_name_13 = nameof(ui_text_battle_attr_name_13);
    public const string ui_text_battle_attr_name_19 = nameof(ui_text_battle_attr_name_19);
    public const string ui_text_battle_attr_name_28 = nameof(ui_text_battle_attr_name_28);
    public const string ui_text_battle_attr_name_29 = nameof(ui_text_battle_attr_name_29);
    public const string ui_text_battle_attr_name_23 = nameof(ui_text_battle_attr_name_23);
    public const string ui_text_battle_attr_name_30 = nameof(ui_text_battle_attr_name_30);
    public const string ui_text_battle_attr_name_31 = nameof(ui_text_battle_attr_name_31);
    public const string ui_text_battle_attr_name_32 = nameof(ui_text_battle_attr_name_32);
    public const string ui_text_hint_left_days_to_survior = nameof(ui_text_hint_left_days_to_survior);
    public const string ui_text_hint_today_as_last_day = nameof(ui_text_hint_today_as_last_day);
    public const string ui_text_hint_boss_coming = nameof(ui_text_hint_boss_coming);
    public const string ui_text_hint_card_activated_count = nameof(ui_text_hint_card_activated_count);
    public const string ui_text_content_add = nameof(ui_text_content_add);
    public const string ui_text_hint_own_count = nameof(ui_text_hint_own_count);
    public const string ui_text_hint_loading = nameof(ui_text_hint_loading);
    public const string ui_text_hint_click_login_button = nameof(ui_text_hint_click_login_button);
    public const string ui_text_hint_purchase_restore_failure = nameof(ui_text_hint_purchase_restore_failure);
    public const string ui_text_hint_get_advpoint_by_watch_adv = nameof(ui_text_hint_get_advpoint_by_watch_adv);
    public const string ui_text_hint_signin_the_day_today = nameof(ui_text_hint_signin_the_day_today);
    public const string ui_text_hint_content_signin = nameof(ui_text_hint_content_signin);
    public const string ui_text_hint_content_today_already_signin = nameof(ui_text_hint_content_today_already_signin);
    public const string ui_text_hint_please_signin_tomorrow = nameof(ui_text_hint_please_signin_tomorrow);
    public const string ui_text_hint_upgrade_whole_package = nameof(ui_text_hint_upgrade_whole_package);

    public static string BackpackItemName(int id) => $"backpackitem_name_{id}";

    public static string BackpackItemDescription(int id) => $"backpackitem_description_{id}";

    public static string SkillName(int code) => $"skill_name_{code}";

    public static string SkillDescription(int code) => $"skill_description_{code}";

    public static string StageName(int stageCode) => $"backpackstage_stage_name_{stageCode}";

    public static string Error(int code) => $"error_code_{code}";

    public static string PayItemTitle(int id) => $"payitem_display_title_{id}";

    public static string PayItemDescription(int id) => $"payitem_description_{id}";

    public static string CardDescription(int attrId) => $"backattrcard_desc_{attrId}";

    public static string AttributeName(int attrId) => $"ui_text_battle_attr_name_{attrId}";

    public static string ItemName(int code) => $"item_name_{code}";

    public static string ItemDescription(int code) => $"item_description_{code}";

    public static string ItemOriginHint(int code) => $"item_origin_got_hint_{code}";

    public static string FunctionName(string functionKey) => $"newfunctionopen_func_name_{functionKey}";

    public static string FunctionClosedHint(string functionKey) => $"newfunctionopen_disable_desc_{functionKey}";

    // Translations of fields that their rows hold in Chinese only.
    public static string HeroName(int code) => $"hero_name_{code}";

    public static string HeroDescription(int code) => $"hero_description_{code}";

    public static string Notice(int id) => $"systemnotice_content_{id}";

    public static string MailTitle(int templateId) => $"mail_title_{templateId}";

    public static string MailContent(int templateId) => $"mail_content_{templateId}";

    public static string ShopTip(int id) => $"shoptip_{id}";

    public static string TrainUnlockDescription(int group, int level) => $"trainunlock_description_{group}_{level}";
}
