namespace Zolm.Logic.Ui;

public sealed partial class BackPackBackGroundGeZiCtrl
{
    static readonly PerWorld<bool> autoCompositing = new();

    /// <summary>For others to raise around merges of their own. The game's end within one call, and need no flag.</summary>
    public static ref bool AutoCompositing => ref autoCompositing.Value;

    public void OnDragEventEnd() => Refresh();

    public bool IsDraggingSceneObject(SceneObject contact) =>
        board != null && board.IsSceneObjectAsDraggingOne(contact.Transform.Parent?.SceneObject);

    /// <summary>An item is judged once in a pass, so it lights only the first star that falls on it.</summary>
    public static bool IsAbleToLightStar(BackPackItemGeZiCtrl itemGeZiCtrl, bool isRectStar, BackPackItemGeZiCtrl possibleLightItem)
    {
        if (possibleLightItem.TempStarLightCalculatedState != -1 || itemGeZiCtrl.Row is not { } row) return false;
        var lights = UIBackpackChessBoardStarHelper.IsAbleToLightStar(row, $"{possibleLightItem.ItemId}", isRectStar);
        possibleLightItem.TempStarLightCalculatedState = lights ? 1 : 0;
        return lights;
    }

    public void ShowGeZiStarForItem(BackPackItemGeZiCtrl itemGeZiCtrl, bool isRectStar)
    {
        if (board != null) new CellStar(board, this, itemGeZiCtrl, isRectStar).Show();
    }

    /// <summary>Pulses the lit star, if there is one.</summary>
    public void ShowStarLightActivatedEffect()
    {
        var lit = starRectLightGo is { ActiveSelf: true } ? starRectLightGo : starLightGo;
        if (lit is not { ActiveSelf: true, Transform: var star }) return;
        star.StopTweens();
        star.LocalScale = new Vector3(150);
        star.TweenScale(180, .25f).Looped(2, backAndForth: true);
    }
}
