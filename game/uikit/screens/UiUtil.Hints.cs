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
    public static void ShowHintOfKey(string key) => ShowNormalOperWhiteHintInfo(LanguageTextManager.GetText(key));

    /// <summary>Pops up the text of a key as a refusal.</summary>
    public static void ShowRefusalOfKey(string key, params ReadOnlySpan<object?> args) =>
        ShowHintInfoRed(LanguageTextManager.GetText(key, args));

    public static void ShowHintInfoCurrencyNotEnough() => ShowHintOfKey(LanguageKeysConst.ui_text_general_currency_not_enough);

    /// <summary>
    /// Which text says why the game server can't take a price: the usual one, unless the player has it all and has earned it where a
    /// remote server can't know of it.
    /// </summary>
    public static string ShortageKey(string usualKey, params ReadOnlySpan<(int Category, int ItemId, long Count)> price) =>
        Purse.CanPay(price) ? LanguageKeysConst.ui_text_hint_server_cannot_charge : usualKey;

    public static void ShowHintInfoItemNumNotEnough(int itemId) => ShowHintInfoRed(
        LanguageTextManager.GetText(LanguageKeysConst.ItemName(itemId))
        + LanguageTextManager.GetText(LanguageKeysConst.ui_text_keyword_not_enough));

    public static void ShowHintInfoNotOpenYet() => ShowHintOfKey(LanguageKeysConst.ui_text_hint_not_open_yet);

    public static void ShowHintInfoNotOpenPleaseLookingForward() =>
        ShowHintOfKey(LanguageKeysConst.ui_text_hint_not_open_please_looking_forward);
}
