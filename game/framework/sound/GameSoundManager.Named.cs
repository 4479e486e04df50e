namespace Zolm.Logic;

// Which sound goes with which moment of the game.
public sealed partial class GameSoundManager
{
    public void PlayMusicHomeBgm() => PlayMusic(SoundNames.HomeMusic);
    public void PlayMusicBattleBuZhenBgm() => PlayMusic(SoundNames.ArrangingMusic);
    public void PlayMusicBattleFightBgm() => PlayMusic(SoundNames.BattleMusic);

    public void PlaySfxButtonClickSound() => PlaySfx(SoundNames.ButtonClick);
    public void PlaySfxItemComposited() => PlaySfx(SoundNames.ItemsMerged);
    public void PlaySfxBossShowUp() => PlaySfx(SoundNames.BossAppears);
    public void PlaySfxCardUseOk() => PlaySfx(SoundNames.CardUsed);
    public void PlaySfxNewFuncOpen() => PlaySfx(SoundNames.FeatureOpened);
    public void PlaySfxItemGenBySupply() => PlaySfx(SoundNames.SupplyOpened);
    public void PlaySfxHeroUpgraded() => PlaySfx(SoundNames.HeroLevelUp);
    public void PlaySfxHeroStarUped() => PlaySfx(SoundNames.HeroStarUp);
    public void PlaySfxEnterNextRound() => PlaySfx(SoundNames.FightStart);
    public void PlaySfxBattleBeginStart() => PlaySfx(SoundNames.FightStart);
    public void PlaySfxBackpackItemDropDown() => PlaySfx(SoundNames.ItemPlaced);
    public void PlaySfxFightResultSoundFinal(bool win) => PlaySfx(win ? SoundNames.Victory : SoundNames.Defeat);

    public void PlaySfxItemDrop() => PlaySfxBattleBackpackItemAttackSound(SoundNames.ItemDropped);
    public void PlaySfxTrainSuccess() => PlaySfxBattleBackpackItemAttackSound(SoundNames.TrainingDone);
    public void PlaySfxCardGot() => PlaySfxBattleBackpackItemAttackSound(SoundNames.CardGot);
    public void PlaySfxItemGot() => PlaySfxBattleBackpackItemAttackSound(SoundNames.ItemGot);
}
