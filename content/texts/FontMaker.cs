using System.Text.Json;

namespace Pip.Content;

/// <summary>
/// The font of each locale. Both are the same family, so each is a short file that names the faces, and these ship once. Traditional
/// Chinese has the texts of the simplified: only its font gives them other shapes.
/// </summary>
sealed class FontMaker : AssetMaker
{
    static readonly (string Name, string File)[] Faces =
        [("Heavy", FontFiles.Heavy), ("Latin", FontFiles.Latin), ("Plain", FontFiles.Plain)];

    public override IEnumerable<string> Inputs =>
        ["package-lock.json", "texts/FontMaker.cs", "texts/TraditionalShapes.cs", "pictures/drawing/FontFiles.cs"];

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        var paths = Faces.ToDictionary(face => face.Name, face => $"Fonts/{face.Name}.face");
        foreach (var (name, file) in Faces) yield return new AssetFile(paths[name], content.ReadBytes(file));
        paths["Words"] = WordMaker.Words;
        yield return new AssetFile("Fonts/gamefont.TTF", JsonSerializer.SerializeToUtf8Bytes(paths));
        paths["Shapes"] = TraditionalShapes.Pairs.ReplaceLineEndings("");
        yield return new AssetFile("Fonts/fangzhengzhongyifanti.TTF", JsonSerializer.SerializeToUtf8Bytes(paths));
    }
}
