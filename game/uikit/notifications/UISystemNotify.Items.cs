namespace Zolm.Logic.Ui;

// What the player sees when a count of theirs changes.
public sealed partial class UISystemNotify
{
    const int MostIconsOfOneGain = 5;
    const int MostIconsInAll = 100;
    const int MostNumbersInAll = 20;
    const int MostHeroesShown = 50;
    const int GainScatter = 100;
    const int LeastScatterOfSeveral = 70;
    const float SecondsBetweenIcons = .06f;
    const float NumberDelay = .4f;
    const float NumberRise = 300;

    static readonly List<ICurrencyBar> GameResCtrlList = [];
    static Vector3 defaultItemGotFlyBeginPos;

    public AnimationUIFlyIconEffectCtrl flyIconTemplateGo = null!;
    public AnimationUIFlyResGotNumCtrl FlyTextResGotGo = null!;

    /// <summary>The point of the world that gains fly from.</summary>
    public static Vector3 ItemGotFlyBeginPos { get; private set; }

    Transform Flights => flyIconTemplateGo.Transform.Parent!;

    public static void SetItemGotFlyBeginPos(Vector3 pos) => ItemGotFlyBeginPos = pos;

    public static void SetItemGotFlyBeginPosAsDefaultPos() => ItemGotFlyBeginPos = defaultItemGotFlyBeginPos;

    /// <summary>Lets gains fly to a bar; the one added last is asked first.</summary>
    public static void AddGameResCtrl(ICurrencyBar resCtrl)
    {
        if (!GameResCtrlList.Contains(resCtrl)) GameResCtrlList.Add(resCtrl);
    }

    public static void RemoveGameResCtrl(ICurrencyBar resCtrl) => GameResCtrlList.Remove(resCtrl);

    /// <summary>Flies a gain to the bar that shows the item, if there is one. The first icon to land reports the change.</summary>
    public static void ShowItemGotFlyEffect(ItemTimesChangedEvent? change, int itemId, long addCount, int screenBeginFlyRange)
    {
        if (Instance is not { } layer || BarShowing(itemId) is not { } bar) return;
        var icons = (int)Math.Clamp(addCount, 0, MostIconsOfOneGain);
        var target = bar.GetItemIdAbleToFlyInToPos(itemId);
        layer.ShowIconFlyEffect(change, null, itemId, icons, ItemGotFlyBeginPos, target, screenBeginFlyRange);
        layer.ShowResGotNumFlyEffect(addCount, ItemGotFlyBeginPos, NumberDelay, screenBeginFlyRange, NumberRise);
    }

    /// <summary>Flies icons, close behind each other, between two points of the world. Without a sprite they show the item.</summary>
    public void ShowIconFlyEffect(
        ItemTimesChangedEvent? change, Sprite? sprite, int itemId, int flyCount, Vector3 beginPos, Vector3 toPos, int screenBeginFlyRange)
    {
        flyCount = Math.Min(flyCount, MostIconsInAll - Flights.ChildCount);
        if (flyCount <= 0 && change is { } unseen) RefreshDisplayValue(unseen);
        var scatter = flyCount > 1 ? Math.Max(screenBeginFlyRange, LeastScatterOfSeveral) : screenBeginFlyRange;
        for (var index = 0; index < flyCount; index++)
        {
            var icon = flyIconTemplateGo.CopyTo(Flights);
            if (index == 0) icon.ItemChangedEvent = change;
            icon.ShowFlyItem(Flights, sprite, itemId, beginPos, toPos, scatter, index * SecondsBetweenIcons);
        }
    }

    /// <summary>Lets a gained amount rise from a point of the world and fade.</summary>
    public void ShowResGotNumFlyEffect(
        long gotCount, Vector3 beginPos, float delayTimeToShow, int screenBeginFlyRange, float moveScreenYHeight)
    {
        var numbers = FlyTextResGotGo.Transform.Parent!;
        if (numbers.ChildCount >= MostNumbersInAll) return;
        FlyTextResGotGo.CopyTo(numbers).ShowFlyGotNum(gotCount, numbers, beginPos, delayTimeToShow, screenBeginFlyRange, moveScreenYHeight);
    }

    /// <summary>Tells the bars to show an item's new count.</summary>
    internal static void RefreshDisplayValue(ItemTimesChangedEvent change) => EventManager.FireEvent(
        ZolmEvent.RefreshItemDisplayValue,
        change.ItemUniqueId, change.ItemType, change.ItemId, change.NewVal - change.OldVal, change.NewVal);

    static ICurrencyBar? BarShowing(int itemId) =>
        GameResCtrlList.FindLast(bar => bar.IsItemIdAbleToFlyIn(itemId, false))
        ?? (GameResCtrlList is [var first, ..] && first.IsItemIdAbleToFlyIn(itemId, true) ? first : null);

    void HandleItemTimesChanged(EventData data)
    {
        if (data.Param1 is not IEnumerable<ItemTimesChangedEvent> changes) return;
        var items = changes.Where(change => change.ItemType == ItemCategoryConf.Item).ToList();
        foreach (var loss in Summed(items.Where(change => change.NewVal < change.OldVal))) ShowLoss(loss);

        var anyShown = false;
        foreach (var gain in Summed(items.Where(change => change.NewVal > change.OldVal))) anyShown |= ShowGain(gain);
        var heroes = changes.Where(change => change.ItemType == ItemCategoryConf.Hero && change.NewVal > change.OldVal);
        ShowGainedHeroes([.. Summed(heroes).Take(MostHeroesShown)]);
        if (anyShown) GameSoundManager.Instance.PlaySfxItemGot();
    }

    /// <summary>One change for each item, however many a push holds.</summary>
    static IEnumerable<ItemTimesChangedEvent> Summed(IEnumerable<ItemTimesChangedEvent> changes) => changes
        .GroupBy(change => change.ItemId)
        .Select(same => same.Aggregate((sum, next) => next with { OldVal = next.OldVal - (sum.NewVal - sum.OldVal) }));

    void ShowLoss(ItemTimesChangedEvent loss)
    {
        var barShowsIt = loss.ItemId is ItemConf.Coin or ItemConf.Money or ItemConf.AdvPoint or ItemConf.Hp;
        if (!barShowsIt && ItemConfTable.Instance.GetRecord(loss.ItemId) != null)
        {
            var name = LanguageTextManager.GetText(LanguageKeysConst.ItemName(loss.ItemId));
            ShowHintInfoWhite(FormattableString.Invariant($"{name} -{loss.OldVal - loss.NewVal}"));
        }
        RefreshDisplayValue(loss);
    }

    static bool ShowGain(ItemTimesChangedEvent gain)
    {
        switch (gain.ItemId)
        {
            case ItemConf.Coin or ItemConf.Money or ItemConf.AdvPoint or ItemConf.Hp or ItemConf.SoulStone:
                ShowItemGotFlyEffect(gain, gain.ItemId, gain.NewVal - gain.OldVal, GainScatter);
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

    static void ShowGainedHeroes(List<ItemTimesChangedEvent> gains)
    {
        // A new player's first hero comes with the login, and its window would stay open for ever beneath the home screen.
        if (gains.Count == 0 || UIManager.IsUIOpenOrLoading<UIGameEnter>()) return;
        UIGotRewardHint.OpenUIForRewards(gains.ConvertAll(gain => new RewardItem(gain.ItemType, gain.ItemId, gain.NewVal - gain.OldVal)));

        // A hero whose last copy went into a star stood at 0, too, but is not new.
        foreach (var gain in gains.Where(gain => gain.OldVal == 0 && ItemDataService.Instance.GetHeroStarLevel($"{gain.ItemId}") == 0))
        {
            UIHeroNewGotHint.AddNewGotHeroToQueue(gain);
            if (!UIManager.IsUIOpenOrLoading<UIHeroNewGotHint>()) UIManager.OpenUIAsync<UIHeroNewGotHint>();
        }
    }
}
