namespace Zolm.Logic.Ui.Battle;

/// <summary>The bar on top of a run: which day it is, how many of its monsters are beaten, and what the night will bring.</summary>
public sealed class BTaskMissionCtrl : Component
{
    public Label TextDay = null!;
    public Slider SliderKillMonsters = null!;
    public Label TextSliderInfo = null!;

    /// <summary>By the number of the night's first event, for the first three; 0 for all others.</summary>
    public MultiForOneObject multiForOneObject = null!;

    int totalMonsters;
    int killedMonsters;
    int totalRound;
    int currentRound;

    public int GetTotalRound() => totalRound;

    public int GetCurrentRound() => currentRound;

    public void SetTaskMissionState(bool show) => SceneObject.SetActive(show);

    /// <summary>Shows the bar for a day, with no kills yet.</summary>
    public void SetMissionData(int totalMonsters, int totalRound, int currentRound)
    {
        (this.totalMonsters, this.totalRound, this.currentRound, killedMonsters) = (totalMonsters, totalRound, currentRound, 0);
        TextDay.Text = totalRound > 0 ? $"{currentRound}/{totalRound}" : $"{currentRound}";
        var night = BackpackRoundParametersConfTable.Instance.GetRecord(currentRound)?.RoundEndEvent;
        multiForOneObject.SetObjectIndex(night is [<= BattleRoundEventType.SelectFood and var first, ..] ? (int)first : 0);
        ShowKills();
        SetTaskMissionState(true);
    }

    /// <summary>Waves and the vanguard count too, so the kills may pass the total.</summary>
    public void OnKillOneMonster()
    {
        killedMonsters++;
        if (totalMonsters > 0) ShowKills();
    }

    public bool HasMonsterKilledByRate(float reachRate) => totalMonsters > 0 && (float)killedMonsters / totalMonsters >= reachRate;

    public bool IsAllMonstersKilled() => HasMonsterKilledByRate(1);

    protected override void OnWake()
    {
        BWar.Instance.TaskMissionCtrl = this;
        SetTaskMissionState(false);
    }

    void ShowKills()
    {
        SliderKillMonsters.Value = totalMonsters > 0 ? (float)killedMonsters / totalMonsters : 0;
        TextSliderInfo.Text = $"{killedMonsters}/{totalMonsters}";
    }
}
