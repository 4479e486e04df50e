using static zolm.confapi.BackpackAttr;

namespace Zolm.Logic.Ui;

/// <summary>The picture of a <see cref="BackpackAttr"/>, and the words that explain one.</summary>
public sealed partial class PlayerAttrIconCtrl : Component
{
    public Image ImageIcon = null!;
    public Button? ButtonImageIcon;
    public bool DisableIconExtraExplain;

    /// <summary>The attributes that have a picture, in the order of <see cref="Icons"/>.</summary>
    public BackpackAttr[] Attrs = [];

    public Sprite[] Icons = [];

    /// <summary>The id that is shown; -1 before the first.</summary>
    public int PlayerAttrType { get; private set; } = -1;

    public static bool IsPercentageAttr(int attr) => (BackpackAttr)attr
        is DamageIncreasePer or Accuracy or HealResult or Crit or StaminaSpeedUpRate or DamageReducePer or CritDamageExtraPercentageRate;

    public void SetImageIcon(int playerAttrType)
    {
        PlayerAttrType = playerAttrType;
        Show(Icons.ElementAtOrDefault(Array.IndexOf(Attrs, (BackpackAttr)playerAttrType)));
    }

    public void ShowAttrIconExplain() => UIManager.OpenUIAsync<UIBackTalentAttrDesc>();

    protected override void OnWake()
    {
        if (!DisableIconExtraExplain) ButtonImageIcon?.OnTap(ShowAttrIconExplain);
    }

    // An image without a picture would be drawn as a plain square.
    void Show(Sprite? icon) => (ImageIcon.Sprite, ImageIcon.Enabled) = (icon, icon != null);
}
