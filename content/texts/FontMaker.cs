using System.Diagnostics;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Pip.Content;

/// <summary>
/// The font of each locale. Both are the same family, so each is a short file that names the faces, and these ship once. Traditional
/// Chinese has the texts of the simplified: only its font gives them other shapes.
/// </summary>
sealed class FontMaker : AssetMaker
{
    static readonly (string Name, string File)[] Faces =
        [("Heavy", FontFiles.Heavy), ("Latin", FontFiles.Latin), ("Plain", FontFiles.Plain)];

    /// <summary>What no line may tear, though no dictionary has it.</summary>
    const string Phrases = "你的 的吧 只在 打完 靠近时 叠在一起";

    public override IEnumerable<string> Inputs => ["package-lock.json", "texts", "pictures/drawing/FontFiles.cs"];

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        var paths = Faces.ToDictionary(face => face.Name, face => $"Fonts/{face.Name}.face");
        foreach (var (name, file) in Faces) yield return new AssetFile(paths[name], content.ReadBytes(file));

        // The words change with the texts, so they lie with these, and the fonts needn't be loaded again.
        paths["Words"] = "config/locale/words.txt";
        yield return new AssetFile(paths["Words"], Encoding.UTF8.GetBytes(WordsIn(content)));
        yield return new AssetFile("Fonts/gamefont.TTF", JsonSerializer.SerializeToUtf8Bytes(paths));
        paths["Shapes"] = TraditionalShapes.Pairs.ReplaceLineEndings("");
        yield return new AssetFile("Fonts/fangzhengzhongyifanti.TTF", JsonSerializer.SerializeToUtf8Bytes(paths));
    }

    /// <summary>The Chinese words of all texts.</summary>
    static string WordsIn(ContentFolder content)
    {
        const string Cut = """
            const texts = process.argv.slice(1).map(file => fs.readFileSync(file, 'utf8'));
            require('jieba-wasm').cut(texts.join(), true).join(' ')
            """;
        using var node = Process.Start(new ProcessStartInfo("node", ["--print", Cut, .. content.Files("texts", "*.txt")])
        {
            WorkingDirectory = content.FullPath(""),
            RedirectStandardOutput = true,
            StandardOutputEncoding = Encoding.UTF8,
        })!;
        var words = Regex.Matches(node.StandardOutput.ReadToEnd(), @"\p{IsCJKUnifiedIdeographs}{2,}").Select(match => match.Value);
        node.WaitForExit();
        if (node.ExitCode != 0) throw new ContentException("Node can't cut the texts into words");
        return string.Join(' ', words.Distinct().Append(Phrases));
    }
}
