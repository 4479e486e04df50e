/*
 * Collects snapshots of the running world and lays them out row by row on a white PNG. Save needs
 * at least one picture, as it divides by the number of rows. The sheet owns its bitmaps until
 * Dispose frees them.
 */
using SkiaSharp;

namespace Pip.Tools;

/// <summary>Pictures of the screen side by side, in the order in which they were taken.</summary>
public sealed class PictureSheet : IDisposable
{
    const int Gap = 8;
    const int MostColumns = 6;

    readonly List<SKBitmap> pictures = [];

    /// <summary>Adds the running world as it stands.</summary>
    public void Take() => pictures.Add(SceneRenderer.Snapshot());

    public void Save(string file)
    {
        // Both divisions round up, which evens out the rows: 7 pictures make 2 rows of 4 columns,
        // not one of 6 and one of 1.
        var rows = (pictures.Count + MostColumns - 1) / MostColumns;
        var columns = (pictures.Count + rows - 1) / rows;
        // Each cell fits the widest and the highest picture plus the gap; the sheet leaves out the
        // last gap on the right and at the bottom.
        var (width, height) = (pictures.Max(picture => picture.Width) + Gap, pictures.Max(picture => picture.Height) + Gap);
        using var sheet = new SKBitmap(columns * width - Gap, rows * height - Gap);
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear(SKColors.White);
            foreach (var (index, picture) in pictures.Index())
            {
                using var image = SKImage.FromBitmap(picture);
                canvas.DrawImage(image, index % columns * width, index / columns * height, SKSamplingOptions.Default);
            }
        }

        using var pixels = sheet.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 3))!;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.AsSpan());
    }

    public void Dispose() => pictures.ForEach(picture => picture.Dispose());
}
