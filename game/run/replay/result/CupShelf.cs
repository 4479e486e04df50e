namespace Zolm.Logic.Ui;

/// <summary>A cup for each win of the run. A second row takes what the first cannot hold, and a number the rest.</summary>
public sealed class CupShelf : Component
{
    const int InFirstRow = 10;
    const int InBothRows = 18;

    public SceneObject cupGo = null!;
    public Transform cupsBaseScrollContent = null!;
    public Transform cupsExtraScrollContent = null!;
    public SceneObject endlessMoreCupsGo = null!;
    public Label TextEndlessCups = null!;

    /// <summary>A cup that was just won jumps onto the shelf.</summary>
    public void ShowWinsOfCups(bool winFlag, int totalWins)
    {
        SceneObject? newest = null;
        for (var cup = 0; cup < Math.Min(totalWins, InBothRows); cup++)
        {
            newest = cupGo.CopyTo(cup < InFirstRow ? cupsBaseScrollContent : cupsExtraScrollContent);
            newest.SetActive(true);
        }
        cupsExtraScrollContent.SceneObject.SetActive(totalWins > InFirstRow);
        if (totalWins > InBothRows)
        {
            (newest = endlessMoreCupsGo).SetActive(true);
            TextEndlessCups.Text = $"+{totalWins - InBothRows}";
        }
        if (!winFlag || newest is not { Transform: var won }) return;
        won.LocalScale = Vector3.Zero;
        won.TweenScale(2.5f, .4f).Delayed(newest == endlessMoreCupsGo ? .3f : .5f).Then(() => won.TweenScale(1, .3f));
    }
}
