namespace Zolm.Logic.Ui;

/// <summary>Sends a gift code to the server, which answers by mail.</summary>
public sealed class UIExchangeCode : UIPanelLogic
{
    const int ShortestCode = 2;

    public Transform root = null!;
    public Button ButtonClose = null!;
    public Button ButtonCloseFullMask = null!;
    public Button ButtonClaim = null!;
    public InputField InputFieldExchangeCode = null!;
    public LocalizationText TextExplanation = null!;

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose, ButtonCloseFullMask);
        ButtonClaim.OnTap(DoDuiHuan);
    }

    public override void OnUIStart()
    {
        PopIn(root);
        if (!NetClientManager.Instance.IsLocalPlay) return;
        TextExplanation.SetLanguageKey(LanguageKeysConst.ui_text_gift_code_needs_server);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonClaim, gray: true);
    }

    /// <summary>Sends the code as it was typed, or says why not.</summary>
    public void DoDuiHuan()
    {
        var code = InputFieldExchangeCode.Text;
        var refusal = NetClientManager.Instance.IsLocalPlay ? LanguageKeysConst.ui_text_gift_code_needs_server
            : code.Length < ShortestCode ? LanguageKeysConst.ui_text_exchange_code_less_than_two_chars
            : null;
        if (refusal != null)
        {
            UiUtil.ShowRefusalOfKey(refusal);
            return;
        }
        if (UiUtil.AskServer(new ProtoDoGiftExchangeCodeReq { Code = code })) UIManager.CloseUI<UIExchangeCode>();
    }
}
