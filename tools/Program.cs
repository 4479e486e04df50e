namespace Pip.Tools;

/// <summary>The developers' commands.</summary>
static class Program
{
    static int Main()
    {
        Console.Error.WriteLine("usage: Pip.Tools <command>");
        return 2;
    }
}
