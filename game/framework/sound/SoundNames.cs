namespace Zolm.Logic;

/// <summary>Every sound that the game plays. The build fails if one of them isn't made.</summary>
public static class SoundNames
{
    public const string HomeMusic = "music_home1";
    public const string ArrangingMusic = "music_battle_buzhen2";
    public const string BattleMusic = "music_battle_fight1";

    public const string ButtonClick = "sd_ui_click";
    public const string ItemPlaced = "click5";
    public const string ItemDropped = "item_drop";
    public const string ItemGot = "item_got";
    public const string CardUsed = "card_use_ok";
    public const string TrainingDone = "train_success";
    public const string SupplyOpened = "item_gen_by_supply";
    public const string ItemsMerged = "item_composed";
    public const string CardGot = "card_got";
    public const string FeatureOpened = "new_func_open";
    public const string HeroLevelUp = "sd_hero_advance";
    public const string HeroStarUp = "sd_hero_halfbreak";

    public const string FightStart = "sd_fight_start";
    public const string BossAppears = "boss_showup";
    public const string Victory = "effect_btl_win";
    public const string Defeat = "effect_btl_fail";
    public const string ReviveOffered = "fuhuo_prepare";
    public const string Revived = "fuhuo_success";

    public const string Thrown = "strike_thrown";
    public const string BladeHit = "strike_blade";
    public const string WoodHit = "strike_wood";
    public const string GlassHit = "strike_glass";
    public const string CriticalHit = "strike_critical";
    public const string Blast = "strike_blast";
    public const string Zap = "strike_zap";
    public const string Gust = "strike_gust";
    public const string Frost = "strike_frost";
    public const string Beaten = "strike_beaten";
    public const string Mended = "strike_mended";
    public const string Built = "ally_built";
    public const string Summoned = "ally_summoned";
    public const string SkillReady = "skill_ready";

    /// <summary>The asset that holds a sound.</summary>
    public static string PathOf(string name) => $"sound/{name}.mp3";
}
