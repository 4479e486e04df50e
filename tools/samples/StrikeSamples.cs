namespace Pip.Tools;

/// <summary>The player's side of a battle: a full camp, and each skill at the moment it is dropped on a wave.</summary>
sealed class StrikeSamples : SampleSet
{
    const int Frost = 60001;

    static readonly Vector2 InTheWave = new(.55f, .55f);

    static readonly (string Name, int Code)[] Skills =
    [
        ("frost", Frost), ("spring", 60002), ("firecracker", 60003), ("bonfire", 60004), ("whirlwind", 60005), ("bubble", 60006),
        ("thunderclap", 60007), ("meteor", 60008), ("gust", 60009),
    ];

    public override IEnumerable<Sample> Samples =>
    [
        Of("AllySlots.new", game => Fight(game, 40001, 40003, 40002, 21005)),
        Of("AllySlots.grown", game => Fight(game, 40001, 40003, 40002, 40001, 40003, 40002, 30004, 21005)),
        Of("AllySlots.top", game => Fight(game, 40001, 40003, 40002, 41001, 41003, 41002, 81002, 21005, 21005, 21005, 30004)),
        Of("AllySlots.magic", game => Fight(game, 40004, 40005, 40004, 41004, 40005)),
        Of("SkillBar.told", game => Fight(game, Frost, 60005).Tap($"Skill{Frost}")),
        Of("SkillBar.aiming", game => Aim(Fight(game, Frost, 60003, 60004, 60008), Frost)),
        .. Skills.Select(skill => Of($"SkillBar.{skill.Name}", game => Aim(Fight(game, skill.Code), skill.Code).Release())),
    ];

    static Sample Of(string name, Action<HeadlessGame> open) => Sample.Once(name, open) with { Seconds = .5f };

    static HeadlessGame Fight(HeadlessGame game, params int[] skills) =>
        game.BeginBattle(new(Stage: 6, Day: 8) { Items = [101, 107, 128, 210, 201], Skills = skills }).Advance(7);

    static HeadlessGame Aim(HeadlessGame game, int skill) => game.Press($"Skill{skill}").MoveTo(Screen.Size * InTheWave);
}
