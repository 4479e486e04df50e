/*
 * Plays a text's pop-up as one tween, whose value runs evenly from 0 to 1 and is turned into a
 * pose by a PopUpFlight. The two tests send the control's own labels down the same path, with its
 * usual scale, tilt and ways.
 */
using static Zolm.Logic.AppSetting;

namespace ScriptsGame.Util;

public sealed partial class HitHintEffectCtrl
{
    public float TestDuration = 1;

    /// <summary>Lets any text pop up by itself; at the end it is hidden, and the root destroyed if there is one.</summary>
    public static void ShowTextPopAnimation(
        SceneObject? rootGoToDestroyAfterDone, Visual TextPop, float duration, float scaleUpTo, float rationFuDu,
        float yMoveToMin, float yMoveToMax, float xMoveToMin, float xMoveToMax)
    {
        // A negative rationFuDu counts as 0: -5 becomes 0, while 5 stays 5.
        var flight = PopUpFlight.Any(scaleUpTo, Math.Max(rationFuDu, 0), new(xMoveToMin, yMoveToMin), new(xMoveToMax, yMoveToMax));
        TextPop.SceneObject.SetActive(true);
        // An earlier flight would go on posing the same text, and at its end hide it in the middle
        // of this one.
        TextPop.Transform.StopTweens();
        // The first pose is set at once, so that the text doesn't show where its last flight left
        // it.
        flight.Pose(TextPop, 0);
        TextPop.Transform.TweenValue(() => 0, share => flight.Pose(TextPop, share), 1, duration).Eased(Ease.Linear).Then(() =>
        {
            TextPop.SceneObject.SetActive(false);
            rootGoToDestroyAfterDone.OrNull()?.Destroy();
        });
    }

    public void TestAnimation() => ForDevelopers(() => PopAlone(TextNum.Show(Chance.ForLooks.Range(10, 300))));

    public void TestAnimation2() => ForDevelopers(() =>
    {
        TextNotNum.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_luokong)!;
        PopAlone(TextNotNum);
    });

    void PopAlone(Visual label) =>
        ShowTextPopAnimation(null, label, TestDuration, UsualScale, MostTilt, LeastWay.Y, MostWay.Y, LeastWay.X, MostWay.X);
}
