using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Some life that the hero has lost at once.</summary>
/// <param name="Story">The key of the text that tells of such losses.</param>
/// <param name="Monster">Whose blow it was; 0 for fire and poison, and for the shot of one that has died since.</param>
public readonly record struct LostLife(string Story, int Monster, float Life);

/// <summary>What a battle costs the hero: who takes most of his life, and what would have helped when he falls.</summary>
/// <param name="lifeAtFirst">That he had before his first wound.</param>
public sealed class BattleToll(float lifeAtFirst)
{
    /// <summary>Who had a smaller share of his life before the first wound would have been helped most by more of it.</summary>
    const float LittleLife = .75f;

    /// <summary>They would have paid for three refreshes before the battle.</summary>
    const int ManyNotes = 40;

    /// <summary>What is soon gained in a run, and the share of the loss from which on it would have been worth it.</summary>
    const float SomeDefence = 4, MuchKept = .05f;

    readonly List<LostLife> losses = [];

    public void Add(LostLife loss) => losses.Add(loss);

    /// <summary>For each of his falls, as he may get up again.</summary>
    public Downfall Explain(LastStand stand)
    {
        var worst = losses.GroupBy(loss => (loss.Story, loss.Monster)).MaxBy(Sum)!;
        var (story, monster) = worst.Key;
        object?[] culprit = monster > 0 ? [LanguageTextManager.GetText(HeroName(monster))] : [];
        return new(story, [.. culprit, GameUtil.Whole(Sum(worst))]) { Advice = AdviceFor(stand) };
    }

    // First what keeps beginners from ever winning. Then in the order in which it helped most when lost battles were fought again with one
    // thing better at a time.
    (string Key, object?[] Arguments)? AdviceFor(LastStand stand)
    {
        var (open, free, matching) = stand.Cells;
        if (free > open / 2) return (ui_text_lost_with_room, [free]);
        if (matching > open / 2) return (ui_text_lost_with_twins, []);
        if (stand.HasIdleCoins) return (ui_text_lost_to_train, []);
        if (lifeAtFirst < LittleLife * stand.MostLife)
            return (ui_text_lost_with_little_life, [GameUtil.Whole(lifeAtFirst), GameUtil.Whole(stand.MostLife)]);
        if (stand.UnusedSpell is { } spell) return (ui_text_lost_with_spell, [spell]);
        if (stand.Notes >= ManyNotes) return (ui_text_lost_with_notes, [stand.Notes]);
        if (free > open / 4) return (ui_text_lost_with_room, [free]);
        if (stand.LivesOfBoss > 1) return (ui_text_lost_to_boss_of_many_lives, []);
        if (stand.LivesOfBoss is { } left) return (ui_text_lost_to_boss, [Math.Clamp(MathF.Round(100 * left), 1, 99)]);

        // Defence does nothing against fire and poison.
        var blows = losses.Where(loss => loss.Story is ui_text_felled_by_blow or ui_text_felled_by_shot);
        return blows.Sum(blow => Math.Min(blow.Life, SomeDefence)) >= MuchKept * Sum(losses) ? (ui_text_lost_to_many_blows, []) : null;
    }

    static float Sum(IEnumerable<LostLife> losses) => losses.Sum(loss => loss.Life);
}
