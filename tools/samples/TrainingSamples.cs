using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>The training yard.</summary>
sealed class TrainingSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Sample.Of<UIHomeTraining>("new"),
        Yard("poor", "ButtonDefense", unlocked: 1, level: 3),
        Yard("mighty", "ButtonAtk", unlocked: 2, level: 14),
        Yard("sturdy", "ButtonDefense", unlocked: 2, level: 1),
        Yard("top", "ButtonUtil", unlocked: 2, level: int.MaxValue),
        new("UIHomeTraining.rich", game =>
        {
            Train(unlocked: 2, level: 3);
            Open(game.Give(ItemConf.Coin, 50_000)).Tap("Train1/ButtonUpgrade");
        }) { OpensAgain = false },
    ];

    static Sample Yard(string state, string tab, int unlocked, int level) => new($"{nameof(UIHomeTraining)}.{state}", game =>
    {
        Train(unlocked, level);
        Open(game).Tap(tab);
    });

    static HeadlessGame Open(HeadlessGame game)
    {
        PlayerClientSetting.SetHasShowTrainingToastHintMsg();
        UIManager.OpenUIAsync<UIHomeTraining>();
        game.WaitFor<UIHomeTraining>();
        return game.Advance(.5);
    }

    static void Train(int unlocked, int level) => MockDb.ChangePlayer(player =>
    {
        foreach (var unlock in BattleAttrTrainUnlockConfTable.Instance.List)
            player.SetTrainBattleAttrGroupUnlockLevel(unlock.TrainAttrGroup, unlocked);
        foreach (var step in BattleAttrTrainConfTable.Instance.List.Where(step => step.Level <= level))
            player.SetBattleAttrTrainLevel((BattleAttr)step.TrainAttrId, step.Level);
    });
}
