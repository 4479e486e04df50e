namespace Pip.Tools;

/// <summary>Everything that a figure can do, side by side.</summary>
static class FigureSheet
{
    const int Columns = 3;
    const float CellWidth = 350, CellHeight = 460, FeetAt = 60;

    /// <summary>A template with the figure once for each of its animations, or none when there is no such figure.</summary>
    public static SceneObject? Of(string name, HeadlessGame game)
    {
        if (game.Load<SkeletonData>($"animation/qird/{name}_SkeletonData.asset") is not { } data) return null;
        var sheet = new SceneObject(name);
        foreach (var (index, animation) in data.AnimationNames.Index())
        {
            var cell = new SceneObject(animation, sheet.Transform);
            cell.Transform.AnchoredPosition = new((index % Columns - 1) * CellWidth, 500 - index / Columns * CellHeight);
            var figure = cell.AddComponent<Skeleton>();
            (figure.Data, figure.Animation) = (data, animation);

            var caption = new SceneObject("Caption", cell.Transform).AddComponent<Label>();
            caption.Transform.AnchoredPosition = new(0, -FeetAt);
            (caption.Transform.Size, caption.FontSize, caption.Text) = (new(CellWidth, 60), 40, animation);
        }
        sheet.SetActive(false);
        return sheet;
    }
}
