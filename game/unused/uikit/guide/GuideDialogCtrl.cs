/*
 * Shows a speech at once or with effects. SetContent stops a running typing, sets the text and
 * lays out the parent, then starts the slide and the typing as asked; either can also be called
 * alone.
 */
namespace Zolm.Logic.Ui;

/// <summary>A speech that slides in from the left and is typed out.</summary>
public sealed class GuideDialogCtrl : Component
{
    const float SlideLength = 300;
    const float SlideSeconds = .25f;

    public Label TextDialog = null!;

    public void SetContent(string? content, bool showFlyInEffect, bool showContentTypeEffect, float contentTypeEffectTime)
    {
        // A typing still running would write over the new text.
        TextDialog.StopTweens();
        TextDialog.Text = content ?? "";
        if (TextDialog.Text == "") return;
        // Laid out while the label holds the whole text, since the typing empties it first.
        Layout.Rebuild(TextDialog.Transform.Parent!);
        if (showFlyInEffect) ShowFlyInEffect();
        if (showContentTypeEffect) PlayTextShowAnimation(contentTypeEffectTime);
    }

    public void ShowFlyInEffect()
    {
        Transform.StopTweens();
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = -SlideLength };
        Transform.TweenAnchoredPosition(Transform.AnchoredPosition with { X = 0 }, SlideSeconds);
    }

    public void PlayTextShowAnimation(float contentTypeEffectTime)
    {
        if (TextDialog.Text is not { Length: > 0 } text) return;
        TextDialog.Text = "";
        TextDialog.TweenText(text, contentTypeEffectTime);
    }
}
