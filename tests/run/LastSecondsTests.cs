using static zolm.confapi.LanguageKeysConst;

namespace Pip.Tests;

/// <summary>What a fall is told to have come from, and what would have helped: the hero has 400 life when he is well.</summary>
public sealed class LastSecondsTests() : GameTest(HeadlessGame.AtHome())
{
    const int Jelly = 2001, Bat = 2003, Boss = 2104;

    public static TheoryData<string, LostLife[], string?, string, int, string?> Falls => new()
    {
        {
            "a hard blow before the last", [Blow(Boss, 220, at: 1), Blow(Jelly, 17, at: 3)], null,
            ui_text_felled_by_blow, 220, ui_text_lost_to_hard_blows
        },
        { "a hard blow long ago", [Blow(Boss, 220, at: 1), Blow(Jelly, 60, at: 30)], null, ui_text_felled_by_blow, 60, null },
        { "two swarms", [.. Swarm(Jelly, 9), .. Swarm(Bat, 12)], null, ui_text_felled_by_blow, 120, ui_text_lost_to_small_blows },
        {
            "a boss amid a few small ones", [.. Swarm(Jelly, 3), Blow(Boss, 130), Blow(Boss, 130)], null,
            ui_text_felled_by_blow, 260, ui_text_lost_to_hard_blows
        },
        { "blows that he can stand", [.. Enumerable.Repeat(Blow(Boss, 70), 5)], null, ui_text_felled_by_blow, 350, null },
        {
            "fire, in small bits", [.. Enumerable.Repeat(new LostLife(ui_text_felled_by_fire, 0, 12, 0), 8), Blow(Jelly, 10)], null,
            ui_text_felled_by_fire, 96, null
        },
        { "a spell that was left", [.. Swarm(Jelly, 9)], "Meteor", ui_text_felled_by_blow, 90, ui_text_lost_with_spell },
    };

    [Theory]
    [MemberData(nameof(Falls))]
    public void A_fall_is_put_down_to_what_took_most_of_the_last_life(
        string fall, LostLife[] losses, string? idleSpell, string story, int life, string? advice)
    {
        var last = new LastSeconds();
        foreach (var loss in losses) last.Add(loss);
        var told = last.Explain(mostLife: 400, idleSpell);
        Assert.Equal((fall, story, life, advice), (fall, told.Key, told.Arguments[^1], told.Advice?.Key));
    }

    static LostLife Blow(int monster, float life, float at = 0) => new(ui_text_felled_by_blow, monster, life, at);

    static IEnumerable<LostLife> Swarm(int monster, int blows) => Enumerable.Repeat(Blow(monster, 10), blows);
}
