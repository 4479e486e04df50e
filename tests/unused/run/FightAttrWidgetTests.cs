namespace Pip.Tests;

public sealed partial class FightAttrWidgetTests
{
    [Theory]
    [InlineData(5, "Life breakthrough", "Raises the limit of life.")]
    [InlineData(4, "", "")]
    public void Only_some_attributes_are_explained(int attr, string title, string rule) =>
        Assert.Equal((title, rule), (PlayerAttrIconCtrl.GetAttrExplainTitle(attr), PlayerAttrIconCtrl.GetAttrExplainDesc(attr)));
}
