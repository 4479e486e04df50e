using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One leaf of the calendar: a day, its gift, and the paw print once it is signed.</summary>
public sealed class SignInItemCtrl : Component
{
    const float StampSeconds = .22f;

    public Label TextDay = null!;
    public SceneObject TodayHintGo = null!;
    public SceneObject ClaimedGo = null!;
    public Transform Paw = null!;
    public SceneObject Thump = null!;
    public Image ImageResIcon = null!;
    public Label RewardNumText = null!;
    public Transform BackpackItemRootTransform = null!;
    public Label TextBackpackItemName = null!;

    /// <summary>Between an item and a reward, where there is room for both.</summary>
    public SceneObject? Plus;

    int _day;
    CheckInServerOpenConf? _checkInServerOpenConf;

    string Gift => $"signin{_day}";

    bool IsSigned => MockDb.GetPlayersBean().HasDaySeqIdAlreadySignIn(_day);

    public void RefreshUI(int day, CheckInServerOpenConf row)
    {
        (_day, _checkInServerOpenConf) = (day, row);
        TextDay.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_day_today, day) ?? "";
        TodayHintGo.SetActive(day == UISignIn.Today);
        RefreshClaimedState();

        // Only the wide last leaf has room for both an item and a reward.
        var item = MockDb.GetPlayersBean().ItemOfGift(Gift, row.DisplayUnlockBackpackItem, IsSigned);
        var reward = item == null || day == UISignIn.Days ? RewardItem.GetRewardsItem(row.Reward)?.FirstOrDefault() : null;
        ShowReward(reward);
        ShowItem(item);
        if (item == null) StandAlone();
    }

    public void RefreshClaimedState() => ClaimedGo.SetActive(IsSigned);

    /// <summary>Hands over the day's gift, unless the day is signed already. An item is one only to who hasn't got it.</summary>
    public void DoSignIn()
    {
        if (_checkInServerOpenConf is not { } row || IsSigned) return;
        BackpackItemConf? newItem = null;
        Gains.Grant(row.Reward, LogAction.ClaimActivityReward, "signin", Transform);
        MockDb.ChangePlayer(player =>
        {
            newItem = player.ClaimItemOfGift(Gift, row.DisplayUnlockBackpackItem);
            var comesAlong = row.DisplayUnlockBackpackItem == "" ? null : player.NewItem(row.UnlockBackpackItem);
            if (comesAlong != null) player.OnUnlockGuideItem(comesAlong.Id);
            player.MarkDaySeqIdAsAlreadySignIn(_day);
            player.MarkTodayDoneAutoSignInOper();
        });
        if (newItem != null) UIBackpackItemGotHint.ShowUI(newItem.Id);
        Stamp();
    }

    void ShowReward(RewardItem? reward)
    {
        RewardNumText.SceneObject.SetActive(reward != null);
        ImageResIcon.SceneObject.SetActive(false);
        if (reward == null) return;
        RewardNumText.Text = $"X{reward.itemCount}";
        UiUtil.LoadItemIcon(reward.category, reward.itemId, ImageResIcon);
    }

    // In the middle, rather than beside a gap.
    void StandAlone()
    {
        Plus?.SetActive(false);
        foreach (var part in new[] { ImageResIcon.Transform, RewardNumText.Transform })
            part.AnchoredPosition = part.AnchoredPosition with { X = 0 };
    }

    void ShowItem(BackpackItemConf? item)
    {
        TextBackpackItemName.SceneObject.SetActive(item != null);
        BackpackItemRootTransform.SceneObject.SetActive(item != null);
        if (item != null) ShownItem.Put(item.Id, BackpackItemRootTransform, TextBackpackItemName);
    }

    void Stamp()
    {
        ClaimedGo.SetActive(true);
        Paw.LocalScale = new Vector3(3);
        Paw.TweenScale(1, StampSeconds).Eased(Ease.InQuad).Then(() =>
        {
            GameSoundManager.Instance.PlaySfxBackpackItemDropDown();
            UiUtil.Restart(Thump);
            Transform.LocalScale = new Vector3(.88f);
            Transform.TweenScale(1, .6f).Eased(Ease.OutElastic);
        });
    }
}
