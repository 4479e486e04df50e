namespace Pip.Tests;

/// <summary>The shipped tables and English texts under the notification layer, with no other panel.</summary>
public abstract class ScreenKitTest : ServicesTest
{
    protected ScreenKitTest()
    {
        ConfApiManager.Instance.ParallelInit(_ => { });
        Game.WaitUntil(() => ConfApiManager.hasInit);
        Run(LanguageTextLoader.Instance.InitLanguageLocaleAllRes(LanguageTextManager.LOCALE_EN));
        Await(UIManager.OpenUIAsync<UISystemNotify>());
        Game.Step();
    }

    protected static UISystemNotify Layer => UISystemNotify.Instance!;

    /// <summary>The text of the normal hint, while it shows.</summary>
    protected string? Hint => Game.IsShown("HintTextTemplateGo") ? Game.TextOf("HintTextTemplateGo/TextHintInfo") : null;

    protected static void Change(params (int Item, long From, long To)[] counts) => EventManager.FireEvent(
        ZolmEvent.ItemTimesChanged, counts.Select(count => new ItemTimesChangedEvent(7, 101, count.Item, count.From, count.To)).ToList());

    /// <summary>Puts a button over the whole screen, as a panel opened later would lie.</summary>
    protected void CoverWithPanel() => Game.Show("""<Image Name="Panel" Margin="0"><Button/></Image>""");
}
