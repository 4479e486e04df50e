/*
 * Compares the constants of SoundNames with the finished assets and reports a fault for each sound
 * whose file is absent.
 */
using Zolm.Logic;

namespace Pip.Content.Sounds;

/// <summary>Every sound that the game names must ship.</summary>
sealed class SoundCheck : ContentCheck
{
    /// <summary>
    /// Public fields of SoundNames must be string constants: GetRawConstantValue throws on any
    /// other field, and the cast on another type.
    /// </summary>
    public override IEnumerable<string> FindFaults(AssetSet assets) =>
        from field in typeof(SoundNames).GetFields()
        let path = SoundNames.PathOf((string)field.GetRawConstantValue()!)
        where !assets.Contains(path)
        select $"sounds/SoundMaker.cs: there is no recipe for {field.Name} ({path})";
}
