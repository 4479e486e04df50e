using System.Collections.Immutable;
using static Pip.Engine.TemplateValues;

namespace Pip.Engine;

/// <summary>What a template can say of an object itself.</summary>
static class ObjectAttributes
{
    /// <summary>Applied in this order, whatever the order in the file.</summary>
    public static readonly ImmutableArray<(string Name, Action<SceneObject, string> Apply)> InOrder =
    [
        ("Name", (target, text) => target.Name = text),
        ("Active", (target, text) => target.ActiveSelf = bool.Parse(text)),
        ("Tag", (target, text) => target.Tag = text),
        ("Layer", (target, text) => target.Layer = int.Parse(text)),
        ("Anchor", (target, text) => SetAnchor(target.Transform, text)),
        ("Pivot", (target, text) => target.Transform.Pivot = PointNamed(text) ?? new Vector2(Numbers(text, 2))),
        ("Margin", (target, text) => SetMargin(target.Transform, text)),
        ("Size", (target, text) => target.Transform.SizeDelta = new Vector2(Numbers(text, 2))),
        ("Box", (target, text) => SetBox(target.Transform, new Vector4(Numbers(text, 4)))),
        ("Center", (target, text) => PlaceFromTopLeft(target.Transform, new Vector2(Numbers(text, 2)))),
        ("At", (target, text) => target.Transform.AnchoredPosition3D += Triple(text, third: 0)),
        ("Scale", (target, text) => target.Transform.LocalScale = Triple(text, third: 1)),
        ("Angle", (target, text) => target.Transform.LocalAngles = Angles(text)),
    ];

    public static bool Has(string name) => InOrder.Any(attribute => attribute.Name == name);

    static Vector2? PointNamed(string name) => name switch
    {
        "TopLeft" => new(0, 1),
        "Top" => new(.5f, 1),
        "TopRight" => new(1, 1),
        "Left" => new(0, .5f),
        "Middle" => new(.5f, .5f),
        "Right" => new(1, .5f),
        "BottomLeft" => new(0, 0),
        "Bottom" => new(.5f, 0),
        "BottomRight" => new(1, 0),
        _ => null,
    };

    static void SetAnchor(Transform target, string text)
    {
        var span = text switch
        {
            "AlongTop" => new Vector4(0, 1, 1, 1),
            "AlongBottom" => new Vector4(0, 0, 1, 0),
            "AlongLeft" => new Vector4(0, 0, 0, 1),
            "AlongRight" => new Vector4(1, 0, 1, 1),
            "Across" => new Vector4(0, .5f, 1, .5f),
            _ => PointNamed(text) is { } point ? new Vector4(point, point.X, point.Y) : new Vector4(Numbers(text, 4)),
        };
        target.AnchorMin = new Vector2(span.X, span.Y);
        target.AnchorMax = new Vector2(span.Z, span.W);
    }

    static void SetMargin(Transform target, string text)
    {
        var sides = Numbers(text.Count(' '.Equals) == 1 ? $"{text} {text}" : text, 4);
        target.AnchorMin = Vector2.Zero;
        target.AnchorMax = Vector2.One;
        target.OffsetMin = new Vector2(sides[0], sides[3]);
        target.OffsetMax = new Vector2(-sides[2], -sides[1]);
    }

    static void SetBox(Transform target, Vector4 box)
    {
        target.SizeDelta = new Vector2(box.Z, box.W);
        PlaceFromTopLeft(target, new Vector2(box.X, box.Y) + target.SizeDelta / 2);
    }

    static void PlaceFromTopLeft(Transform target, Vector2 center)
    {
        target.AnchorMin = target.AnchorMax = new Vector2(0, 1);
        target.AnchoredPosition = new Vector2(center.X, -center.Y) + (target.Pivot - new Vector2(.5f)) * target.SizeDelta;
    }

    static Vector3 Angles(string text) => text.Contains(' ') ? new Vector3(Numbers(text, 3)) : new Vector3(0, 0, Numbers(text, 1)[0]);

    static Vector3 Triple(string text, float third) =>
        text.Count(' '.Equals) == 1 ? new Vector3(new Vector2(Numbers(text, 2)), third) : new Vector3(Numbers(text, 3));
}
