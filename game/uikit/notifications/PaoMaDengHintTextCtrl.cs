namespace Zolm.Logic.Ui;

/// <summary>The marquee's banner for one line. It grows with the line up to a width, beyond which the line wraps.</summary>
public sealed class PaoMaDengHintTextCtrl : Component
{
    const float FadeSeconds = .35f;

    public Label TextHintInfo = null!;
    public SizeFitter TextContentSizeFitter = null!;
    public Image bgImage = null!;
    public float maxTextWidth = 900;

    /// <summary>Shows the line for so long, fades, tells the layer and destroys itself.</summary>
    public void ShowHintInfo(UISystemNotify systemNotify, string info, Color colour, float timeDuration)
    {
        TextHintInfo.Text = info;
        TextHintInfo.Color = colour;
        TextHintInfo.Alpha = bgImage.Alpha = 0;
        TextContentSizeFitter.MaxWidth = maxTextWidth;
        StartTask(ShowAndFade(systemNotify, timeDuration));
    }

    IEnumerator ShowAndFade(UISystemNotify systemNotify, float seconds)
    {
        yield return PerformanceUtil.NewWaitForSeconds(.1f);
        TextHintInfo.Alpha = bgImage.Alpha = 1;
        yield return new WaitForSeconds(seconds);
        bgImage.TweenAlpha(0, FadeSeconds);
        yield return TextHintInfo.TweenAlpha(0, FadeSeconds);
        systemNotify.OnPaoMaDengMsgDisplayEnd();
        SceneObject.Destroy();
    }
}
