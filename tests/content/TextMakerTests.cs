using Pip.Content;

namespace Pip.Tests;

public sealed class TextMakerTests : IDisposable
{
    readonly ContentFolder content = new(Directory.CreateTempSubdirectory("pip").FullName);

    public void Dispose() => Directory.Delete(content.FullPath(""), recursive: true);

    [Theory]
    [InlineData("ui_text_day | 第{0}天", "expected")]
    [InlineData("ui_text_day | 第{0}天 | Day", "different placeholders")]
    [InlineData("ui_text_day | 第{0}天 | Day {1}", "different placeholders")]
    [InlineData("ui_text_day | Day {0} | Day {0}", "say the same")]
    public void A_slip_in_one_language_is_refused(string line, string complaint)
    {
        Directory.CreateDirectory(content.FullPath("texts/interface"));
        File.WriteAllText(content.FullPath("texts/interface/run.txt"), $"# The run\n{line}\n");

        var fault = Assert.Throws<ContentException>(() => new TextMaker().Make(content).ToList());

        Assert.StartsWith("texts/interface/run.txt(2): ", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }
}
