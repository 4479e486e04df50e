using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The backpack's totals of healing, damage and shield, and what dropping the dragged item would change.</summary>
public sealed partial class BBagPropsOverViewCtrl : Component
{
    public Transform HpHealRootTransform = null!;
    public Label TextHpHeal = null!;
    public Label TextHpHealChange = null!;
    public Shine HpShiny = null!;
    public Transform HpIconTransform = null!;

    public Transform DamageRootTransform = null!;
    public Label TextDamage = null!;
    public Label TextDamageChange = null!;
    public Shine DamageShiny = null!;
    public Transform DamageIconTransform = null!;

    /// <summary>The factor by which the damage counts, and the one for items that hit all around.</summary>
    public PlayerAttrShowKeeperCtrl Power = null!, AreaPower = null!;

    public Transform ShieldRootTransform = null!;
    public Label TextShield = null!;
    public Label TextShieldChange = null!;
    public Shine ShieldShiny = null!;
    public Transform ShieldIconTransform = null!;

    internal const string Better = "#24FA08";
    internal const string Worse = "#FA3209";

    static readonly Color Ink = Color.Parse("#3A2118");

    public float IconShakePower = 70;
    public float IconShakeTime = .3f;

    public void SetHpHeal(int val, bool showAnimation)
    {
        Show(val, TextHpHeal, TextHpHealChange);
        if (showAnimation) Jump(HpHealRootTransform, HpShiny, HpIconTransform);
    }

    public void SetDamage(int val, bool showAnimation)
    {
        Show(val, TextDamage, TextDamageChange);
        if (showAnimation) Jump(DamageRootTransform, DamageShiny, DamageIconTransform);
    }

    public void SetPower(bool showAnimation) => Settle(Power, showAnimation);

    /// <param name="counts">There is an item in the pack that it applies to.</param>
    public void SetAreaPower(bool counts, bool showAnimation)
    {
        AreaPower.SceneObject.SetActive(counts);
        Settle(AreaPower, showAnimation);
    }

    public void SetShield(int val, bool showAnimation)
    {
        Show(val, TextShield, TextShieldChange);
        if (showAnimation) Jump(ShieldRootTransform, ShieldShiny, ShieldIconTransform);
    }

    public void ShowHpHealChangeHint(int val) => ShowChange(TextHpHealChange, val, isWorse: val < 0);

    /// <summary>Quick blows are small ones, so less damage a blow can still be more a second.</summary>
    public void ShowDamageChangeHint(int val, bool isWorse) => ShowChange(TextDamageChange, val, isWorse);

    public void ShowPowerChangeHint(float val, float areaVal) => (Power.Change, AreaPower.Change) = (val, areaVal);

    public void ShowShieldChangeHint(int val) => ShowChange(TextShieldChange, val, isWorse: val < 0);

    public void HideAllTextChanges() => TextHpHealChange.Text = TextDamageChange.Text = TextShieldChange.Text = "";

    protected override void OnWake()
    {
        HideAllTextChanges();
        TextHpHeal.Text = TextDamage.Text = TextShield.Text = "0";
    }

    void ShowChange(Label text, int change, bool isWorse)
    {
        text.Text = ChangeText(change, isWorse);
        Outline(text, isWorse);
    }

    static string ChangeText(int change, bool isWorse) => change switch
    {
        > 0 => $"<color={Better}>+{change}</color>",
        < 0 when isWorse => string.Create(CultureInfo.InvariantCulture, $"<color={Worse}>{change}</color>"),
        < 0 => change.ToString(CultureInfo.InvariantCulture),
        _ => "",
    };

    /// <summary>The red of a loss is as dark as the bar behind it, and would be lost on it without a white line.</summary>
    internal static void Outline(Label change, bool isWorse) => change.OutlineColor = isWorse ? Color.White : Ink;

    static void Show(int total, Label value, Label change)
    {
        (value.Text, change.Text) = (total.ToString(CultureInfo.InvariantCulture), "");
        value.Alpha = total == 0 ? .6f : 1;
    }

    static void Settle(PlayerAttrShowKeeperCtrl factor, bool showAnimation)
    {
        factor.Change = 0;
        if (showAnimation) factor.Transform.Pulse(1.3f, .15f);
    }

    void Jump(Transform root, Shine shine, Transform icon)
    {
        root.Pulse(1.3f, .15f);
        shine.Play();
        icon.StopTweens();
        icon.LocalAngle = 0;
        icon.ShakeAngles(new Vector3(0, 0, IconShakePower), IconShakeTime);
    }
}
