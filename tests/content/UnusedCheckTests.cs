using Pip.Content;

namespace Pip.Tests;

public sealed class UnusedCheckTests
{
    [Fact]
    public void A_class_or_public_method_that_nothing_uses_is_named()
    {
        Func<int> handedOn = new Stall().HandedOn;
        new Stall().Called(Shelf<int>.OfGenericType(handedOn()));
        Stall.Generic("");

        var faults = UnusedCheck.FaultsIn(GetType().Assembly, ["Stall.NamedInTemplate"]).Select(fault => fault.Split('(', ' ')[0]);
        Assert.Equal(["Stall.CallsItself", "Stall.Idle", "Cellar", "Cellar.Below", "Shelf`1.Idle"],
            faults.Where(name => name.StartsWith(nameof(Stall)) || name.StartsWith("Shelf") || name.Contains("Cellar")));
    }

    sealed class Stall : IDisposable
    {
        public void Called(int value) => Assert.Equal(1, value);

        public void CallsItself() => CallsItself();

        public int HandedOn() => 1;

        public static void Generic<T>(T value) => Assert.NotNull(value);

        public void Idle() => Assert.Fail();

        public void NamedInTemplate() => Assert.Fail();

        public void Dispose() => Assert.Fail();

        public override string ToString() => "";
    }

    sealed class Cellar
    {
        public Cellar Below() => this;
    }

    static class Shelf<T>
    {
        public static T OfGenericType(T value) => value;

        public static void Idle(T value) => Assert.NotNull(value);
    }
}
