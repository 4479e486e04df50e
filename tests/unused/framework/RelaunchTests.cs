namespace Pip.Tests;

public sealed partial class RelaunchTests
{
    [Fact]
    public void A_lists_cells_are_copied_from_the_new_template()
    {
        ZolmTemplatePool.Instance.InitPool(new SceneObject("Cell") { Tag = "old" }, 3, PoolInflationType.DOUBLE);
        InitializeAssets();

        Assert.Equal("new", ZolmTemplatePool.Instance.GetObjectFromPool(new SceneObject("Cell") { Tag = "new" }, autoActive: true)!.Tag);
    }
}
