namespace Zolm.Language;

public sealed partial class LocalizationText
{
    public void GenRandomLanguageKey() => languageKey = Guid.NewGuid().ToString();
}
