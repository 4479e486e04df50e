namespace Zolm.Logic.Ui;

/// <summary>Takes the taps on a backpack item; the gap of a bent one lets them through. Only a board can drag an item.</summary>
public sealed class SpriteDragClick : Component, ITouchArea, IPressHandler
{
    /// <summary>Cleared for an item that is only to be looked at.</summary>
    public bool enableDragging = true;

    BackPackItemGeZiCtrl? item;
    Action<SpriteDragClick>? pointClickCallback;

    bool ITouchArea.TakesPointer => true;

    public BackPackItemGeZiCtrl GetBackPackItemGeZiCtrl() => item ??= GetComponent<BackPackItemGeZiCtrl>()!;

    /// <summary>Says what a tap does.</summary>
    public void SetPointClickCallback(Action<SpriteDragClick>? callback) => pointClickCallback = callback;

    bool ITouchArea.Contains(Vector2 local) => GetBackPackItemGeZiCtrl().Covers(local);

    void IPressHandler.OnClick(PointerEvent pointer)
    {
        pointClickCallback?.Invoke(this);
        GameSoundManager.Instance.PlaySfxButtonClickSound();
    }
}
