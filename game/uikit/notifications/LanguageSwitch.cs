namespace Zolm.Logic.Ui;

/// <summary>Changes the language behind the notification layer's black fade.</summary>
static class LanguageSwitch
{
    const float LeastSecondsOfBlack = 1;

    public static IEnumerator Run(UISystemNotify layer, string locale, Action? callback)
    {
        layer.ShowSceneLoaderBlackEffect(1);
        yield return new WaitForSeconds(.5f);
        // A task of its own: whatever fails in it, the black still goes.
        yield return layer.StartTask(ReloadTexts(locale, callback));
        layer.EndSceneLoaderBlackEffect(.5f);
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
}
