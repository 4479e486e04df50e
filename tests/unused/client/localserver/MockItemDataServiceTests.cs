using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class MockItemDataServiceTests
{
    [Fact]
    public void Whoever_asks_by_the_old_names_decides_about_saving_and_needs_a_record_even_for_nothing()
    {
        Items.CostSoulStone(4, pushNotify: false, saveToDbDisk: false);
        Assert.Equal(6, Items.GetSoulStone());
        Restart();
        Assert.Equal(10, Items.GetSoulStone());
        Assert.Throws<ItemNotEnoughException>(() => Items.CostItemRes(ItemConf.AdvPoint, 0, true, true));
    }
}
