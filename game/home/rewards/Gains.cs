using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Lets the player see where a gain comes from, and what it is.</summary>
static class Gains
{
    /// <summary>Long enough for a server to tell of the items.</summary>
    const float FlightWindowSeconds = .6f;

    static readonly PerWorld<TimerTask?> Reset = new();

    /// <summary>What is gained in the next moment flies to the bar from there.</summary>
    public static void FlyFrom(Transform source)
    {
        UISystemNotify.SetItemGotFlyBeginPos(source.Position);
        Timer.Instance.CancelTimerTask(Reset.Value);
        Reset.Value = Timer.Instance.AddTimerTask(FlightWindowSeconds, UISystemNotify.SetItemGotFlyBeginPosAsDefaultPos);
    }

    /// <summary>Adds the rewards to the local store, and shows them coming from the source.</summary>
    public static void Grant(string[] rewards, LogAction action, string note, Transform source)
    {
        FlyFrom(source);
        MockItemDataService.Instance.Give(action, note, RewardItem.GetRewardsItem(rewards) ?? []);
        NameThoseWithoutBar(rewards);
    }

    /// <summary>Such as hero badges, which would arrive unseen.</summary>
    public static void NameThoseWithoutBar(string[] rewards)
    {
        var names = (RewardItem.GetRewardsItem(rewards) ?? [])
            .Where(reward => reward is
            {
                category: ItemCategoryConf.Item,
                itemId: not (ItemConf.Coin or ItemConf.Money or ItemConf.AdvPoint or ItemConf.Hp or ItemConf.SoulStone),
            })
            .Select(reward => $"{LanguageTextManager.GetText(LanguageKeysConst.ItemName(reward.itemId))} +{reward.itemCount}");
        if (string.Join("  ", names) is { Length: > 0 } hint) UiUtil.ShowNormalOperWhiteHintInfo(hint);
    }
}
