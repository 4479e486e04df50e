using System.Runtime.CompilerServices;

namespace Pip.Content;

/// <summary>
/// Rules over rows, written as <c>foreach (var item in Each&lt;BackpackItemConf&gt;()) Field(item.FlySpeed).Above(0);</c>
/// Each fault names the file, the row and the field by itself.
/// </summary>
abstract class TableCheck : ContentCheck
{
    readonly List<string> faults = [];
    KeyAbleConf? currentRow;

    public override bool ReadsOnlyTables => true;

    protected TableFiles Tables { get; private set; } = null!;

    public sealed override IEnumerable<string> FindFaults(AssetSet assets)
    {
        Tables = TableFiles.In(assets);
        faults.Clear();

        // An unreadable file is the form check's to report; here it would only break every reference into it.
        if (Tables.AreAllReadable) Check();
        return [.. faults.Distinct()];
    }

    protected abstract void Check();

    /// <summary>Walks a table; <see cref="Field(object, string)"/> speaks of the row at hand.</summary>
    protected IEnumerable<TRow> Each<TRow>(Func<TRow, bool>? where = null) where TRow : KeyAbleConf
    {
        var outerRow = currentRow;
        foreach (var row in Tables.Rows<TRow>().Where(where ?? (_ => true)))
        {
            currentRow = row;
            yield return row;
        }
        currentRow = outerRow;
    }

    protected Cell Field(object value, [CallerArgumentExpression(nameof(value))] string expression = "") =>
        Field(currentRow!, expression[(expression.LastIndexOf('.') + 1)..], value);

    protected Cell Field(KeyAbleConf row, string name, object value) =>
        Cell.Of(value, Tables, complaint => faults.Add($"{TableFiles.PlaceOf(row, name)}: {complaint}"));

    /// <summary>The game asks for these rows by their keys.</summary>
    protected void NeedRows<TRow>(params IEnumerable<object> keys)
    {
        foreach (var key in keys)
            if (!Tables.Has<TRow>($"{key}")) faults.Add($"{TableFiles.FileOf(typeof(TRow))}: row {key} is missing");
    }

    /// <summary>The game draws this many different rows of a kind.</summary>
    protected void NeedAtLeast<TRow>(int count, string kind, Func<TRow, bool> isOfKind)
    {
        if (Tables.Rows<TRow>().Count(isOfKind) < count) faults.Add($"{TableFiles.FileOf(typeof(TRow))}: needs at least {count} {kind}");
    }

    /// <summary>A ladder has its first step, and every other row the one below it.</summary>
    protected void NeedLadder<TRow>(IEnumerable<int> steps, int first = 1, object? owner = null)
    {
        var needed = steps.Select(step => step - 1).Where(step => step > first).Prepend(first);
        NeedRows<TRow>(needed.Select(step => owner is null ? step : (object)(owner, step)));
    }

    protected static IEnumerable<object> Numbers(int first, int last) => Enumerable.Range(first, last - first + 1).Cast<object>();
}
