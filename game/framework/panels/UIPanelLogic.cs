namespace Velk.UI;

/// <summary>The base of every panel. The class, its template "ui/Name/Name" and its object in the scene bear one name.</summary>
public abstract partial class UIPanelLogic : UILogic
{
    /// <summary>Stays when a change of screen clears the windows away: a layer above all screens, or what the player must answer.</summary>
    public virtual bool OutlivesScreens => false;

    /// <summary>The standard way for a window to appear: it swings up into its place and fades in.</summary>
    protected static void PopIn(Transform root) => PopMotion.Play(root);

    /// <summary>Lets each of the buttons play the click sound and close this panel.</summary>
    protected void CloseOn(params ReadOnlySpan<Button> buttons)
    {
        foreach (var button in buttons)
        {
            button.Clicked.Add(() =>
            {
                GameSoundManager.Instance.PlaySfxButtonClickSound();
                UIManager.CloseUI(GetType().Name);
            });
        }
    }
}
