namespace Zolm.Logic.Ui;

/// <summary>Binds buttons the way every screen does: first the click, then the deed.</summary>
public static class ButtonTaps
{
    public static void OnTap(this Button button, Action deed) => button.Clicked.Add(() =>
    {
        GameSoundManager.Instance.PlaySfxButtonClickSound();
        deed();
    });

    /// <summary>A tap opens the panel, unless the button lies on it: quick ones would have it begin again and again.</summary>
    public static void Opens<T>(this Button button) where T : UIPanelLogic => button.OnTap(() =>
    {
        if (button.GetComponentInParent<T>() == null) UIManager.OpenUIAsync<T>();
    });
}
