/*
 * Shows the fatigue texts of a replay and the background effect behind them. The warning types
 * itself out and then brings the dusk; a damage text brings it at once, so either may come first,
 * and both ways meet in ShowDusk.
 */
namespace Zolm.Logic.Ui;

/// <summary>Fatigue ("PiBei"): dusk falls on a fight that drags on, and hurts both sides.</summary>
public sealed partial class BackPackBattlePiBeiCtrl : Component
{
    const float TypingSeconds = 2;

    public Label TextPiBeiStartHint = null!;
    public Label TextPiBeiDamageHint = null!;
    public SceneObject EffectBackGroundGo = null!;

    public void ShowWillStartHintEffect()
    {
        TextPiBeiDamageHint.SceneObject.SetActive(false);
        TextPiBeiStartHint.SceneObject.SetActive(true);
        TextPiBeiStartHint.Text = "";
        TextPiBeiStartHint.TweenText(LanguageTextManager.GetText(LanguageKeysConst.ui_text_fight_tiring)!, TypingSeconds).Then(ShowDusk);
    }

    public void ShowPiBeiDamage(int seq, int damage)
    {
        ShowDusk();
        // A seq of 2 and a damage of 5 read 2/5; when the two are equal, the number stands alone.
        var amount = seq == damage ? $"{damage}" : $"{seq}/{damage}";
        TextPiBeiDamageHint.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_fight_fatigue_damage, amount)!;
        TextPiBeiDamageHint.SceneObject.SetActive(true);
        TextPiBeiDamageHint.Transform.Pulse(1.2f, .1f);
    }

    // Both texts have the same place.
    void ShowDusk()
    {
        TextPiBeiStartHint.SceneObject.SetActive(false);
        // An active background marks that the dusk has fallen; without this test each damage would
        // start the fade again.
        if (EffectBackGroundGo.ActiveSelf) return;
        EffectBackGroundGo.SetActive(true);
        EffectBackGroundGo.GetComponent<CanvasGroup>()!.TweenAlpha(1, 1);
    }
}
