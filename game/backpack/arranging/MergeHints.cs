namespace ScriptsGame.Util;

/// <summary>
/// Shows what belongs together. Equal items wear an arrow; while one is held, lines lead from it to the others, and to the other
/// materials of its recipes.
/// </summary>
sealed class MergeHints(PanelBackPackBuJuCtrl panel)
{
    const float LingerSeconds = .5f;

    static readonly Vector2 MarkInset = new(44, 52);

    readonly List<SceneObject> lines = [];

    public List<BackPackItemGeZiCtrl> Materials(int objectId, int itemId)
    {
        var materialIds = BackpackItemConfUtil.GetItemCanWorkWithOthersToDoComposite(itemId);
        return [.. panel.Items.Where(item => materialIds.Contains(item.ItemId) && item.GetProtoBackpackItem()!.ObjectId != objectId)];
    }

    public void MarkTwins()
    {
        if (panel.TwinMarkGo is not { } template) return;
        foreach (var item in panel.Items)
        {
            var hasTwin = panel.AreItemsDraggable && panel.Items.Any(item.MergesWith);
            var upperRight = new Vector2(item.width, item.height) * BackPackItemGeZiCtrl.GeZiSize / 2;
            var mark = item.Root.Find(template.Name)?.SceneObject ?? (hasTwin ? template.CopyTo(item.Root) : null);
            mark?.Transform.LocalPosition = new Vector3(upperRight - MarkInset, 0);
            mark?.SetActive(hasTwin);
        }
    }

    public void Show(BackPackItemGeZiCtrl? held)
    {
        if (held?.GetProtoBackpackItem() is not { } record || !held.GetSpriteDragClick().enableDragging) return;
        foreach (var other in panel.Items.Where(held.MergesWith).Union(Materials(record.ObjectId, record.ItemId)))
        {
            Link(held, other);
            other.Pulse.Beat(1.12f, .12f);
        }
    }

    public void Link(BackPackItemGeZiCtrl from, BackPackItemGeZiCtrl to)
    {
        if (panel.heChengHintEffectGo?.CopyTo(panel.Transform) is not { } line) return;
        line.GetComponent<LineRenderPosCtrl>()!.SetTrackFirstAndLastSceneObject(from.Root.SceneObject, to.Root.SceneObject);
        line.SetActive(true);
        lines.Add(line);
    }

    public void Hide()
    {
        foreach (var line in lines)
        {
            line.GetComponent<CanvasGroup>()?.TweenAlpha(0, LingerSeconds);
            Timer.Instance.AddTimerTask(LingerSeconds, () => line.OrNull()?.Destroy());
        }
        lines.Clear();
    }
}
