namespace Pip.Tests;

public sealed partial class UIManagerTests
{
    [Fact]
    public void Only_what_a_panel_publishes_can_be_called_by_name()
    {
        Await(UIManager.OpenUIAsync<UIStandIn>());
        UIManager.InvokeMethod<UIStandIn>("Say", "hello");
        UIManager.InvokeMethod<UIStandIn>("OnUIDestroy");

        Assert.Equal("hello 1", Heard[^1]);
        Game.Log.ExpectError("there is no method named OnUIDestroy");
    }

    sealed partial class UIStandIn
    {
        protected override Action<object?>? PublishedMethod(string methodName) => methodName == "Say" ? Tell : null;
    }
}
