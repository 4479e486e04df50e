using System.Text.Json;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// One document in the preferences. Its last good text is kept a second time, so that a damaged document costs the player nothing.
/// </summary>
static class StoredDocument<T> where T : class, IStoredDocument
{
    static string Key => T.Key;
    static string GoodCopyKey => Key + Preferences.CopySuffix;
    static string DamagedKey => Key + ".damaged";

    /// <summary>Null when nothing is stored, or nothing that can be read.</summary>
    public static T? Read()
    {
        var (text, goodText) = (Preferences.GetString(Key), Preferences.GetString(GoodCopyKey));

        // A document that is gone while its copy is there has lost its name.
        if (text == "" && goodText == "") return null;

        // A sound document is written twice. Where a good copy differs, a name that nobody knows is a damaged one.
        var goodCopy = Parse(goodText, DocumentJson.Options, out _);
        var options = goodCopy is null || text == goodText ? DocumentJson.Options : DocumentJson.KnownNamesOnly;
        if (Parse(text, options, out var fault) is { } document) return document;

        Preferences.SetString(DamagedKey, text);
        LogUtil.Error(
            $"{Key} is damaged and was set aside as {DamagedKey}; {(goodCopy is null ? "a new one" : "its good copy")} is used. {fault}");
        if (goodCopy is null)
        {
            var file = Path.Combine(Platform.Current.PersistentFolder, Preferences.FileName);
            Platform.Current.Tell(DeviceTrouble.LostSave, $"{file} ({DamagedKey})");
        }
        return goodCopy;
    }

    public static void Write(T document)
    {
        var text = JsonSerializer.Serialize(document, DocumentJson.Options);
        Preferences.SetString(Key, text);
        if (document.IsSound) Preferences.SetString(GoodCopyKey, text);
    }

    public static void Erase()
    {
        Preferences.SetString(Key, "");
        Preferences.SetString(GoodCopyKey, "");
    }

    static T? Parse(string text, JsonSerializerOptions options, out string fault)
    {
        try
        {
            fault = "Its values make no sense.";
            return JsonSerializer.Deserialize<T>(text, options) is { IsSound: true } document ? document : null;
        }
        catch (JsonException failure)
        {
            fault = failure.Message;
            return null;
        }
    }
}
