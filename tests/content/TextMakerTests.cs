using Pip.Content;

namespace Pip.Tests;

public sealed class TextMakerTests : IDisposable
{
    readonly ContentFolder content = new(Directory.CreateTempSubdirectory("pip").FullName);

    public void Dispose() => Directory.Delete(content.FullPath(""), recursive: true);

    [Theory]
    [InlineData("ui_text_day | 第{0}天", "expected")]
    [InlineData("ui_text_day | 第{0}天 | Day", "in one language only: {0}")]
    [InlineData("ui_text_day | 第{0}天 | Day {1}", "in one language only: {0}, {1}")]
    [InlineData("ui_text_prize | 10000金币 | 1000 coins", "in one language only: 10000, 1000")]
    [InlineData("ui_text_prize | 一小袋钻石 | Pouch of coins", "different currencies")]
    [InlineData("ui_text_day | Day {0} | Day {0}", "say the same")]
    [InlineData("ui_text_sorry | 坏了。\\n再试试。 | Broken./nTry again.", "a line feed is")]
    [InlineData("ui_text_gain | {0}金币/n再来 | {0} coins\\nAgain", "a line feed is")]
    [InlineData("ui_text_day | 第{0}天\\n共{1}天 | Day {0}/nof {1}", "a line feed is")]
    public void A_slip_in_one_language_is_refused(string line, string complaint)
    {
        var fault = Assert.Throws<ContentException>(() => Make(line));

        Assert.StartsWith("texts/interface/run.txt(2): ", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }

    [Fact]
    public void A_slash_before_a_word_is_no_line_feed() => Assert.NotEmpty(Make("ui_text_income | 每晚{0} | {0}/night"));

    List<AssetFile> Make(string line)
    {
        Directory.CreateDirectory(content.FullPath("texts/interface"));
        File.WriteAllText(content.FullPath("texts/interface/run.txt"), $"# The run\n{line}\n");
        return [.. new TextMaker().Make(content)];
    }
}
