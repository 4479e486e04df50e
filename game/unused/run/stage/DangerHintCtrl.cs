using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class DangerHintCtrl
{
    public void Test() =>
        ForDevelopers(() => ShowHintAnimation(LanguageTextManager.GetText(LanguageKeysConst.ui_text_battle_elite_coming), Red));
}
