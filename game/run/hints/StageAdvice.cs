namespace Zolm.Logic.Ui.Battle;

/// <summary>Its label says what the stage asks of the backpack: on the way, and then against the boss.</summary>
public sealed class StageAdvice : Component
{
    /// <summary>The share of the stage's days from which on it is about the boss.</summary>
    public float BossFrom = 1;

    protected override void OnEnable()
    {
        var stage = BackpackDataService.GetCurrentStageConf();
        var isBossNear = BWar.Instance.BattleRoundHome!.GetCurrentRound() >= BossFrom * stage.Rounds;
        GetComponent<LocalizationText>()!.SetLanguageKey(
            isBossNear ? LanguageKeysConst.StageBossAdvice(stage.StageCode) : LanguageKeysConst.StageAdvice(stage.StageCode));
    }
}
