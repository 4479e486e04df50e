namespace Zolm.Logic.Ui;

/// <summary>Tells why the session has ended; the only way on is to log in again.</summary>
public sealed class UIManuallyReLoginCtrl : UIPanelLogic
{
    static readonly PerWorld<string?> hintError = new();

    public Transform root = null!;
    public Label TextHintMessage = null!;
    public Button ButtonLogin = null!;

    /// <summary>What the next dialog says in place of its own words. That dialog takes it away when it wakes.</summary>
    public static ref string? HintError => ref hintError.Value;

    public override bool OutlivesScreens => true;

    public override void OnUIAwake()
    {
        TextHintMessage.Text =
            string.IsNullOrEmpty(HintError) ? LanguageTextManager.GetText(LanguageKeysConst.ui_text_relogin_message) ?? "" : HintError;
        HintError = null;
        ButtonLogin.OnTap(DoLogin);
    }

    public override void OnUIStart() => PopIn(root);

    /// <summary>Forgets the last login and goes back to the start screen.</summary>
    public void DoLogin()
    {
        GameLoginManager.Instance.DoManuallyReLogin();
        UIManager.CloseUI<UIManuallyReLoginCtrl>();
    }
}
