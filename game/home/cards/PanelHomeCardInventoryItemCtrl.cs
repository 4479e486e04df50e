using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A card of the collection: face down until the player has drawn it.</summary>
public sealed class PanelHomeCardInventoryItemCtrl : Component
{
    public PanelHomeCardOwnCtrl CardOwnCtrl = null!;
    public SceneObject LockedGo = null!;
    public Button ButtonLocked = null!;

    bool IsOwned => MockDb.GetPlayersBean().GetAttrCardOwnNum(CardOwnCtrl.GetCardBattleAttr()) > 0;

    public void LoadContent(PanelHomeCardPanelCtrl panel, BattleAttrIconContainerCtrl icons, BattleAttr card)
    {
        CardOwnCtrl.LoadContent(panel, icons, card, activatedPurpose: false);
        RefreshContent(showAnimation: false);
    }

    /// <summary>Shows the copies owned; with animation, the back shrinks away from a card that is new.</summary>
    public void RefreshContent(bool showAnimation)
    {
        CardOwnCtrl.RefreshContentOnOwnCountChanged();
        CardOwnCtrl.SceneObject.SetActive(IsOwned);
        if (showAnimation && IsOwned) LockedGo.Transform.TweenScale(0, .25f).Then(() => RefreshContent(showAnimation: false));
        else
        {
            LockedGo.SetActive(!IsOwned);
            LockedGo.Transform.LocalScale = Vector3.One;
        }
    }

    public void RefreshUsingState() => CardOwnCtrl.RefreshUsingHint();

    protected override void OnWake() =>
        ButtonLocked.OnTap(() => UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_buycard_then_chance_to_unlock));
}
