/*
 * Checks at which places of a chain a playing card's effect works, given up to two conditions in
 * its table row.
 */
using static ScriptsGame.Util.BackpackItemConfUtil;

namespace Pip.Tests;

public sealed partial class BackpackItemConfUtilTests
{
    /// <summary>
    /// Places count from 0. An empty type or the unknown type 9 rules out nothing, even with a
    /// value that is no number. In the third case no place meets both conditions.
    /// </summary>
    [Theory]
    [InlineData("21", "2", "", "", "1 3")]
    [InlineData("", "", "22", "2", "2")]
    [InlineData("21", "1", "22", "3", "")]
    [InlineData("9", "x", "", "", "0 1 2 3")]
    public void A_card_works_where_both_conditions_hold(string type1, string value1, string type2, string value2, string places)
    {
        // "lost" has no row in the effect table and must be passed over to reach "card".
        Items(new BackpackItemConf { Id = 1, EffectsBag = ["lost", "card"] });
        var effect = new BackpackSkillEffectConf
        {
            Code = "card",
            TriggerCondType1 = type1,
            TriggerCondVal1 = value1,
            TriggerCondType2 = type2,
            TriggerCondVal2 = value2,
        };
        ConfTableRegistry.RegisterTableData(typeof(BackpackSkillEffectConfTable), BackpackSkillEffectConfTable.Of(effect));

        Assert.Equal(places, string.Join(' ', Enumerable.Range(0, 4).Where(place => IsPlayingCardEffectAbleToWorkInChain(1, place))));
    }
}
