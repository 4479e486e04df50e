namespace Zolm.Logic.Ui;

public sealed partial class PanelHomeHeroCtrl
{
    /// <summary>Takes a loaded <see cref="HeroClassItemsCtrl"/>; the hero's row is the argument. The page itself loads none.</summary>
    public void OnSubClassItemsLoaded(AbstractResourceLoader loader, object? template, object[] arguments)
    {
        if (template is not SceneObject display)
        {
            EngineLog.Error($"{HeroAvatar.LoadFailure} {loader.Url}");
            return;
        }
        UiUtil.RemoveAllChildren(heroClassSpecialItemsParentTransform, immediate: true);
        display.CopyTo(heroClassSpecialItemsParentTransform).GetComponent<HeroClassItemsCtrl>()?.Show((HeroConf)arguments[0]);
    }
}
