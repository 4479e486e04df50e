namespace Zolm.Logic.Ui;

/// <summary>Tells why the session has ended; the only way on is to log in again.</summary>
public sealed class UIManuallyReLoginCtrl : UIPanelLogic
{
    public Label TextHintMessage = null!;
    public Button ButtonLogin = null!;

    /// <summary>What the next dialog says in place of its own words.</summary>
    public static string? HintError { get; set; }

    public override void OnUIAwake()
    {
        TextHintMessage.Text = string.IsNullOrEmpty(HintError) ? LanguageTextManager.GetText("ui_text_relogin_message") ?? "" : HintError;
        HintError = null;
    }
}
