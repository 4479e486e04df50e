namespace zolm.confapi;

/// <summary>The keys of the locale texts. These are formed from a row's key; the build adds a constant for each interface text.</summary>
public static partial class LanguageKeysConst
{
    public static string BackpackItemName(int id) => $"backpackitem_name_{id}";

    public static string BackpackItemDescription(int id) => $"backpackitem_description_{id}";

    public static string SkillName(int code) => $"skill_name_{code}";

    public static string SkillDescription(int code) => $"skill_description_{code}";

    /// <summary>Only for a value with a unit; any other reads the same in all languages.</summary>
    public static string SkillValue(int code) => $"skill_value_{code}";

    public static string StageName(int stageCode) => $"backpackstage_stage_name_{stageCode}";

    public static string StageAdvice(int stageCode) => $"backpackstage_advice_{stageCode}";

    public static string StageBossAdvice(int stageCode) => $"backpackstage_boss_advice_{stageCode}";

    public static string Error(int code) => $"error_code_{code}";

    public static string PayItemTitle(int id) => $"payitem_display_title_{id}";

    public static string PayItemDescription(int id) => $"payitem_description_{id}";

    public static string CardDescription(int attrId) => $"backattrcard_desc_{attrId}";

    public static string AttributeName(int attrId) => $"ui_text_battle_attr_name_{attrId}";

    public static string ItemName(int code) => $"item_name_{code}";

    public static string ItemDescription(int code) => $"item_description_{code}";

    public static string FunctionName(string functionKey) => $"newfunctionopen_func_name_{functionKey}";

    public static string FunctionMeaning(string functionKey) => $"newfunctionopen_meaning_{functionKey}";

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
