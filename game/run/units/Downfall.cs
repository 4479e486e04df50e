namespace Zolm.Logic.Ui.Battle;

/// <summary>What took the last of the hero's life.</summary>
/// <param name="Key">Of a text that tells it, and ends with an advice.</param>
/// <param name="Arguments">All but the advice.</param>
public sealed record Downfall(string Key, params object?[] Arguments)
{
    /// <param name="attacker">None if it has died since it shot.</param>
    public static Downfall ByBlow(BUnitCtrl? attacker, float damage)
    {
        if (attacker?.GetHeroConf() is not { } row) return new(LanguageKeysConst.ui_text_felled_by_shot, GameUtil.Whole(damage));
        var name = LanguageTextManager.GetText(LanguageKeysConst.HeroName(row.Code));
        return new(LanguageKeysConst.ui_text_felled_by_blow, name, GameUtil.Whole(damage));
    }

    public static Downfall ByWaste(PopTextColorType colour) => new(
        colour == PopTextColorType.DamageBurning ? LanguageKeysConst.ui_text_felled_by_fire : LanguageKeysConst.ui_text_felled_by_poison);
}
