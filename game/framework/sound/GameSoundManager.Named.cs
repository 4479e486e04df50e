namespace Zolm.Logic;

// Which sound goes with which moment of the game.
public sealed partial class GameSoundManager
{
    public void PlayMusicHomeBgm() => PlayMusic("music_home1");
    public void PlayMusicBattleBuZhenBgm() => PlayMusic("music_battle_buzhen2");
    public void PlayMusicBattleFightBgm() => PlayMusic("music_battle_fight1");

    public void PlaySfxButtonClickSound() => PlaySfx("sd_ui_click");
    public void PlaySfxItemComposited() => PlaySfx("item_composed");
    public void PlaySfxBossShowUp() => PlaySfx("boss_showup");
    public void PlaySfxCardUseOk() => PlaySfx("card_use_ok");
    public void PlaySfxNewFuncOpen() => PlaySfx("new_func_open");
    public void PlaySfxItemGenBySupply() => PlaySfx("item_gen_by_supply");
    public void PlaySfxHeroUpgraded() => PlaySfx("sd_hero_advance");
    public void PlaySfxHeroStarUped() => PlaySfx("sd_hero_halfbreak");
    public void PlaySfxEnterNextRound() => PlaySfx("sd_fight_start");
    public void PlaySfxBattleBeginStart() => PlaySfx("sd_fight_start");
    public void PlaySfxBackpackItemDropDown() => PlaySfx("click5");
    public void PlaySfxFightResultSoundFinal(bool win) => PlaySfx(win ? "effect_btl_win" : "effect_btl_fail");

    public void PlaySfxItemDrop() => PlaySfxBattleBackpackItemAttackSound("item_drop");
    public void PlaySfxTrainSuccess() => PlaySfxBattleBackpackItemAttackSound("train_success");
    public void PlaySfxCardGot() => PlaySfxBattleBackpackItemAttackSound("card_got");
    public void PlaySfxItemGot() => PlaySfxBattleBackpackItemAttackSound("item_got");
}
