using Velk.UI;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>Every panel class has its template.</summary>
sealed class PanelTemplateCheck : ContentCheck
{
    public override IEnumerable<string> FindFaults(AssetSet assets) => typeof(Boot).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(UIPanelLogic)) && !type.IsAbstract)
        .Select(type => new UIAsset(type.Name))
        .Where(panel => !assets.Contains(panel.UITemplate))
        .Select(panel => $"templates/{panel.UITemplate}.xml: the panel {panel.Name} has no template");
}
