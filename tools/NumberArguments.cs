namespace Pip.Tools;

/// <summary>Reads a command's arguments as numbers from 1 up, or else answers with its usage.</summary>
sealed class NumberArguments(string[] arguments, string usage)
{
    /// <summary>Without a usual value the argument must be there.</summary>
    public int At(int index, int? usual = null) =>
        (index >= arguments.Length ? usual : int.TryParse(arguments[index], out var number) && number > 0 ? number : null)
        ?? throw new UsageException($"usage: {usage}");
}
