/*
 * Checks that needing no stamina passes silently, while needing 5 is refused with a hint.
 */
namespace Pip.Tests;

public sealed partial class UiUtilTests
{
    [Fact]
    public void Too_little_stamina_stops_the_caller_and_says_why()
    {
        Assert.True(UiUtil.CheckNeedToPopBuyTiLi(0));
        Assert.Null(Hint);
        Assert.False(UiUtil.CheckNeedToPopBuyTiLi(5));
        Assert.Equal("Stamina: not enough", Hint);
    }
}
