namespace Zolm.Logic.Ui.Battle;

/// <summary>A life bar: over a monster's head, the boss's, or the hero's.</summary>
public sealed class HpBarCtrl : Component
{
    const float HealthyShare = .9f;
    const float LowShare = .3f;
    const float SecondsAfterHit = 1;
    const float FadeSeconds = .2f;

    public Slider slider = null!;

    /// <summary>All that is seen of the bar.</summary>
    public SceneObject hpBarGo = null!;

    public Digits? TextHpVal;

    /// <summary>The fill's pictures for a healthy, a hurt and a failing owner.</summary>
    public MultiImage? MultiImageProgressFill;

    public BHeroKeyBuffCtrl? HeroKeyBuffCtrl;

    /// <summary>Hides the bar but for a moment after each blow: in a crowd, bars hide the faces behind them.</summary>
    public CanvasGroup? Fading;

    bool showsMax;
    bool alwaysShowsMax;
    bool isFillingUp;
    int lastHp = -1;
    int lastMax;
    float secondsLeft;

    /// <summary>The point of the field that the bar stays over.</summary>
    public Transform? trackPosTransform { get; set; }

    /// <summary>It is never hidden.</summary>
    public bool Stays { get; set; }

    /// <summary>Shows "37/120"; only the life where no maximum is shown, or where it is full and the maximum isn't always shown.</summary>
    public void UpdateHpVal(int val, int maxHp)
    {
        var withMax = showsMax || alwaysShowsMax;
        var hasChanged = val != lastHp || (withMax && maxHp != lastMax);
        (lastHp, lastMax) = (val, maxHp);
        if (!hasChanged || isFillingUp || TextHpVal == null) return;
        if (!withMax || maxHp <= 0) TextHpVal.Show(val);
        else if (val < maxHp || alwaysShowsMax) TextHpVal.Show(val).Append("/").Append(maxHp);
        else TextHpVal.Show(maxHp);
    }

    public void UpdateHpBarProgress(float progress, bool hideWhileProgressFull)
    {
        if (!isFillingUp) slider.Value = progress;
        if (MultiImageProgressFill is { image.Length: var count } fill)
        {
            var index = progress >= HealthyShare ? 0 : progress >= LowShare || count == 2 ? 1 : 2;
            if (index < count) fill.SetImageIndex(index);
        }
        hpBarGo.SetActive(!hideWhileProgressFull || progress < 1 || showsMax);
    }

    /// <summary>Shows what another bar shows.</summary>
    public void Repeat(HpBarCtrl other)
    {
        UpdateHpVal(other.lastHp, other.lastMax);
        UpdateHpBarProgress(other.slider.Value, hideWhileProgressFull: false);
    }

    /// <summary>Its owner has been struck. What burns or festers doesn't say so.</summary>
    public void ShowForAMoment() => secondsLeft = SecondsAfterHit + FadeSeconds;

    public void UpdatePosByTrackPos()
    {
        if (trackPosTransform != null) Transform.Position = BWar.ToUIWorldPos(trackPosTransform.Position) with { Z = Transform.Position.Z };
    }

    public void SetHpBarShowState(bool show, bool showMaxHp)
    {
        hpBarGo.SetActive(show);
        showsMax = showMaxHp;
    }

    public void SetAlwaysShowMaxHpVal(bool flag) => alwaysShowsMax = flag;

    /// <summary>Fills the bar from nothing while its number counts up.</summary>
    public void ShowBossHpShowUpAnimation(float animationTime)
    {
        (isFillingUp, slider.Value) = (true, 0);
        slider.StopTweens();
        slider.TweenValue(() => 0, ShowShare, 1, animationTime).Eased(Ease.Linear).Then(() =>
        {
            // Blows that fell meanwhile have to be shown now.
            (isFillingUp, var hp, lastHp) = (false, lastHp, -1);
            UpdateHpVal(hp, lastMax);
        });

        void ShowShare(float share)
        {
            slider.Value = share;
            TextHpVal?.Show((int)(lastMax * share));
        }
    }

    protected override void OnEnable() => secondsLeft = 0;

    // Late, so that it doesn't lag a frame behind its owner.
    protected override void OnLateUpdate()
    {
        if (hpBarGo.ActiveSelf || HeroKeyBuffCtrl?.ShieldGo.ActiveSelf == true) UpdatePosByTrackPos();
        if (Fading == null || !hpBarGo.ActiveSelf) return;
        secondsLeft -= Time.DeltaTime;
        var alpha = Stays ? 1 : Math.Clamp(secondsLeft / FadeSeconds, 0, 1);
        Fading.Alpha = alpha > 0 && BWar.Instance.HpBarManagerCtrl.IsOverBoss(Transform.Position) ? 0 : alpha;
    }
}
