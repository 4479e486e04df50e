namespace Zolm.Logic.Ui.Battle;

/// <summary>A chest that drops and leaks light. Opened, it hands its skills to the panel that offers them.</summary>
public sealed partial class PanelChestFindTreasureCtrl : RunSubPanel
{
    const int NoGlow = 0;

    public Transform rootTransform = null!;
    public MultiImage MultiImageChest = null!;
    public MultiForOneObject ChestQualityMultiForOneObject = null!;
    public SceneObject flyInGo = null!;
    public Button ButtonOpen = null!;

    Action open = null!;
    int glow;

    public void ShowUI(
        UIBackPackBattleRoundHome battleRoundHome, int chestQualityEffectIndex, int skillChestIndex, IEnumerable<int> skills,
        bool gotDirectly)
    {
        List<int> contents = [.. skills];
        open = () => battleRoundHome.Events.OpenChest(skillChestIndex, contents, gotDirectly);
        glow = chestQualityEffectIndex;
        ChestQualityMultiForOneObject.SetObjectIndex(NoGlow);
        MultiImageChest.SetImageIndex(skillChestIndex);
        Open();
    }

    public IEnumerator IEShowAnimation()
    {
        PopIn(rootTransform);
        UiUtil.Restart(flyInGo);
        ButtonOpen.SceneObject.SetActive(false);
        yield return new WaitForSeconds(.6f);
        ButtonOpen.SceneObject.SetActive(true);
        ChestQualityMultiForOneObject.SetObjectIndex(glow);
    }

    protected override void OnWake() => ButtonOpen.OnTap(() =>
    {
        // Hidden first: an empty chest ends the event at once, and the next one may be a chest again.
        Hide();
        open();
    });

    protected override void OnEnable() => StartTask(IEShowAnimation());
}
