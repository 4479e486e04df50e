/*
 * Shows the ranking of the stage in PVERankStageCode as soon as PlayerDataService has it.
 * ShowOrAsk runs once at the start and again whenever PVEStageRankDataReady names this stage;
 * until there is data it returns early and the loading circle stays. With data it rebuilds the
 * rows and the podium from the same entries.
 */
namespace Zolm.Logic.Ui;

/// <summary>The best players of a stage: a row for each, and the first three on a podium.</summary>
public sealed class UIRankPVE : UIPanelLogic
{
    static readonly PerWorld<int> pVERankStageCode = new(1);

    /// <summary>Set it before opening.</summary>
    public static ref int PVERankStageCode => ref pVERankStageCode.Value;

    public Transform root = null!;
    public Button ButtonClose = null!;
    public Label TextStageTitle = null!;
    public SceneObject loadingCircleGo = null!;
    public SceneObject noRankDataHintGo = null!;
    public Transform ScrollContentTransform = null!;
    public RankItemPveStageCtrl RankItemGo = null!;
    public PodiumPlace[] Podium = [];

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        Listen(ZolmEvent.PVEStageRankDataReady, data =>
        {
            // Data for another stage can arrive while this panel is open, and is ignored.
            if (Equals(data.Param1, PVERankStageCode)) ShowOrAsk();
        });
        // Hidden until the data is there, since an empty list can't be told from a pending one
        // before that.
        noRankDataHintGo.SetActive(false);
    }

    public override void OnUIStart()
    {
        PopIn(root);
        loadingCircleGo.SetActive(true);
        TextStageTitle.Text = BackpackStageConfTable.Instance.GetRecord(PVERankStageCode) is { } stage
            ? $"{stage.StageCode}. {LanguageTextManager.GetText(LanguageKeysConst.StageName(stage.StageCode))}"
            : "";
        ShowOrAsk();
    }

    void ShowOrAsk()
    {
        if (PlayerDataService.GetPveStageRankData(PVERankStageCode)?.PlayerData is not { } entries) return;
        loadingCircleGo.SetActive(false);
        noRankDataHintGo.SetActive(entries.Count == 0);
        // This method can run more than once for one panel, and without the clearing each entry
        // would get a second row.
        UiUtil.RemoveAllChildren(ScrollContentTransform, immediate: true);
        foreach (var entry in entries)
        {
            var row = RankItemGo.CopyTo(ScrollContentTransform);
            row.LoadRankData(entry);
            row.SceneObject.SetActive(true);
        }
        // Index 0 looks for rank 1, index 1 for rank 2. The search goes by rank and not by
        // position in the list; a rank that nobody holds gives null, which empties the step.
        foreach (var (index, place) in Podium.Index()) place.Show(entries.FirstOrDefault(entry => entry.Rank == index + 1)?.SimpleInfo);
    }
}
