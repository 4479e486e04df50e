using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>One currency of the bar: a gain rolls up while its icons land, a loss drops out of it.</summary>
sealed class CurrencyCounter(Button? icon, Label? amount, ResSubAnimationCtrl? drop)
{
    const float RollSeconds = .4f;
    const float JumpSeconds = .15f;
    const float JumpScale = 1.3f;

    long shown;

    public Button? Icon => icon;

    public void Show(long count)
    {
        amount?.StopTweens();
        Write(count);
    }

    public void ShowChange(long change, long count)
    {
        if (amount == null) return;
        if (change > 0)
        {
            amount.StopTweens();
            amount.TweenCount(() => shown, Write, count, RollSeconds);
            Jump(amount.Transform);
            if (icon != null) Jump(icon.Transform);
            return;
        }
        Show(count);
        if (change < 0) drop?.ShowSubEffect(change);
    }

    void Write(long count)
    {
        shown = count;
        amount?.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    static void Jump(Transform part)
    {
        part.StopTweens();
        part.TweenScale(JumpScale, JumpSeconds).Then(() => part.TweenScale(1, JumpSeconds));
    }
}
