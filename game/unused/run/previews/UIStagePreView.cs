/*
 * Shows a stage's name, its boss's health and stamina, a small diorama and the boss's lineup.
 * OpenUI stores the stage code and opens the screen, whose start then calls RefreshStageInfoUI.
 * That method fills in the texts at once, while the diorama arrives through a load callback and
 * the lineup through a delayed task. The loaded templates are released when the screen is
 * destroyed.
 */
namespace Zolm.Logic.Ui;

/// <summary>A stage's boss with his backpack. Our bosses carry none, so no screen leads here.</summary>
public sealed class UIStagePreView : UIPanelLogic
{
    static readonly PerWorld<int> shownStageCode = new();

    public Label TextStageName = null!;
    public Transform StageIconTemplateContainerTransform = null!;
    public Transform StageTitleRootTransform = null!;
    public BackPackZhenRongViewCtrl ZhenRongViewCtrl = null!;
    public Image ImageBigBag = null!;
    public Label TextBossHp = null!;
    public Label TextBossStamina = null!;
    public Button ButtonClose = null!;

    readonly PlaceTemplates dioramas = new("template/stageicongroup");

    /// <summary>
    /// Returns a reference, so assigning to the property writes straight into the current world's
    /// value.
    /// </summary>
    public static ref int currentStageCode => ref shownStageCode.Value;

    public static void OpenUI(int stageCode)
    {
        // Must be set before the screen opens, because OnUIStart takes the stage from here.
        currentStageCode = stageCode;
        UIManager.OpenUIAsync<UIStagePreView>();
    }

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIStart() => RefreshStageInfoUI();

    public override void OnUIDestroy() => dioramas.Release();

    public void RefreshStageInfoUI()
    {
        // An unknown code leaves the screen as it was.
        if (BackpackStageConfTable.Instance.GetRecord(currentStageCode) is not { } stage) return;
        TextStageName.Text = $"{stage.StageCode}. {LanguageTextManager.GetText(LanguageKeysConst.StageName(stage.StageCode))}";
        StageIconTemplateContainerTransform.SceneObject.SetActive(true);
        // Clears the diorama of an earlier refresh, since each load adds a new copy.
        UiUtil.RemoveAllChildren(StageIconTemplateContainerTransform, immediate: false);
        LoadStageIconTemplate(stage);
        StageTitleRootTransform.Pulse(1.2f, .15f);
        StartTask(DelayToLoadZhenRong(stage.BossStageId));
    }

    public void LoadStageIconTemplate(BackpackStageConf stageConf)
    {
        (TextBossHp.Text, TextBossStamina.Text) = ($"{stageConf.InitHpBoss}", $"{stageConf.InitStaminaBoss}");
        UiUtil.RefreshUIHeroBigBagImage(ImageBigBag, $"{stageConf.MonsterId}");
        dioramas.Load(stageConf.StageImageIcon, template =>
        {
            // Does nothing if the template failed to load; otherwise it keeps the copy's own scale
            // as the measure for the steps below.
            if (template?.CopyTo(StageIconTemplateContainerTransform).Transform is not { LocalScale: var own } diorama) return;
            (diorama.Position, diorama.LocalScale) = (StageIconTemplateContainerTransform.Position, own * .8f);
            // With an own scale of 1, the diorama starts at .8, grows to 1.2 and settles at 1.
            diorama.TweenScale(own * 1.2f, .25f).Then(() => diorama.TweenScale(own, .15f));
        });
    }

    public IEnumerator DelayToLoadZhenRong(string bossStageId)
    {
        // Holds the lineup back for .2 seconds, while the title pulses.
        yield return new WaitForSeconds(.2f);
        ZhenRongViewCtrl.LoadZhenRong(bossStageId, localFile: false);
    }

    public void Test()
    {
        currentStageCode = 2;
        RefreshStageInfoUI();
    }
}
