namespace Zolm.Logic.Ui;

public sealed partial class UIHeroNewGotHint
{
    public static bool HasNewGotHeroInQueue() => NewGotHeroQueue.Value.Count > 0;
}
