namespace Zolm.Logic.Ui;

/// <summary>Lets the object's button open a panel: <c>&lt;Opens Panel="UIAnnouncement"/&gt;</c>.</summary>
public sealed class Opens : Component
{
    public string Panel = "";

    protected override void OnTemplateLoaded()
    {
        if (GetComponent<Button>() == null) throw new InvalidDataException("the object has no Button");
        if (UIManager.PanelClassNamed(Panel) == null) throw new InvalidDataException($"there is no panel \"{Panel}\"");
    }

    protected override void OnWake() => GetComponent<Button>()!.OnTap(() => UIManager.OpenUIAsync(Panel));
}
