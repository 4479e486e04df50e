namespace Zolm.Logic.Ui;

/// <summary>Tells the player of trouble with the device that would otherwise go unnoticed, such as a save that fails.</summary>
public sealed class UIDeviceNotice : UIPanelLogic
{
    public Transform root = null!;
    public LocalizationText TextTrouble = null!;
    public Label TextDetail = null!;
    public Button ButtonClose = null!;

    static readonly PerWorld<DeviceNotice?> Next = new();

    public override bool OutlivesScreens => true;

    public static void Show(DeviceNotice notice)
    {
        Next.Value = notice;
        UIManager.OpenUIAsync<UIDeviceNotice>();
    }

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        if (Next.Value == null) return;
        TextTrouble.SetLanguageKey(WordsFor(Next.Value.Trouble));
        TextDetail.Text = Next.Value.Detail;
    }

    public override void OnUIStart() => PopIn(root);

    static string WordsFor(DeviceTrouble trouble) => trouble switch
    {
        DeviceTrouble.CannotSave => LanguageKeysConst.ui_text_device_cannot_save,
        DeviceTrouble.OlderSave => LanguageKeysConst.ui_text_device_older_save,
        DeviceTrouble.SalvagedSave => LanguageKeysConst.ui_text_device_salvaged_save,
        DeviceTrouble.LostSave => LanguageKeysConst.ui_text_device_lost_save,
        DeviceTrouble.NoGraphicsCard => LanguageKeysConst.ui_text_device_no_graphics_card,
        DeviceTrouble.NoMemory => LanguageKeysConst.ui_text_start_no_memory,
        _ => LanguageKeysConst.ui_text_start_damaged_files,
    };
}
