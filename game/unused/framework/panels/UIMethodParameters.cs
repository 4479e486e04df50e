namespace Velk.UI;

/// <summary>What a recycling list hands a cell: itself, the row's index and the row's data. The cell must not keep the record.</summary>
public sealed class UIMethodParameters : AbstractSimpleObjectPoolItem
{
    public object? Param1 { get; set; }
    public object? Param2 { get; set; }
    public object? Param3 { get; set; }
    public object? Param4 { get; set; }
    public object? Param5 { get; set; }

    public override void OnBackToPool() => Param1 = Param2 = Param3 = Param4 = Param5 = null;
}
