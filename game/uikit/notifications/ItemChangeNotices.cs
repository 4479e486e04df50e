namespace Zolm.Logic.Ui;

/// <summary>What the player sees and hears when counts of theirs change: losses first, then gains, then new heroes.</summary>
static class ItemChangeNotices
{
    const int MostHeroesShown = 50;

    static readonly PerWorld<List<ItemTimesChangedEvent>> newHeroes = new(() => []);

    public static void Show(EventData data)
    {
        if (data.Param1 is not IEnumerable<ItemTimesChangedEvent> changes) return;
        var items = changes.Where(change => change.ItemType == ItemCategoryConf.Item).ToList();
        foreach (var loss in Summed(items.Where(change => change.NewVal < change.OldVal))) ShowLoss(loss);

        var anyShown = false;
        foreach (var gain in Summed(items.Where(change => change.NewVal > change.OldVal))) anyShown |= ShowGain(gain);
        if (anyShown) GameSoundManager.Instance.PlaySfxItemGot();

        // A new player's first hero comes with the login, and is no news. One that the tables lack has neither name nor figure.
        if (UIManager.IsUIOpenOrLoading<UIGameEnter>()) return;
        newHeroes.Value.AddRange(changes.Where(change =>
            change.ItemType == ItemCategoryConf.Hero && change.NewVal > change.OldVal && HeroRoster.Find(change.ItemId) != null));
        ShowNewHeroes();
    }

    /// <summary>Opens the windows for those who have come, as soon as the player can answer them.</summary>
    public static void ShowNewHeroes()
    {
        if (newHeroes.Value.Count == 0 || !UiUtil.CanInterrupt) return;
        var gains = Summed(newHeroes.Value).Take(MostHeroesShown).ToList();
        newHeroes.Value.Clear();
        UIGotRewardHint.OpenUIForRewards(gains.ConvertAll(gain => new RewardItem(gain.ItemType, gain.ItemId, gain.NewVal - gain.OldVal)));

        // A hero whose last copy went into a star stood at 0, too, but is not new.
        foreach (var gain in gains.Where(gain => gain.OldVal == 0 && ItemDataService.Instance.GetHeroStarLevel($"{gain.ItemId}") == 0))
        {
            UIHeroNewGotHint.AddNewGotHeroToQueue(gain);
            if (!UIManager.IsUIOpenOrLoading<UIHeroNewGotHint>()) UIManager.OpenUIAsync<UIHeroNewGotHint>();
        }
    }

    /// <summary>Tells the bars to show an item's new count.</summary>
    public static void RefreshDisplayValue(ItemTimesChangedEvent change) => EventManager.FireEvent(
        ZolmEvent.RefreshItemDisplayValue,
        change.ItemUniqueId, change.ItemType, change.ItemId, change.NewVal - change.OldVal, change.NewVal);

    /// <summary>One change for each item, however many a push holds.</summary>
    static IEnumerable<ItemTimesChangedEvent> Summed(IEnumerable<ItemTimesChangedEvent> changes) => changes
        .GroupBy(change => change.ItemId)
        .Select(same => same.Aggregate((sum, next) => next with { OldVal = next.OldVal - (sum.NewVal - sum.OldVal) }));

    static void ShowLoss(ItemTimesChangedEvent loss)
    {
        var barShowsIt = loss.ItemId is ItemConf.Coin or ItemConf.Money or ItemConf.AdvPoint or ItemConf.Hp;
        if (!barShowsIt && ItemConfTable.Instance.GetRecord(loss.ItemId) != null)
        {
            var name = LanguageTextManager.GetText(LanguageKeysConst.ItemName(loss.ItemId));
            UiUtil.ShowNormalOperWhiteHintInfo(FormattableString.Invariant($"{name} -{loss.OldVal - loss.NewVal}"));
        }
        RefreshDisplayValue(loss);
    }

    static bool ShowGain(ItemTimesChangedEvent gain)
    {
        switch (gain.ItemId)
        {
            case ItemConf.Coin or ItemConf.Money or ItemConf.AdvPoint or ItemConf.Hp or ItemConf.SoulStone:
                UISystemNotify.ShowItemGotFlyEffect(gain, gain.ItemId, gain.NewVal - gain.OldVal, GainFlights.UsualScatter);
                return true;
            case ItemConf.CoinDoubleFlag:
                UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_open_double_coin_reward);
                return true;
            case ItemConf.CoinTripleFlag:
                UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_open_triple_coin_reward);
                return true;
            default:
                return false;
        }
    }
}
