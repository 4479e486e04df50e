using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A page of the handbook: every merge chain from its first level up, and how much of them is collected.</summary>
public sealed partial class PanelGuideItemsGroupCtrl : ComponentBase
{
    const int EntriesPerFrame = 6;
    const float FilledBeyondSight = 400;
    const float TurnSeconds = .5f;

    public Label TextSliderHint = null!;
    public Image ImageCollectProgress = null!;
    public PanelGuideItemCtrl GuideItemGo = null!;
    public Transform GuideItemRootTransform = null!;

    /// <summary>Which page this is. It filters nothing: all pages list the same.</summary>
    public int category;

    public ScrollView Sheet = null!;

    /// <summary>Who cheers for a new sticker.</summary>
    public HappyHop? Collector;

    readonly Dictionary<int, Transform> places = [];
    readonly Dictionary<int, PanelGuideItemCtrl> entries = [];
    List<int>? itemIds;
    Tween? turn;

    /// <summary>The page's items, in their order.</summary>
    public List<int> fixList => itemIds ??= ListChains();

    Transform? FirstReward => places.GetValueOrDefault(fixList.Find(HasReward));

    public void LoadContents()
    {
        UiUtil.RemoveAllChildren(GuideItemRootTransform, immediate: true);
        places.Clear();
        entries.Clear();
        foreach (var itemId in fixList) PlaceOf(itemId);
        RefreshCollectionProgressState();
        Layout.Rebuild(Sheet.Content);
        if (FirstReward is { } place) Sheet.Content.AnchoredPosition = PositionThatShows(place);
    }

    /// <summary>Once no sticker in sight waits any more, the page moves on to one that does.</summary>
    public void TurnToNextReward()
    {
        if (FirstReward is not { } next || places.Any(place => HasReward(place.Key) && IsIn(Sheet.Transform.Rect, place.Value))) return;
        turn?.Stop();
        turn = Sheet.Content.TweenAnchoredPosition(PositionThatShows(next), TurnSeconds).Delayed(TurnSeconds).Eased(Ease.InOutSine);
    }

    public void LoadItem(int itemId)
    {
        var entry = entries[itemId] = GuideItemGo.CopyTo(PlaceOf(itemId), $"Sticker{itemId}");
        entry.Transform.AnchoredPosition = default;
        entry.SceneObject.SetActive(true);
        entry.LoadItem(itemId, this);
    }

    public void RefreshCollectionProgressState()
    {
        var collected = fixList.Count(itemId => StateOf(itemId) == BackpackItemGuideState.Claimed);
        TextSliderHint.Text = $"{collected}/{fixList.Count}";
        ImageCollectProgress.FillAmount = fixList.Count == 0 ? 1 : (float)collected / fixList.Count;
    }

    public bool HasItemAbleToClaimHintForRedPoint() => fixList.Exists(HasReward);

    public void HandleBackpackItemUpgraded(EventData eventData)
    {
        if (eventData.Param1 is int itemId) entries.GetValueOrDefault(itemId)?.LoadItem(itemId, this);
    }

    protected override void OnWake() => Listen(ZolmEvent.BackpackItemUpgraded, HandleBackpackItemUpgraded);

    protected override void OnStart() => LoadContents();

    // All at once would take several frames' time, so a place gets its entry when it is about to come into sight.
    protected override void OnLateUpdate()
    {
        if (Sheet.IsMoving) turn?.Stop();
        var (sight, most) = (Sheet.Transform.Rect.Grown(FilledBeyondSight), entries.Count + EntriesPerFrame);
        foreach (var (itemId, place) in places)
        {
            if (entries.Count == most) return;
            if (!entries.ContainsKey(itemId) && IsIn(sight, place)) LoadItem(itemId);
        }
    }

    static BackpackItemGuideState StateOf(int itemId) => MockDb.GetPlayersBean().GetGuideItemState(itemId);

    static bool HasReward(int itemId) => StateOf(itemId) == BackpackItemGuideState.UnLockedNotClaim;

    /// <summary>A chain ends where it names no row, or an item that is listed already.</summary>
    static List<int> ListChains()
    {
        List<int> firstIds = [], listed = [];
        BackpackItemConfUtil.SinkAllLevel1BackpackItems(firstIds);
        foreach (var first in firstIds.Order().Select(BackpackItemConfTable.Instance.GetRecord))
            for (var item = first; item != null && !listed.Contains(item.Id); item = MergeChains.NextLevelOf(item)) listed.Add(item.Id);
        return listed;
    }

    Transform PlaceOf(int itemId) =>
        places.GetValueOrDefault(itemId) ?? (places[itemId] = new SceneObject("Place", GuideItemRootTransform).Transform);

    // The red dot that led here must not send the player searching through twenty rows.
    Vector2 PositionThatShows(Transform place)
    {
        var content = Sheet.Content;
        var depth = content.Rect.Max.Y - content.InverseTransformPoint(place.Position).Y;
        var hidden = Math.Max(0, content.Height - Sheet.Transform.Height);
        return new Vector2(0, Math.Clamp(depth - Sheet.Transform.Height / 2, 0, hidden));
    }

    bool IsIn(Rect sight, Transform place) => sight.Contains(Sheet.Transform.InverseTransformPoint(place.Position).AsVector2());
}
