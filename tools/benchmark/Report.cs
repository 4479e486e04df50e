/*
 * Judges figures against their limits and prints each as a row of columns. One miss, or one figure
 * that couldn't be measured, turns AllHold false for good.
 */
namespace Pip.Tools;

/// <summary>Prints one line for each figure.</summary>
sealed class Report
{
    public bool AllHold { get; private set; } = true;

    /// <summary>
    /// A value equal to the limit holds. NaN fails the comparison, so it counts as missed.
    /// </summary>
    public void AtMost(string what, double value, double limit, string detail) => Judge(what, value, value <= limit, $"<= {limit}", detail);

    public void AtLeast(string what, double value, double limit, string detail) =>
        Judge(what, value, value >= limit, $">= {limit}", detail);

    public void WithoutLimit(string what, double value, string detail) => Print(what, $"{value:F2}", "", "", detail);

    public void Unmeasured(string what, string why)
    {
        AllHold = false;
        Print(what, "", "", "UNKNOWN", why);
    }

    void Judge(string what, double value, bool holds, string limit, string detail)
    {
        AllHold &= holds;
        Print(what, $"{value:F2}", limit, holds ? "holds" : "MISSED", detail);
    }

    /// <summary>
    /// The widths pad but don't cut: a longer text pushes the rest of its row to the right.
    /// </summary>
    static void Print(string what, string value, string limit, string verdict, string detail) =>
        Console.WriteLine($"{what,-56}{value,9}  {limit,-9}{verdict,-9}{detail}");
}
