using Pip.Content;

namespace Pip.Tests;

/// <summary>A small program of its own: whatever its entry leads to is used, and all else is named.</summary>
public sealed class UnusedCheckTests
{
    [Fact]
    public void What_the_program_never_comes_to_is_named_whoever_else_names_it()
    {
        var names = new[] { ("", $"{nameof(Market)}.{nameof(Market.Open)}"), ("", nameof(Lamp)), (nameof(Shutter), nameof(Hinge)) }
            .ToLookup(name => name.Item1, name => name.Item2);
        var assembly = GetType().Assembly;
        var faults = UnusedCheck.FaultsIn(assembly, new Reach(assembly, names)).Select(fault => fault.Split('(', ' ')[0]).ToHashSet();
        Assert.Equal(
            ["Market.Idle", "Shelf`1.Idle", "Stall.CallsItself", "Cellar", "Ladder", "Shutter", "Hinge"],
            GetType().GetNestedTypes(System.Reflection.BindingFlags.NonPublic)
                .SelectMany(type => faults.Where(fault => fault.Split('.')[0] == type.Name)));
    }

    static class Market
    {
        public static void Open()
        {
            Func<int> handedOn = new Stall().HandedOn;
            new Stall().Called(Shelf<int>.OfGenericType(handedOn()));
            if (new SceneObject("Street").GetComponent<Shutter>() == null) UIManager.CloseUI<Shutter>();
        }

        public static void Idle() => new Stall().CallsItself();
    }

    static class Shelf<T>
    {
        public static T OfGenericType(T value) => value;

        public static void Idle(T value) => Assert.NotNull(value);
    }

    sealed class Stall : IDisposable
    {
        public void Called(int value) => Assert.Equal(1, value);

        public void CallsItself() => CallsItself();

        public int HandedOn() => 1;

        public void Dispose() => AnsweredForAnother();

        public void AnsweredForAnother() => Assert.Fail();

        public override string ToString() => "";
    }

    // Each is named by the other.
    sealed class Cellar
    {
        public Ladder Down() => new();
    }

    sealed class Ladder
    {
        public Cellar Up() => new();
    }

    sealed class Lamp : Component;

    // Code asks for it and closes it, but nothing opens it; only its own template holds the hinge.
    sealed class Shutter : UIPanelLogic;

    sealed class Hinge : Component;
}
