using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Some life that the hero has lost at once.</summary>
/// <param name="Story">The key of the text that tells of such losses.</param>
/// <param name="Monster">Whose blow it was; 0 for fire and poison, and for the shot of one that has died since.</param>
/// <param name="At">In seconds of the game.</param>
public readonly record struct LostLife(string Story, int Monster, float Life, float At);

/// <summary>The hero's last seconds: who took most of his life, and what would have kept it.</summary>
public sealed class LastSeconds
{
    const float Length = 8;

    /// <summary>What is soon gained in a run, and the share of the loss from which on it would have been worth it.</summary>
    const float SomeDefence = 4, MuchKept = 1 / 7f;

    /// <summary>The share of all his life that makes a blow a hard one.</summary>
    const float HardBlow = 1 / 5f;

    readonly Queue<LostLife> losses = [];

    public void Add(LostLife loss)
    {
        while (losses.TryPeek(out var first) && first.At < loss.At - Length) losses.Dequeue();
        losses.Enqueue(loss);
    }

    public void Clear() => losses.Clear();

    /// <param name="mostLife">What he has when he is well.</param>
    /// <param name="idleSpell">The name of one that he could have cast.</param>
    public Downfall Explain(float mostLife, string? idleSpell)
    {
        var worst = losses.GroupBy(loss => (loss.Story, loss.Monster)).MaxBy(Sum)!;
        var (story, monster) = worst.Key;
        object?[] culprit = monster > 0 ? [LanguageTextManager.GetText(HeroName(monster))] : [];
        return new(story, [.. culprit, GameUtil.Whole(Sum(worst))]) { Advice = Advise(mostLife, idleSpell) };
    }

    (string Key, object?[] Arguments)? Advise(float mostLife, string? idleSpell)
    {
        if (idleSpell != null) return (ui_text_lost_with_spell, [idleSpell]);

        // Defence does nothing against fire and poison.
        var blows = losses.Where(loss => loss.Story is ui_text_felled_by_blow or ui_text_felled_by_shot).Select(blow => blow.Life);
        if (blows.Sum(life => Math.Min(life, SomeDefence)) >= MuchKept * Sum(losses)) return (ui_text_lost_to_small_blows, []);
        return blows.Any(life => life >= HardBlow * mostLife) ? (ui_text_lost_to_hard_blows, []) : null;
    }

    static float Sum(IEnumerable<LostLife> losses) => losses.Sum(loss => loss.Life);
}
