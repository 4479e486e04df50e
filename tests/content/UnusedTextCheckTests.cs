using System.Text;
using Pip.Content;

namespace Pip.Tests;

public sealed class UnusedTextCheckTests
{
    [Fact]
    public void Where_a_button_has_anothers_words_its_own_are_missed()
    {
        var assets = new AssetCopy();
        var before = UnusedTextCheck.FaultsIn(assets.ToSet()).ToList();

        var (own, others) = ("ui_text_catalogue_fire", "ui_text_catalogue_ice");
        foreach (var (path, bytes) in assets.Where(asset => Path.GetExtension(asset.Key) == "").ToList())
            assets[path] = Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(bytes).Replace(own, others));
        Assert.Contains(own, Assert.Single(UnusedTextCheck.FaultsIn(assets.ToSet()).Except(before)));
    }
}
