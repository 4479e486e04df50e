using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One item's place in the handbook: an outline, a sticker that waits with its diamonds, or the sticker stuck in.</summary>
public sealed partial class PanelGuideItemCtrl : Component
{
    const string LockedHintKey = "MSGKEY_GUIDEITEM";

    public SceneObject NotOwnGo = null!;
    public Image ImageIcon = null!;
    public SceneObject NotClaimHintGo = null!;
    public Button ButtonItem = null!;
    public SceneObject redPointGo = null!;
    public Button ButtonNowOwn = null!;

    public Image ImageOutline = null!;

    /// <summary>Three stars, filled as far as the level: the outlines of one chain are all alike.</summary>
    public Image ImageLevel = null!;

    public Transform Sticker = null!;
    public Label TextName = null!;
    public Label TextReward = null!;
    public SceneObject StuckEffectGo = null!;

    int itemId;
    PanelGuideItemsGroupCtrl? group;
    Vector2? iconRoom;

    BackpackItemGuideState State => MockDb.GetPlayersBean().GetGuideItemState(itemId);

    public void LoadItem(int itsItemId, PanelGuideItemsGroupCtrl? guideItemsGroupCtrl)
    {
        (itemId, group) = (itsItemId, guideItemsGroupCtrl);

        // Stuck in by hand: each a little askew, and the same way every time.
        Sticker.LocalAngle = itemId * 5 % 9 - 4;
        ImageLevel.FillAmount = BackpackItemConfUtil.GetBackpackItemLevel(itemId) / 3f;
        RefreshState();
    }

    public void RefreshState()
    {
        var state = State;
        var (isWaiting, isCollected) = (state == BackpackItemGuideState.UnLockedNotClaim, state == BackpackItemGuideState.Claimed);
        NotOwnGo.SetActive(!isWaiting && !isCollected);
        ButtonItem.SceneObject.SetActive(isWaiting || isCollected);
        NotClaimHintGo.SetActive(isWaiting);
        redPointGo.SetActive(isWaiting);
        Sticker.SceneObject.SetActive(isCollected);
        ImageIcon.SceneObject.SetActive(false);
        TextReward.Text = $"+{RewardFor(itemId)}";
        TextName.Text = BackPackItemDescCtrl.GetItemIconName(itemId);
        if (isCollected)
            UiUtil.LoadBackpackItemSpriteImageOnly(itemId, ImageIcon, iconRoom ??= ImageIcon.Transform.Size, autoFitBestLaSheng: true);
        else if (BackpackItemConfTable.Instance.GetRecord(itemId) is { } item)
            PictureRequest.Replace(ImageOutline, $"backpackitems/portrait/{item.Icon}.png");
    }

    public void OnItemClicked()
    {
        if (State == BackpackItemGuideState.Claimed)
        {
            UiUtil.ShowUIBackPackItemDescription(itemId);
            return;
        }
        if (State == BackpackItemGuideState.UnLockedNotClaim)
        {
            DoClaimReward(MockDb.GetPlayersBean(), itemId, saveState: true);
            StickIn();
            group?.TurnToNextReward();
        }
        RefreshState();
    }

    public void DoClaimReward(PlayersBean playersBean, int claimedItemId, bool saveState)
    {
        if (RewardFor(claimedItemId) is > 0 and var diamonds)
            Gains.Grant([$"{ItemCategoryConf.Item}:{ItemConf.Money}:{diamonds}"], LogAction.BagEvent, "guideitem", Transform);
        playersBean.SetGuideItemState(claimedItemId, BackpackItemGuideState.Claimed);
        if (saveState) MockDb.SavePlayerBean(playersBean);
        group?.RefreshCollectionProgressState();
    }

    protected override void OnWake()
    {
        ButtonItem.OnTap(OnItemClicked);
        ButtonNowOwn.OnTap(() => UISystemNotify.Instance?.ShowHintInfoQinSe(
            LanguageTextManager.GetText(LanguageKeysConst.ui_text_guides_item_locked_click_hint), LockedHintKey));
    }

    /// <summary>The higher levels bring one diamond more.</summary>
    static int RewardFor(int itemId)
    {
        var diamonds = ConstConfTable.GetInt(ConstConf.BackpackGuideItemClaimRewardDiamondCount);
        return diamonds <= 0 ? 0 : diamonds + (BackpackItemConfUtil.GetBackpackItemLevel(itemId) == 1 ? 0 : 1);
    }

    void StickIn()
    {
        Sticker.SceneObject.SetActive(true);
        Sticker.LocalScale = new Vector3(1.7f);
        Sticker.TweenScale(1, .3f).Eased(Ease.OutBack);
        StuckEffectGo.CopyTo(Transform).SetActive(true);
        group?.Collector?.Play();
    }
}
