using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>For the screens on which a player grows stronger between runs.</summary>
public abstract class GrowthTest : HomeScreenTest
{
    protected static long Coins => ItemDataService.Instance.GetItemCount(ItemConf.Coin);

    protected static long Diamonds => ItemDataService.Instance.GetDiamonds();

    /// <summary>What the next run would start with.</summary>
    protected static float InNextRun(BattleAttr attr)
    {
        var runs = MockBackpackService.backpackService;
        return MathF.Round(runs.calculatePlayerAttrs(Player, runs.getPlayerBackpackData(), new UnitData()).GetAttrVal(attr), 3);
    }

    /// <summary>No message tells of it.</summary>
    protected static void EmptyStore(int currency) => MockDb.getPlayerItem(ItemCategoryConf.Item, currency)!.count = 0;

    protected void Tap(string path, double seconds = .5) => Game.Tap(path).Advance(seconds);

    protected void DoubleTap(string path, double seconds = .5)
    {
        var place = Game.PlaceOf(path);
        Game.TapAt(place).TapAt(place).Advance(seconds);
    }

    protected void Restart() => Game.Restart().WaitUntilHome().Advance(.5);
}
