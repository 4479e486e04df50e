namespace Pip.Tools;

/// <summary>One line that a <see cref="Victim"/> prints.</summary>
/// <param name="State">The digest of its documents, which have changed. The first is of those that it has loaded.</param>
/// <param name="Shown">What the player saw in that state; none before the home screen.</param>
/// <param name="Owned">What the player had when this start had led home.</param>
/// <param name="Confirmed">A message has reached the client, and so has confirmed the state of this number.</param>
/// <param name="Place">Where the player has come to.</param>
/// <param name="Fault">An error, or why the player can't go on.</param>
sealed record VictimNews(
    string? State = null, Belongings? Shown = null, Belongings? Owned = null,
    int? Confirmed = null, VictimPlace? Place = null, string? Fault = null);

enum VictimPlace
{
    Launch,
    Home,
    Run,
}
