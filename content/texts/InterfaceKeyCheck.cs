namespace Pip.Content;

/// <summary>Every fixed key of <see cref="LanguageKeysConst"/> has a text.</summary>
sealed class InterfaceKeyCheck : ContentCheck
{
    public override IEnumerable<string> FindFaults(AssetSet assets) => typeof(LanguageKeysConst).GetFields()
        .Select(field => field.Name)
        .Except(TextMaker.KeysIn(assets), StringComparer.OrdinalIgnoreCase)
        .Select(key => $"texts/interface: there is no text {key}");
}
