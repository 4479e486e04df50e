namespace ScriptsGame.Util;

/// <summary>One number or word that pops up over the battlefield. Its group moves it, and uses it again.</summary>
public sealed partial class HitHintEffectCtrl : Component
{
    const float UsualScale = 1.2f;
    const float CriticalScale = 1.8f;
    const float MostTilt = 15;
    const float DigitWidth = .64f;

    static readonly Vector2 LeastWay = new(-80, 100);
    static readonly Vector2 MostWay = new(80, 150);

    public Digits TextNum = null!;
    public Label TextNotNum = null!;

    public Color normalDamageColor = Color.White;
    public Color critDamageColor = new(1, 235 / 255f, 4 / 255f);
    public Color redDamageColor = new(1, 0, 0);
    public Color purpleDamageColor = new(1, 0, 1);
    public Color burningDamageColor = new(1, 0, 0);
    public Color healingColor = new(0, 1, 0);
    public Color notNumHintColor = new(1, 0, 1);

    Visual? shown;
    PopUpFlight flight;
    float seconds;
    float age;
    long number;
    PopTextColorType kind;

    /// <summary>It has most of its time before it.</summary>
    public bool IsFresh => age < seconds / 3;

    /// <summary>Where it comes to rest, in the units of its group.</summary>
    public Vector2 Destination => Transform.AnchoredPosition + flight.Goal * Transform.LocalScale.X;

    /// <summary>About what its number takes up at its largest, in the same units.</summary>
    public Vector2 Extent =>
        new Vector2(DigitWidth * (1 + (int)Math.Log10(Math.Max(number, 1))), 1) * TextNum.FontSize * flight.TopScale
        * Transform.LocalScale.X;

    public void ShowNumPopEffect(long num, PopTextColorType colorType, bool crit, float durationTime) =>
        Show(TextNum.Show(number = num), colorType, crit ? CriticalScale : UsualScale, durationTime);

    /// <summary>Counts a further blow into the number that is shown.</summary>
    public void Add(int num) => TextNum.Show(number += num);

    /// <summary>Sends it elsewhere than it meant to go.</summary>
    public void FlyTo(Vector2 destination) =>
        flight = flight with { Goal = (destination - Transform.AnchoredPosition) / Transform.LocalScale.X };

    public bool IsNumberOf(PopTextColorType colorType) => shown == TextNum && kind == colorType;

    public void ShowNotNumPopEffect(string msg, PopTextColorType colorType, float durationTime)
    {
        TextNotNum.Text = msg;
        Show(TextNotNum, colorType, UsualScale, durationTime);
    }

    public Color GetColor(PopTextColorType colorType) => colorType switch
    {
        PopTextColorType.DamageCritYellow => critDamageColor,
        PopTextColorType.DamageRed => redDamageColor,
        PopTextColorType.DamagePurple => purpleDamageColor,
        PopTextColorType.DamageBurning => burningDamageColor,
        PopTextColorType.HealingGreen => healingColor,
        PopTextColorType.NotNumPurple => notNumHintColor,
        _ => normalDamageColor,
    };

    /// <summary>Moves on; false once it is over.</summary>
    public bool Advance(float passedSeconds)
    {
        if (shown == null || (age += passedSeconds) >= seconds) return false;
        flight.Pose(shown, age / seconds);
        return true;
    }

    void Show(Visual label, PopTextColorType colorType, float topScale, float durationTime)
    {
        (shown, flight, seconds, age) = (label, PopUpFlight.Any(topScale, MostTilt, LeastWay, MostWay), durationTime, 0);
        (kind, label.Color) = (colorType, GetColor(colorType));
        TextNum.SceneObject.SetActive(label == TextNum);
        TextNotNum.SceneObject.SetActive(label == TextNotNum);
        flight.Pose(label, 0);
    }
}
