namespace Pip.Tests;

public sealed partial class UIManagerTests
{
    [Fact]
    public void Any_method_of_a_panel_can_be_called_by_name()
    {
        Await(UIManager.OpenUIAsync<UIStandIn>());
        UIManager.InvokeMethod<UIStandIn>(nameof(UIStandIn.OnUIUpdate));
        UIManager.InvokeMethod<UIStandIn>("Tell", "hello");
        UIManager.InvokeMethod<UIStandIn>("Tell");

        Assert.Equal(["update 1", "hello 1"], Heard[^2..]);
        Game.Log.ExpectError("there is no method named Tell");
    }
}
