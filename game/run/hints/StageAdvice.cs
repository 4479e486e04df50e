namespace Zolm.Logic.Ui.Battle;

/// <summary>Its label says what the stage asks of the backpack: on the way, and then against the boss.</summary>
public sealed class StageAdvice : Component
{
    /// <summary>The share of the stage's days from which on it is about the boss.</summary>
    public float BossFrom = 1;

    /// <summary>The run is lost: what the backpack lacked comes first, and who has heeded the advice isn't told it again.</summary>
    public bool LooksBack;

    protected override void OnEnable()
    {
        var (stage, run) = (BackpackDataService.GetCurrentStageConf(), BWar.Instance.BattleRoundHome!);
        var (key, items) = run.GetCurrentRound() >= BossFrom * stage.Rounds
            ? (LanguageKeysConst.StageBossAdvice(stage.StageCode), stage.BossAdvisedItems)
            : (LanguageKeysConst.StageAdvice(stage.StageCode), stage.AdvisedItems);
        object?[] arguments = [];
        if (LooksBack && new LostPack(run.BuJuCtrl).FindLack(items) is { } lack) (key, arguments) = lack;
        else if (LooksBack && items.Length > 0) key = LanguageKeysConst.ui_text_lost_in_order;
        GetComponent<LocalizationText>()!.SetLanguageKey(key, arguments);
    }
}
