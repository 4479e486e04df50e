namespace Zolm.Logic.Ui;

/// <summary>Changes the language behind the notification layer's black fade, also in a pause.</summary>
static class LanguageSwitch
{
    const float LeastSecondsOfBlack = 1;

    public static IEnumerator Run(UISystemNotify layer, string locale, Action? callback)
    {
        layer.ShowSceneLoaderBlackEffect(1);
        yield return SeenSeconds(.5f);
        // A task of its own: whatever fails in it, the black still goes.
        yield return layer.StartTask(ReloadTexts(locale, callback));
        layer.EndSceneLoaderBlackEffect(.5f);
    }

    static WaitUntil SeenSeconds(float seconds)
    {
        var end = Time.SeenTime + seconds;
        return new WaitUntil(() => Time.SeenTime >= end);
    }

    static IEnumerator ReloadTexts(string locale, Action? callback)
    {
        var begin = Time.SeenTime;
        yield return LanguageTextLoader.Instance.InitLanguageLocaleAllRes(locale);
        callback?.Invoke();
        yield return SeenSeconds(LeastSecondsOfBlack - (Time.SeenTime - begin));

        // Opened over a run, the home screen would give that run up.
        if (!UIManager.HasUIOpen<UIGameHome>()) yield break;
        UIManager.CloseUI<UIGameHome>();
        UIGameHome.DisablePopWin = true;
        UIManager.OpenUIAsync<UIGameHome>();
    }
}
