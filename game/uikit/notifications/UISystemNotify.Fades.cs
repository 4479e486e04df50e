namespace Zolm.Logic.Ui;

// The black fade, and the change of language that it hides.
public sealed partial class UISystemNotify
{
    const float LeastSecondsOfBlack = 1;

    public Image ImageDayNightBlackMask = null!;

    /// <summary>Fades the screen to black, where it stays.</summary>
    public void ShowSceneLoaderBlackEffect(float animationTime) => FadeBlack(0, 1, animationTime);

    /// <summary>Brings the screen back from black.</summary>
    public void EndSceneLoaderBlackEffect(float animationTime) =>
        FadeBlack(1, 0, animationTime).Then(() => ImageDayNightBlackMask.SceneObject.SetActive(false));

    /// <summary>Loads a locale behind the fade, calls back, and builds the home screen anew if it shows. Store the locale first.</summary>
    public void DoSwitchLanguageToLocale(string locale, Action? callback = null) => StartTask(SwitchLanguage(locale, callback));

    IEnumerator SwitchLanguage(string locale, Action? callback)
    {
        ShowSceneLoaderBlackEffect(1);
        yield return new WaitForSeconds(.5f);
        // A task of its own: whatever fails in it, the black still goes.
        yield return StartTask(ReloadTexts(locale, callback));
        EndSceneLoaderBlackEffect(.5f);
    }

    static IEnumerator ReloadTexts(string locale, Action? callback)
    {
        var begin = Time.RealTime;
        yield return LanguageTextLoader.Instance.InitLanguageLocaleAllRes(locale);
        callback?.Invoke();
        yield return new WaitForSeconds(Math.Max(LeastSecondsOfBlack - (Time.RealTime - begin), 0));

        // Opened over a run, the home screen would give that run up.
        if (!UIManager.HasUIOpen<UIGameHome>()) yield break;
        UIManager.CloseUI<UIGameHome>();
        UIGameHome.DisablePopWin = true;
        UIManager.OpenUIAsync<UIGameHome>();
    }

    Tween FadeBlack(float from, float to, float seconds)
    {
        ImageDayNightBlackMask.SceneObject.SetActive(true);
        ImageDayNightBlackMask.StopTweens();
        ImageDayNightBlackMask.Alpha = from;
        ImageDayNightBlackMask.TakesPointer = to > 0;
        return ImageDayNightBlackMask.TweenAlpha(to, seconds).Eased(Ease.OutQuart);
    }
}
