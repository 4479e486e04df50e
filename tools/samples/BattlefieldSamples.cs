namespace Pip.Tools;

/// <summary>Moments of seeded battles; the picture command's seconds count on from there.</summary>
sealed class BattlefieldSamples : SampleSet
{
    static readonly int[] FullPack = [135, 123, 103, 115, 303, 118, 112, 203, 212];

    public override IEnumerable<Sample> Samples =>
    [
        Moment("first", game => game.BeginBattle(new(Stage: 1) { Items = [101, 107] }).Advance(3)),
        Moment("boss", game => game.BeginBattle(new(Stage: 1, Day: 3) { Items = [102, 111, 114, 201], Skills = [40001, 60001] })
            .WaitUntil(() => game.Field.Units[^1].BossFlag, seconds: 90)),
        Moment("dusk", game => game.BeginBattle(new(Stage: 3, Day: 2) { Items = FullPack }).FightOn(), seconds: 1),
        Moment("wave", game => game.BeginBattle(new(Stage: 8, Day: 9) { Items = FullPack }), seconds: 1),
        Moment("crowd", game => new Siege(game, crowd: 100).Advance(7)),
        .. new[] { "orchard", "mushroom", "beach", "desert", "graveyard", "snow", "volcano" }
            .Select(place => Moment(place, game => MeetTheBoss(game, place))),
    ];

    /// <summary>With a hero who is about as strong as the stage expects, and without the wait.</summary>
    static void MeetTheBoss(HeadlessGame game, string place)
    {
        var stage = BackpackStageConfTable.Instance.List.First(row => row.BattleMap == place);
        game.BeginBattle(new(stage.StageCode, stage.Rounds)
        {
            Items = FullPack,
            Skills = [40002],
            Attributes =
            [
                (BattleAttr.BattleAttrPowerFactor, stage.BossHp / 40_000f), (BattleAttr.BattleAttrCriticalChanceRate, 30),
                (BattleAttr.BattleAttrMaxHP, 30_000),
            ],
        }).Advance(3);
        game.Field.MonsterManagersCtrl.GenerateOneMonster(StringUtils.ToInt32(stage.BossMonsterId), boss: true, 0, 0);
        game.Advance(1);
    }

    static Sample Moment(string name, Action<HeadlessGame> open, float seconds = 2) =>
        Sample.Once($"BattleScene.{name}", open) with { Seconds = seconds };
}
