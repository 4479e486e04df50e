/*
 * Sends rows of monsters or heroes into the fight, mostly as developers' tests. The sign of the
 * row number picks the side: positive rows are monsters, negative ones our own.
 */
using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class WarMonsterManagersCtrl
{
    public int testGenMonsterId = 2011;
    public bool testGenMonsterBoss;
    public int testArmyPosIndex = 1;

    /// <summary>
    /// Takes the index with either sign: 2 and -2 both become -2.
    /// </summary>
    public void DoSendOneRowArmyForOurself(int monsterId, int armyPosIndex, int halfCounter) =>
        DoSendOneRowArmy(monsterId, -Math.Abs(armyPosIndex), halfCounter);

    // For developers.
    public void TestGenerateOneMonster() =>
        ForDevelopers(() => GenerateOneMonster(testGenMonsterId, testGenMonsterBoss, testArmyPosIndex, 1));

    public void TestGenerateOneMonster1() => ForDevelopers(() => SendTestRow(1));

    public void TestGenerateOneMonster2() => ForDevelopers(() => SendTestRow(2));

    public void TestGenerateOneMonster3() => ForDevelopers(() => SendTestRow(3));

    public void TestGenerateOneMonster4() => ForDevelopers(() => SendTestRow(4));

    public void TestGenerateOneHero1() => ForDevelopers(() => SendTestRow(-1));

    public void TestGenerateOneHero2() => ForDevelopers(() => SendTestRow(-2));

    /// <summary>
    /// The id and the boss flag are read at each call, so changing the fields affects the next
    /// test.
    /// </summary>
    void SendTestRow(int row) => SendRow(testGenMonsterId, testGenMonsterBoss, row, half: 3);
}
