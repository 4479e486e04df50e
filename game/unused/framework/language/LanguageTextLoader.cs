namespace Velk.Language;

public sealed partial class LanguageTextLoader
{
    public void ResetLoadingStateAsNotStart() => finishLoadingLanguageLocaleResourceFile = false;
}
