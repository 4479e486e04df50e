using Google.Protobuf;

namespace Zolm.Logic.Ui;

public static partial class UiUtil
{
    /// <summary>Sends what the player has asked for. Without a link it would be lost, so he is told.</summary>
    public static bool AskServer(IMessage request)
    {
        var isHeard = NetClientManager.Instance.WouldHear(request);
        if (isHeard) SocketManager.SendReq(request);
        else ShowRefusalOfKey(LanguageKeysConst.ui_text_login_no_link);
        return isHeard;
    }

    /// <summary>Pops up a refusal or an error.</summary>
    public static void ShowHintInfoRed(string? hintInfo) => UISystemNotify.Instance?.ShowErrorHintInfoRed(hintInfo);

    /// <summary>Pops up a remark.</summary>
    public static void ShowNormalOperWhiteHintInfo(string? hintInfo) => UISystemNotify.Instance?.ShowHintInfoWhite(hintInfo);

    /// <summary>Pops up the text of a key.</summary>
    public static void ShowHintOfKey(string key, params ReadOnlySpan<object?> args) =>
        ShowNormalOperWhiteHintInfo(LanguageTextManager.GetText(key, args));

    /// <summary>Pops up the text of a key as a refusal.</summary>
    public static void ShowRefusalOfKey(string key, params ReadOnlySpan<object?> args) =>
        ShowHintInfoRed(LanguageTextManager.GetText(key, args));

    /// <summary>Says which currency the player needs more of.</summary>
    public static void ShowHintInfoCurrencyNotEnough(int currency = ItemConf.Money) => ShowHintOfKey(
        LanguageKeysConst.ui_text_general_currency_not_enough, LanguageTextManager.GetText(LanguageKeysConst.ItemName(currency)));

    /// <summary>
    /// Says why the game server can't take a price: the player needs more, or has it all, but earned it where a remote server can't know
    /// of it.
    /// </summary>
    public static void ShowShortage(int currency, long price)
    {
        if (Purse.CanPay(currency, price)) ShowHintOfKey(LanguageKeysConst.ui_text_hint_server_cannot_charge);
        else ShowHintInfoCurrencyNotEnough(currency);
    }

    public static void ShowHintInfoItemNumNotEnough(int itemId) => ShowHintInfoRed(
        LanguageTextManager.GetText(LanguageKeysConst.ItemName(itemId))
        + LanguageTextManager.GetText(LanguageKeysConst.ui_text_keyword_not_enough));

    public static void ShowHintInfoNotOpenYet() => ShowHintOfKey(LanguageKeysConst.ui_text_hint_not_open_yet);

    public static void ShowHintInfoNotOpenPleaseLookingForward() =>
        ShowHintOfKey(LanguageKeysConst.ui_text_hint_not_open_please_looking_forward);
}
