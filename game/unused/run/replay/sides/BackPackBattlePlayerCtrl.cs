namespace Zolm.Logic.Ui;

public sealed partial class BackPackBattlePlayerCtrl
{
    public void OnSubBuff(BackpackAttr attr, int value) => OnAddBuff(attr, value);

    public void OnAddDeBuff(BackpackAttr attr, int value) => OnAddBuff(attr, value);

    public void OnSubDeBuff(BackpackAttr attr, int value) => OnSubBuff(attr, value);

    public void TestShowHpRateAnimation() => AppSetting.ForDevelopers(() => Fill(hpSlider, Chance.ForLooks.Range(0f, 1f), 1));

    /// <summary>Does nothing: cooldowns are started by <see cref="StartCdLoop"/>.</summary>
    public void DoStarCdLoopItem(int itemId, string backpackObjectIdOfOriginal) { }

    /// <summary>Shows nothing: only the battle log tells of it.</summary>
    public void OnAttackMiss() { }

    /// <summary>Shows nothing: the versus intro has announced the start.</summary>
    public void OnBattleStart() { }

    /// <summary>Shows nothing: damage that an item absorbed ("DiXiao") stands only in the battle log.</summary>
    public void ShowDiXiaoDamage(int num) { }
}
