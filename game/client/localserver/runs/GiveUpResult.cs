namespace Zolm.Logic.Ui.MockServer;

/// <summary>How a run stood when it was given up; <paramref name="bean"/> is the document after that.</summary>
public sealed record GiveUpResult(PlayerBackpackBean bean, bool win, int winsOfBattle, int triesOfBattle, string? battleMode)
{
    /// <summary>Local play has no cups and no rank points: this stays 0, like <see cref="changedPoints"/>.</summary>
    public int giveCupsRewardCount { get; init; }
    public int changedPoints { get; init; }
}
