using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pip.Engine;

/// <summary>
/// A skeleton as it is stored. Everything is measured in the figure's own space: canvas units, the origin between its feet, y up.
/// </summary>
/// <param name="Picture">The asset path of the one picture that holds all parts, so that a figure is drawn in one run.</param>
/// <param name="Parts">From the back to the front.</param>
public sealed record SkeletonFile(string Picture, SkeletonPart[] Parts, SkeletonAnimation[] Animations)
{
    /// <exception cref="JsonException">The bytes are not a skeleton.</exception>
    public static SkeletonFile Parse(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize(json, SkeletonJson.Default.SkeletonFile) ?? throw new JsonException("The file holds no skeleton.");

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, SkeletonJson.Default.SkeletonFile);
}

/// <summary>A piece that turns and stretches about its pivot and follows its parent. Without a picture it only carries others.</summary>
/// <param name="Hidden">Whether it is seen only while an animation has keys for it.</param>
public sealed record SkeletonPart(
    string Name, float PivotX, float PivotY, string? Parent = null, PartPicture? Picture = null, bool Hidden = false);

/// <summary>Pixels of the skeleton's picture, counted from its upper left corner, and where that corner of them lies at rest.</summary>
public sealed record PartPicture(int X, int Y, int Width, int Height, float Left, float Top, float PixelsPerUnit = 1);

/// <summary>A named motion: for each part that it moves, that part's keys in the order of time.</summary>
public sealed record SkeletonAnimation(string Name, float Seconds, Dictionary<string, PoseKey[]> Keys);

/// <summary>How a part differs from rest at one moment. The way to the next key is eased at both ends unless it is even.</summary>
/// <param name="At">From 0, the animation's start, to 1, its end.</param>
/// <param name="Turn">Degrees, anticlockwise.</param>
public sealed record PoseKey(
    float At, float X = 0, float Y = 0, float Turn = 0, float ScaleX = 1, float ScaleY = 1, float Alpha = 1, bool Even = false);

/// <summary>Written by the compiler: the start screen waits for its figures, and a reader made at run time is slow.</summary>
[JsonSourceGenerationOptions(
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true,
    DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(SkeletonFile))]
sealed partial class SkeletonJson : JsonSerializerContext;
