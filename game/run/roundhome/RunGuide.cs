using static zolm.core.UI.GameLogic.PlayerClientSetting;

namespace Zolm.Logic.Ui;

/// <summary>The run's side of the guide that shows a new player how to pack and merge.</summary>
sealed class RunGuide(UIBackPackBattleRoundHome home)
{
    const string Group = "1001";

    /// <summary>It is the first day of a player who hasn't been shown how to play.</summary>
    public bool IsDue =>
        BackpackDataService.IsPVEBattleMode() && BackpackDataService.GetFixUpCurrentMainStageCodeLevel() == 1 && home.GetCurrentRound() <= 1
        && GetNewUserGuideStep(NewUserGuideStepCategoryTrainingBattle) < NewUserGuideStepDoneTrainingBattle;

    /// <summary>Lays the guide's items into the box and starts it; the buttons stay away until it has ended.</summary>
    public void Begin()
    {
        ShowHintInPlaceOfButtons(true);
        home.Box.Replace(StorageStock.RowsOf(ConstConfTable.GetInts(ConstConf.BackpackNewUserGuideChuWuGeDragItem)));
        home.Course.BeginArranging();
        GuideManager.Instance.StartGuideGroup(Group);
    }

    /// <summary>Explains the game to who hasn't played yet; from there the guide begins.</summary>
    public void ShowHowToPlay()
    {
        if (IsDue) home.HowToPlayHintCtrl.Show();
    }

    /// <summary>A guide that was followed to its end never comes again.</summary>
    public static void HandleEventGuideGroupDone(EventData data)
    {
        if (IsThisGuide(data)) SetNewUserGuideStepInServer(NewUserGuideStepCategoryTrainingBattle, NewUserGuideStepDoneTrainingBattle);
    }

    /// <summary>For whatever ends the run: the guide's mask and finger would stay on the next screen.</summary>
    public static void End()
    {
        if (GuideManager.IsGuideRunning()) GuideManager.Instance.ForceEndGuiding();
    }

    /// <summary>Also after a guide that was cut short, or the run could not go on.</summary>
    public void BringButtonsBack(EventData data)
    {
        if (IsThisGuide(data)) ShowHintInPlaceOfButtons(false);
    }

    static bool IsThisGuide(EventData data) => $"{data.Param1}" == Group;

    void ShowHintInPlaceOfButtons(bool isShown)
    {
        home.BottomButtonsGo.SetActive(!isShown);
        home.BottomDialogGuideDragHintGo.SetActive(isShown);
    }
}
