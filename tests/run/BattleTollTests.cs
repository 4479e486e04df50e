using static zolm.confapi.LanguageKeysConst;

namespace Pip.Tests;

/// <summary>What a fall is told to have come from, and what would have helped: the hero has 400 life when he is well.</summary>
public sealed class BattleTollTests() : GameTest(HeadlessGame.AtHome())
{
    const int Jelly = 2001, Bat = 2003, Boss = 2104;

    static readonly LastStand Nothing = new(MostLife: 400);
    static readonly LastStand ToBoss = Nothing with { LivesOfBoss = .59f };
    static readonly LastStand WithRoom = ToBoss with { Cells = (20, 6, 0) };
    static readonly LastStand WithNotes = WithRoom with { Notes = 94 };
    static readonly LastStand WithSpell = WithNotes with { UnusedSpell = "Meteor" };
    static readonly LostLife Fire = new(ui_text_felled_by_fire, 0, 12);

    public static TheoryData<string, LostLife[], LastStand, string, int, string?> Falls => new()
    {
        { "two swarms", [.. Swarm(Jelly, 19), .. Swarm(Bat, 22)], Nothing, ui_text_felled_by_blow, 220, ui_text_lost_to_many_blows },
        { "one hard blow", [.. Swarm(Jelly, 3), Blow(Bat, 370)], Nothing, ui_text_felled_by_blow, 370, null },
        { "fire, in small bits", [.. Enumerable.Repeat(Fire, 40), Blow(Jelly, 9)], Nothing, ui_text_felled_by_fire, 480, null },
        { "a boss and his fire", [Blow(Boss, 256), Fire, Fire], ToBoss, ui_text_felled_by_blow, 256, ui_text_lost_to_boss },
        {
            "a boss who will get up", [Blow(Boss, 400)], Nothing with { LivesOfBoss = 1.4f },
            ui_text_felled_by_blow, 400, ui_text_lost_to_boss_of_many_lives
        },
        { "room in the pack", [Blow(Boss, 400)], WithRoom, ui_text_felled_by_blow, 400, ui_text_lost_with_room },
        { "notes left", [Blow(Boss, 400)], WithNotes, ui_text_felled_by_blow, 400, ui_text_lost_with_notes },
        { "a spell left", [Blow(Boss, 400)], WithSpell, ui_text_felled_by_blow, 400, ui_text_lost_with_spell },
        { "idle coins", [Blow(Boss, 400)], WithSpell with { HasIdleCoins = true }, ui_text_felled_by_blow, 400, ui_text_lost_to_train },
        { "a bare pack", [Blow(Boss, 400)], WithSpell with { Cells = (10, 8, 2) }, ui_text_felled_by_blow, 400, ui_text_lost_with_room },
    };

    [Theory]
    [MemberData(nameof(Falls))]
    public void A_fall_is_put_down_to_what_took_most_life_and_to_what_would_have_helped(
        string fall, LostLife[] losses, LastStand stand, string story, int life, string? advice)
    {
        var told = Fell(new(lifeAtFirst: 400), stand, losses);
        Assert.Equal((fall, story, life, advice), (fall, told.Key, told.Arguments[^1], told.Advice?.Key));
    }

    [Fact]
    public void Who_was_hurt_from_the_start_hears_that_first_however_much_he_was_healed() =>
        Assert.Equal(ui_text_lost_with_little_life, Fell(new(lifeAtFirst: 280), WithSpell, Blow(Boss, 500)).Advice?.Key);

    [Theory]
    [InlineData(6, ui_text_lost_with_twins)]
    [InlineData(4, ui_text_lost_with_little_life)]
    public void Who_never_merged_hears_that_before_he_hears_of_his_wounds(int matchingCells, string advice) =>
        Assert.Equal(advice, Fell(new(lifeAtFirst: 100), WithSpell with { Cells = (11, 0, matchingCells) }, Blow(Boss, 500)).Advice?.Key);

    static Downfall Fell(BattleToll toll, LastStand stand, params LostLife[] losses)
    {
        foreach (var loss in losses) toll.Add(loss);
        return toll.Explain(stand);
    }

    static LostLife Blow(int monster, float life) => new(ui_text_felled_by_blow, monster, life);

    static IEnumerable<LostLife> Swarm(int monster, int blows) => Enumerable.Repeat(Blow(monster, 10), blows);
}
