namespace Zolm.Logic.Ui;

/// <summary>Words of one kind that stand side by side, such as the names on a row of cards.</summary>
public static class EvenWords
{
    /// <summary>Gives them all the size that the longest needs to fit.</summary>
    public static void ShareSize(IEnumerable<Label> words)
    {
        var labels = words.ToList();
        var size = labels.Select(label => label.Block.FontSize).DefaultIfEmpty().Min();
        foreach (var label in labels) label.FontSize = size;
    }
}
