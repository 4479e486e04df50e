using Pip.Content;

namespace Pip.Tests;

public sealed class OfferedCheckTests
{
    [Fact]
    public void A_method_or_class_needs_the_mark_exactly_when_nothing_uses_it()
    {
        Func<int> handedOn = new Stall().HandedOn;
        new Stall().Called(Shelf<int>.OfGenericType(handedOn()));
        Stall.Generic("");

        var faults = OfferedCheck.FaultsIn(GetType().Assembly, ["Stall.NamedInTemplate"]).Select(fault => fault.Split('(', ' ')[0]);
        Assert.Equal(["Stall.Called", "Stall.CallsItself", "Stall.Idle", "Cellar", "Cellar.Below", "Shelf`1.Idle"],
            faults.Where(name => name.StartsWith(nameof(Stall)) || name.StartsWith("Shelf") || name.Contains("Cellar")));
    }

    sealed class Stall : IDisposable
    {
        [Offered] public void Called(int value) => Assert.Equal(1, value);

        public void CallsItself() => CallsItself();

        public int HandedOn() => 1;

        public static void Generic<T>(T value) => Assert.NotNull(value);

        public void Idle() => Assert.Fail();

        [Offered] public void Marked() => Assert.Fail();

        public void NamedInTemplate() => Assert.Fail();

        public void Dispose() => Assert.Fail();

        public override string ToString() => "";
    }

    sealed class Cellar
    {
        public Cellar Below() => this;
    }

    [Offered]
    sealed class OfferedCellar
    {
        public void Enter() => Assert.Fail();
    }

    static class Shelf<T>
    {
        public static T OfGenericType(T value) => value;

        public static void Idle(T value) => Assert.NotNull(value);
    }
}
