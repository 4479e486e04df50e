namespace Zolm.Logic.Ui.Battle;

/// <summary>The bar on top of a run: which day it is, how many of its monsters are beaten, and what the night will bring.</summary>
public sealed partial class BTaskMissionCtrl : Component
{
    const int LastDay = 4;

    public Label TextDay = null!;
    public Slider SliderKillMonsters = null!;
    public Label TextSliderInfo = null!;

    /// <summary>Pictures for the first three kinds of event by their numbers, with 0 for any other, and one for the last day.</summary>
    public MultiForOneObject multiForOneObject = null!;

    int totalMonsters;
    int extraMonsters;
    int killedMonsters;
    int totalRound;
    int currentRound;

    public void SetTaskMissionState(bool show) => SceneObject.SetActive(show);

    /// <summary>Shows the bar for a day, with no kills yet. Without monsters it is the night before.</summary>
    public void SetMissionData(int totalMonsters, int totalRound, int currentRound)
    {
        (this.totalMonsters, this.totalRound, this.currentRound) = (totalMonsters, totalRound, currentRound);
        extraMonsters = killedMonsters = 0;
        TextDay.Text = totalRound > 0 ? $"{currentRound}/{totalRound}" : $"{currentRound}";
        var night = BackpackRoundParametersConfTable.Instance.GetRecord(currentRound)?.RoundEndEvent;
        multiForOneObject.SetObjectIndex(
            currentRound == totalRound ? LastDay : night is [<= BattleRoundEventType.SelectFood and var first, ..] ? (int)first : 0);
        ShowKills();
        SetTaskMissionState(true);
    }

    /// <summary>The vanguard, waves and the boss come on top of the total. The bar counts them, and is full only at the end.</summary>
    public void AddExtraMonsters(int count)
    {
        extraMonsters += count;
        ShowKills();
    }

    public void OnKillOneMonster()
    {
        killedMonsters++;
        ShowKills();
    }

    /// <summary>Any kill counts, but against the total without the extra monsters.</summary>
    public bool HasMonsterKilledByRate(float reachRate) => totalMonsters > 0 && (float)killedMonsters / totalMonsters >= reachRate;

    protected override void OnWake()
    {
        BWar.Instance.TaskMissionCtrl = this;
        SetTaskMissionState(false);
    }

    void ShowKills()
    {
        var all = totalMonsters > 0 ? totalMonsters + extraMonsters : 0;
        SliderKillMonsters.Value = all > 0 ? (float)killedMonsters / all : 0;
        TextSliderInfo.Text = all > 0 ? $"{killedMonsters}/{all}" : LanguageTextManager.GetText(LanguageKeysConst.ui_text_battle_packing)!;
    }
}
