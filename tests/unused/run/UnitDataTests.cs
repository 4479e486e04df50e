using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed partial class UnitDataTests
{
    [Fact]
    public void A_temporary_effect_takes_back_only_what_it_really_changed()
    {
        Assert.Equal(10, unit.AddAttrVal(BattleAttrHp, 30, needRevoke: true));
        Assert.Equal(-4, unit.AddAttrVal(BattleAttrDefense, -10, needRevoke: true));
        unit.RevokeAllNeedRevokedAttrs();
        unit.RevokeAllNeedRevokedAttrs();
        Assert.Equal((90, 4), (unit.GetHp(), unit.GetDefense()));
    }
}
