namespace Pip.Tests;

public sealed class CardLevelTests : LocalServerTest
{
    [Theory]
    [InlineData(0, null, false)]
    [InlineData(2, 1, false)]
    [InlineData(3, 2, false)]
    [InlineData(33, 6, false)]
    [InlineData(34, 7, true)]
    [InlineData(99, 7, true)]
    public void The_copies_for_each_level_add_up(int copies, int? level, bool isHighest)
    {
        var card = BattleAttrCardConfTable.Instance.Dict[(int)BattleAttr.BattleAttrMaxHP];
        BattleAttrCardQualityLevelConfTable.Instance.ReplaceWith(((int[])[1, 2, 3, 4, 6, 8, 10]).Select((needed, index) =>
            new BattleAttrCardQualityLevelConf { Quality = card.Quality, Level = index + 1, NeedCardsNum = needed }));
        Player.AddAttrCardOwnNum(BattleAttr.BattleAttrMaxHP, copies);

        Assert.Equal(level, PanelHomeCardOwnCtrl.CalculateCardLevelByCardNum(card.Quality, copies)?.Level);
        Assert.Equal(isHighest, CardLevels.IsAtTop(card));
    }
}
