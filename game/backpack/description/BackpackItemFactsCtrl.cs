using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>A backpack item's main effect and its cool-down. What an item doesn't have gets no place.</summary>
public sealed class BackpackItemFactsCtrl : Component
{
    public SceneObject EffectGo = null!;
    public Label TextValCategory = null!;
    public Label TextVal = null!;

    /// <summary>For damage, shield, healing and money.</summary>
    public MultiImage EffectIcon = null!;

    public SceneObject CooldownGo = null!;
    public Label TextCdVal = null!;

    public void Show(BackpackItemConf item)
    {
        (string CaptionKey, int Value)[] effects =
        [
            (LanguageKeysConst.ui_text_backpackitem_effect_category_damage, item.DamageVal),
            (LanguageKeysConst.ui_text_backpackitem_effect_category_defense, item.ShieldVal),
            (LanguageKeysConst.ui_text_backpackitem_effect_category_heal, item.HealValPer),
            (LanguageKeysConst.ui_text_backpackitem_effect_category_money, item.MoneyVal),
        ];
        var main = Array.FindIndex(effects, effect => effect.Value > 0);
        EffectGo.SetActive(main >= 0);
        EffectIcon.SetImageIndex(main);
        TextValCategory.Text = main < 0 ? "" : LanguageTextManager.GetText(effects[main].CaptionKey) ?? "";
        TextVal.Text = main < 0 ? "" : effects[main].Value.ToString(CultureInfo.InvariantCulture);

        CooldownGo.SetActive(item.CoolDownTime > 0);
        TextCdVal.Text = string.Create(CultureInfo.InvariantCulture, $"{item.CoolDownTime}s");
    }
}
