namespace Zolm.Logic.Ui;

/// <summary>Lights the red dot of a handbook's tab while a reward waits on its page.</summary>
public sealed partial class PanelGuideItemMenuStateCtrl : Component
{
    public SceneObject redPointGo = null!;
    public PanelGuideItemsGroupCtrl? GuideGroupCtrl;
    public MultiForOneObject? multiForOneObject;
    public bool Locked;

    protected override void OnWake()
    {
        redPointGo.SetActive(false);
        multiForOneObject ??= GetComponent<MultiForOneObject>();
    }

    protected override void OnUpdate()
    {
        if (!Locked && GuideGroupCtrl != null) redPointGo.SetActive(GuideGroupCtrl.HasItemAbleToClaimHintForRedPoint());
    }
}
