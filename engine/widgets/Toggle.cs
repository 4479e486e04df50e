namespace Pip.Engine;

/// <summary>A switch that a tap turns on and off.</summary>
public sealed class Toggle : Widget
{
    /// <summary>Shown while it is on.</summary>
    public SceneObject? OnMark;

    /// <summary>Shown while it is off.</summary>
    public SceneObject? OffMark;

    bool isOn;

    /// <summary>Hears every change, by the player or by code.</summary>
    public Listeners<bool> Changed => field ??= new(this);

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            SetSilently(value);
            Changed.Invoke(value);
        }
    }

    /// <summary>Sets the state without telling the listeners.</summary>
    public void SetSilently(bool on)
    {
        isOn = on;
        if (IsRunning) ShowState();
    }

    protected override void OnEnable() => ShowState();

    private protected override void OnTap() => IsOn = !IsOn;

    void ShowState()
    {
        OnMark?.SetActive(isOn);
        OffMark?.SetActive(!isOn);
    }
}
