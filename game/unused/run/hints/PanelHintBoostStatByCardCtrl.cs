/*
 * Shows an amount of diamonds and, on a tap, hides itself and hands that amount to
 * CardLottery.GiveWelcome.
 */
using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>Gives the diamonds for a first attribute card, once to a player.</summary>
public sealed class PanelHintBoostStatByCardCtrl : Component
{
    public Transform rootTransform = null!;
    public Label TextDiamonds = null!;
    public Button ButtonGet = null!;
    public int DiamondsGive = 10;

    public void ShowUI()
    {
        SceneObject.SetActive(true);
        UiUtil.ShowUIPopAnimation(rootTransform);
    }

    protected override void OnWake() => ButtonGet.OnTap(Claim);

    /// <summary>
    /// Written only once, at the start: a later change of DiamondsGive would alter the gift but not
    /// the label.
    /// </summary>
    protected override void OnStart() => TextDiamonds.Text = DiamondsGive.ToString(CultureInfo.InvariantCulture);

    void Claim()
    {
        SceneObject.SetActive(false);
        CardLottery.GiveWelcome(DiamondsGive);
    }
}
