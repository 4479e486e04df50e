using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Its label says what awaits the backpack, on the way and then from the boss. After a defeat it says what felled the hero, and what
/// helps most.
/// </summary>
public sealed class StageAdvice : Component
{
    /// <summary>The share of the stage's days from which on it is about the boss.</summary>
    public float BossFrom = 1;

    /// <summary>The coins that the run brings, once it is lost.</summary>
    public int? PayOfDefeat { get; set; }

    protected override void OnEnable()
    {
        var (stage, run) = (BackpackDataService.GetCurrentStageConf(), BWar.Instance.BattleRoundHome!);
        var isAtBoss = stage.BossMonsterId != "" && run.GetCurrentRound() >= BossFrom * stage.Rounds;
        var words = isAtBoss ? LanguageKeysConst.StageBossAdvice(stage.StageCode) : LanguageKeysConst.StageAdvice(stage.StageCode);
        var player = BWar.Instance.BattlePlayerCtrl;
        var fall = PayOfDefeat != null && player.UnitCtrl.IsDeath() ? player.Downfall : null;
        var (key, arguments) = LookBack(fall) ?? (words, []);
        var advice = LanguageTextManager.GetText(key, arguments);
        if (PayOfDefeat == null) advice += isAtBoss ? new BossForecast(run, stage).Text : StrongestKind.WarningOf(stage);
        if (fall != null) advice = LanguageTextManager.GetText(fall.Key, [.. fall.Arguments, advice]);
        GetComponent<Label>()!.Text = advice!;
    }

    (string Key, object?[] Arguments)? LookBack(Downfall? fall)
    {
        if (PayOfDefeat is not { } pay) return null;
        var canTrain = MockDb.GetPlayersBean().CanTrainFor(Purse.CountOf(ItemConf.Coin) + pay);
        return fall?.Advice ?? (canTrain ? (LanguageKeysConst.ui_text_lost_to_train, []) : null);
    }
}
