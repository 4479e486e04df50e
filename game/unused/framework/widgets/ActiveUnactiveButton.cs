namespace Zolm.UI;

/// <summary>A tab: one button for each of its two looks, and the page that it shows while it is selected.</summary>
public sealed class ActiveUnactiveButton : Component
{
    public Button activeButton = null!;
    public Button unactiveButton = null!;
    public SceneObject? showSubPanel;

    /// <summary>Left out, the nearest group above.</summary>
    public ActiveUnactiveButtonGroup? group;

    public void OnClickButton()
    {
        GameSoundManager.Instance.PlaySfxButtonClickSound();
        group?.UpdateBySelect(this);
    }

    public void OnActive() => ShowSelected(true);

    public void OnUnActive() => ShowSelected(false);

    protected override void OnWake()
    {
        if (activeButton == null || unactiveButton == null)
        {
            EngineLog.Error($"Invalid usage ActiveUnactiveButton, active and unactive button should not be null: {Name}");
            return;
        }
        activeButton.Clicked.Add(OnClickButton);
        unactiveButton.Clicked.Add(OnClickButton);
        group ??= GetComponentInParent<ActiveUnactiveButtonGroup>();
        if (group == null) EngineLog.Error($"Not found ActiveUnactiveButtonGroup component to {Name}");
        else group.AddActiveButton(this);
    }

    void ShowSelected(bool selected)
    {
        activeButton?.SceneObject.SetActive(selected);
        unactiveButton?.SceneObject.SetActive(!selected);
        showSubPanel?.SetActive(selected);
    }
}
