namespace Zolm.Logic.Ui;

/// <summary>The note beside a tapped currency, item or hero: what it is and how many the player has. Any press closes it.</summary>
public sealed class UIGameItemDesc : UIPanelLogic
{
    static readonly PerWorld<Subject> Pending = new();

    public Transform root = null!;
    public RewardItemInfoCtrl ItemInfoCtrl = null!;
    public Label TextItemName = null!;
    public Label TextOwnCount = null!;
    public Label TextDesc = null!;

    /// <summary>What the note stays inside.</summary>
    public Transform DragRangeRect = null!;

    Subject subject;

    /// <summary>Opens the note with its upper left corner at a point of the world, two frames from now.</summary>
    public static void OpenUI(int itemCategory, int itemCode, Vector3 targetPos) =>
        UIManager.Instance.StartTask(OpenAfterTap(new Subject(itemCategory, itemCode, targetPos)));

    public override void OnUIAwake() => (subject, Pending.Value) = (Pending.Value, default);

    public override void OnUIStart()
    {
        LoadContent();
        Layout.Rebuild(root);

        // The pop swings to where the root stands when it begins, so the place comes first.
        if (TryPlace()) PopIn(root);
        else UIManager.CloseUI<UIGameItemDesc>();
    }

    public override void OnUIUpdate()
    {
        if (Pointer.IsHeld) UIManager.CloseUI<UIGameItemDesc>();
    }

    // The press that asked for the note must be over, or it would close it. The subject travels with the task: an open note
    // that goes meanwhile can't take it along.
    static IEnumerator OpenAfterTap(Subject subject)
    {
        yield return null;
        yield return null;
        Pending.Value = subject;
        UIManager.OpenUIAsync<UIGameItemDesc>();
    }

    void LoadContent()
    {
        var (category, code, _) = subject;
        var count = ItemDataService.Instance.GetItemCount(category, code);
        ItemInfoCtrl.LoadItemData(category, code, count, showNum: false, enableShowItemDesc: false);
        TextOwnCount.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_own_count, count) ?? "";
        (TextItemName.Text, TextDesc.Text) = category switch
        {
            ItemCategoryConf.Hero when HeroConfTable.Instance.GetRecord(code) is { } hero => (hero.ShownName, hero.ShownDescription),
            ItemCategoryConf.Item when ItemConfTable.Instance.GetRecord(code) is { } item => (
                LanguageTextManager.GetText(LanguageKeysConst.ItemName(code)) ?? item.Name,
                LanguageTextManager.GetText(LanguageKeysConst.ItemDescription(code)) ?? item.Description),
            _ => ("", ""),
        };
    }

    bool TryPlace()
    {
        if (Camera.Main is not { } camera) return false;
        var corner = camera.ScreenToLocalPoint(Transform, camera.WorldToScreenPoint(subject.Place));
        if (!float.IsFinite(corner.X + corner.Y)) return false;

        root.LocalPosition = new Vector3(corner + root.Size * new Vector2(.5f, -.5f), 0);
        UiUtil.KeepInside(root, DragRangeRect);
        return true;
    }

    readonly record struct Subject(int Category, int Code, Vector3 Place);
}
