using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using System.Text.RegularExpressions;

namespace Pip.Content;

/// <summary>
/// The Chinese words of all texts, which no line tears. They lie beside the texts and not with the fonts, which so stay the same when a
/// text changes.
/// </summary>
sealed class WordMaker : AssetMaker
{
    public const string Words = "config/locale/words.txt";

    const string NotInDictionaries = "你的 的吧 只在 打完 靠近时 更常见 叠在一起";

    const string Cut = """
        const texts = process.argv.slice(1).map(file => fs.readFileSync(file, 'utf8'));
        require('jieba-wasm').cut(texts.join(), true).join(' ')
        """;

    public override IEnumerable<string> Inputs => ["package-lock.json", "texts"];

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        using var node = Start(new("node", ["--print", Cut, .. content.Files("texts", "*.txt")])
        {
            WorkingDirectory = content.FullPath(""),
            RedirectStandardOutput = true,
            StandardOutputEncoding = Encoding.UTF8,
        });
        var words = Regex.Matches(node.StandardOutput.ReadToEnd(), @"\p{IsCJKUnifiedIdeographs}{2,}").Select(match => match.Value);
        node.WaitForExit();
        if (node.ExitCode != 0) throw new ContentException("Node can't cut the texts into words");
        yield return new AssetFile(Words, Encoding.UTF8.GetBytes(string.Join(' ', words.Distinct().Append(NotInDictionaries))));
    }

    static Process Start(ProcessStartInfo node)
    {
        try
        {
            return Process.Start(node)!;
        }
        catch (Win32Exception)
        {
            throw new ContentException("Node.js, which cuts the texts into words, can't be started. Is it on the path?");
        }
    }
}
