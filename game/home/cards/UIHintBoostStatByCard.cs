using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Welcomes the player to the cards, once, with diamonds for the first draws.</summary>
public sealed class UIHintBoostStatByCard : UIPanelLogic
{
    public Transform rootTransform = null!;
    public Label TextDiamonds = null!;
    public Button ButtonGet = null!;
    public int DiamondsGive = 10;

    public override void OnUIAwake() => ButtonGet.OnTap(Claim);

    public override void OnUIEnable() => PopIn(rootTransform);

    public override void OnUIStart() => TextDiamonds.Text = $"{DiamondsGive}";

    void Claim()
    {
        if (!MockDb.GetPlayersBean().HasClaimFreeDiamondsForCardFunction) Gains.FlyFrom(TextDiamonds.Transform);
        CardLottery.GiveWelcome(DiamondsGive);
        UIManager.CloseUI<UIHintBoostStatByCard>();
    }
}
