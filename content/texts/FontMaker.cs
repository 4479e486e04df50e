using System.Text.Json;

namespace Pip.Content;

/// <summary>The font of each locale. Both are the same family, so each is a short file that names the faces, and these ship once.</summary>
sealed class FontMaker : AssetMaker
{
    static readonly string[] Families = ["Fonts/gamefont.TTF", "Fonts/fangzhengzhongyifanti.TTF"];

    static readonly (string Name, string File)[] Faces =
        [("Heavy", FontFiles.Heavy), ("Latin", FontFiles.Latin), ("Plain", FontFiles.Plain)];

    public override IEnumerable<string> Inputs => ["package-lock.json", "texts/FontMaker.cs", "pictures/drawing/FontFiles.cs"];

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        var paths = Faces.ToDictionary(face => face.Name, face => $"Fonts/{face.Name}.face");
        foreach (var (name, file) in Faces) yield return new AssetFile(paths[name], content.ReadBytes(file));
        foreach (var family in Families) yield return new AssetFile(family, JsonSerializer.SerializeToUtf8Bytes(paths));
    }
}
