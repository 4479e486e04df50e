namespace Zolm.Logic.Ui.Battle;

/// <summary>What a battle knows of one item in the backpack: its row, and whether it has cooled down.</summary>
public sealed class BBattleBagItemCtrl : Component
{
    const float PulseLeadSeconds = .2f;
    const float PulseSeconds = .1f;

    BackPackItemGeZiCtrl view = null!;
    BackpackItemConf? itemConf;
    float readyAt = float.NegativeInfinity;

    public void SetBackPackItemGeZiCtrl(BackPackItemGeZiCtrl itemView) =>
        (view, itemConf) = (itemView, BackpackItemConfTable.Instance.GetRecord(itemView.ItemId));

    public BackPackItemGeZiCtrl GetBackPackItemGeZiCtrl() => view;

    public BackpackItemConf? GetBackpackItemConf() => itemConf;

    public bool IsCdReady() => Time.GameTime >= readyAt;

    public bool IsBattling() => BWar.Instance.battling;

    /// <summary>Forgets a cooldown that the end of the last battle cut short.</summary>
    public void MakeReady() => readyAt = float.NegativeInfinity;

    /// <summary>Cools the item down and shows that on the board. The item gets ready in time even if the task is stopped.</summary>
    public IEnumerator IEShowGrayCdAndItemActivateEffect(float cd)
    {
        // What the last cooldown ran over in its last frame counts towards this one, or a slow machine would attack less often.
        var overdue = Time.GameTime - readyAt;
        readyAt = Time.GameTime + cd - (overdue >= 0 && overdue <= Time.DeltaTime ? overdue : 0);

        if (view.spriteGrayCtrl.OrNull() is { } cover)
        {
            cover.cdTotalTime = cd;
            cover.StartCooldown(PulseLeadSeconds);
        }
        while (Time.GameTime < readyAt - PulseLeadSeconds) yield return null;
        if (view != null) view.ShowItemActivateEffect(false, PulseSeconds);
        while (!IsCdReady()) yield return null;
    }

    public void EndGrayCdEffect() => view.spriteGrayCtrl.OrNull()?.EndGrayCdAnimationDirectly();
}
