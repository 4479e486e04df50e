using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The money of a run: the notes to spend in it, their gain factor, and the coins that go home with the player.</summary>
public sealed partial class PanelBackPackBattleRoundResCtrl : Component
{
    const float SecondsOfNews = 4;

    public Label TextCoin = null!;
    public SceneObject? CoinGo;
    public Label TextTempRewardCaps = null!;
    public SceneObject? CapsGo;
    public Label TextZhiBiRate = null!;

    /// <summary>Shows the factor for a while when it changes. Later the player finds it among his stats.</summary>
    public CanvasGroup Rate = null!;

    float shownFactor = 1;

    public void UpdateCoin(bool showAnimation) => Show(TextCoin, CurrentRun.Instance.Notes, showAnimation && CoinGo != null);

    public void UpdateTempRewardCaps(int val, bool showAnimation) => Show(TextTempRewardCaps, val, showAnimation && CapsGo != null);

    protected override void OnUpdate()
    {
        if (BWar.Instance.BattleRoundHome is not { } home) return;
        var factor = home.unitDataPlayer.GetCoinGainFactor();
        if (factor == shownFactor) return;
        shownFactor = factor;
        TextZhiBiRate.Text = TimesText(factor);
        Rate.StopTweens();
        Rate.Alpha = factor == 1 ? 0 : 1;
        Rate.TweenAlpha(0, .5f).Delayed(SecondsOfNews);
    }

    /// <summary>As in "x1.50".</summary>
    internal static string TimesText(float factor) => FormattableString.Invariant($"x{factor:F2}");

    static void Show(Label counter, int amount, bool jumps)
    {
        counter.Text = amount.ToString(CultureInfo.InvariantCulture);
        if (jumps) counter.Transform.Pulse(1.3f, .1f);
    }
}
