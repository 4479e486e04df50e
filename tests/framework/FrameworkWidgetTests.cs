namespace Pip.Tests;

public sealed partial class FrameworkWidgetTests : ServicesTest
{
    [Theory]
    [InlineData(1, "B")]
    [InlineData(-1, "AB")]
    [InlineData(-3, "A")]
    [InlineData(2, "")]
    [InlineData(7, "")]
    public void One_of_several_objects_is_shown(int index, string shown)
    {
        var choice = Game.Show(
            $"""<Object><MultiForOneObject objects="A,B" objIndex="{index}"/><Object Name="A"/><Object Name="B"/></Object>""");
        Assert.Equal(shown, string.Concat(choice.Transform.Children.Where(child => child.IsRunning).Select(child => child.Name)));
    }
}
