/*
 * Loads two sample players, named by a localized text with A and B, then plays the entry effect.
 */
namespace Zolm.Logic.Ui;

public sealed partial class UIBattleEnterInfo
{
    public void TestAnimation() => AppSetting.ForDevelopers(() =>
    {
        LoadPlayersData(NameOf("A"), 1001, NameOf("B"), 1002);
        ShowBattleEnterEffect();

        static string NameOf(string letter) => LanguageTextManager.GetText(LanguageKeysConst.ui_text_fight_test_player, letter)!;
    });
}
