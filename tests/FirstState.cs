using System.Runtime.CompilerServices;

namespace Pip.Tests;

static class FirstState
{
    /// <summary>Tests without a headless game change static fields too, so their first state is noted before any test runs.</summary>
    [ModuleInitializer]
    internal static void Note() => _ = StaticState.OfGame;
}
