using System.Globalization;

namespace Zolm.Language;

/// <summary>Keeps a label's text, font and line spacing in step with the locale. A key without a text leaves the label its own.</summary>
public sealed partial class LocalizationText : Component
{
    const float EnglishLineSpacing = .85f;

    /// <summary>Left out, the label on this object.</summary>
    public Label? templateText;

    [TextKey]
    public string languageKey = "";

    object?[]? arguments;

    // Formatting allocates, so it is repeated only when the text or the arguments change.
    string? unformatted;
    string? formatted;

    static Font? CurrentFont => TextFontTypeManagerCtrl.Instance.OrNull()?.GetUseFont();

    public void SetLanguageKey(string key) => SetLanguageKey(key, arguments);

    public void SetKeyArguments(params object?[]? argus) => SetLanguageKey(languageKey, argus);

    public void SetLanguageKey(string key, params object?[]? argus)
    {
        (languageKey, arguments, unformatted) = (key, argus, null);
        RefreshLanguageText();
    }

    public float GetLineSpacing() =>
        CurrentFont is { } font && font.Name == TextFontTypeManagerCtrl.Instance.fontTypeEnglish.OrNull()?.Name ? EnglishLineSpacing : 1;

    /// <summary>Fills the placeholders. If they don't fit the arguments, that is logged and the text comes unfilled.</summary>
    public string? FormatDynamicParameterValues(string? value)
    {
        if (arguments is null or [] || string.IsNullOrEmpty(value)) return value;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, value, arguments);
        }
        catch (FormatException)
        {
            EngineLog.Error(
                $"Failed to format dynamic text parameter: {languageKey} with value: {value}, arguments count: {arguments.Length}");
            return value;
        }
    }

    /// <summary>Runs every frame, and touches the label only where it differs.</summary>
    public void RefreshLanguageText()
    {
        if (templateText.OrNull() is not { } label) return;
        if (CurrentFont is { } font && label.Font.OrNull()?.Name != font.Name) label.Font = font;
        var spacing = GetLineSpacing();
        if (label.LineSpacing != spacing) label.LineSpacing = spacing;

        if (string.IsNullOrEmpty(languageKey) || LanguageTextManager.GetText(languageKey) is not { } text) return;
        if (text != unformatted) (unformatted, formatted) = (text, FormatDynamicParameterValues(text));
        if (label.Text != formatted) label.Text = formatted!;
    }

    protected override void OnTemplateLoaded()
    {
        if ((templateText ?? GetComponent<Label>()) is { LineSpacing: not 1 })
            throw new InvalidDataException("the locale sets this label's LineSpacing, so the template can't");
    }

    protected override void OnWake() => templateText ??= GetComponent<Label>();

    protected override void OnStart() => RefreshLanguageText();

    protected override void OnUpdate() => RefreshLanguageText();
}
