namespace Pip.Tools;

/// <summary>A server's fight. "UIBackPackFightScene.start" with --seconds draws any moment of it.</summary>
sealed class FightSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Sample.Of<UIBattleMatching>("searching", _ => UIBattleMatching.Matching = true) with { Leave = [] },
        Sample.Of<UIBattleMatching>("waiting") with { Leave = [] },
        Sample.Once("UIBattleEnterInfo", game => Begin(game, SampleFight.Push())) with { Seconds = .8f },
        Sample.Once("UIBackPackFightScene.start", game => Replay(game)) with { Seconds = 2.9f },
        Sample.Once("UIBackPackFightScene.paused", game => Replay(game).Advance(7.6).Tap("ButtonPause")),
        Sample.Once("UIBackPackFightScene.fatigue", game => Replay(game).Advance(16.6)),
        Result("won", _ => { }),
        Result("lost", push => (push.Win, push.TriesOfBattle) = (false, 2)),
        Result("survival", push => push.WinsOfBattle = 10),
        Result("endless", push => (push.WinsOfBattle, push.Result.BattleMode) = (18, (int)BackpackBattleMode.Expedition)),
        Result("top", push =>
        {
            (push.WinsOfBattle, push.BackpackData.BackpackData.BattleMode) = (25, "");
            push.FinalReward.Add([Reward(ItemConf.Coin, 1200), Reward(ItemConf.Money, 60)]);
        }),
        Sample.Once("UIBattleLog", game => Replay(game).WaitUntil(() => game.IsShown("ButtonLog")).Tap("ButtonLog")),
    ];

    static Sample Result(string state, Action<ProtoBackpackBattleResultNotifyRes> change) =>
        Sample.Once($"BattleResultCtrl.{state}", game => Begin(game, WithoutEvents(change))) with { Seconds = 2.6f };

    static ProtoBackpackBattleResultNotifyRes WithoutEvents(Action<ProtoBackpackBattleResultNotifyRes> change)
    {
        var push = SampleFight.Push();
        push.Result.BackpackFightEvent.Clear();
        change(push);
        return push;
    }

    static ProtoRewardItemData Reward(int item, int count) =>
        new() { RewardItemCategory = ItemCategoryConf.Item, RewardItemId = item, RewardItemCount = count };

    internal static HeadlessGame Replay(HeadlessGame game) =>
        Begin(game, SampleFight.Push()).WaitUntil(() => !game.IsShown<UIBattleEnterInfo>());

    /// <summary>Returns as the intro starts.</summary>
    static HeadlessGame Begin(HeadlessGame game, ProtoBackpackBattleResultNotifyRes push)
    {
        CurrentRun.Instance.Take(push);
        BackpackDataService.BattleResultNotifyRes = push;
        UIManager.HideUI<UIGameHome>();
        UIManager.OpenUIAsync<UIBattleMatching>();
        return game.WaitUntil(() => game.IsShown<UIBattleEnterInfo>() && !game.IsShown<UIBattleMatching>());
    }
}
