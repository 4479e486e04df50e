/*
 * Logs the sorting of the visuals found by GetComponentsInChildren, leaving out those that are
 * Graphic.
 */
namespace Zolm.Logic.Ui;

public sealed partial class RenderLayer
{
    public static string GetLayerName(SortingLayer layer) => layer.ToString();

    /// <summary>Writes where each sprite and effect stands in the order.</summary>
    public void Log()
    {
        foreach (var visual in GetComponentsInChildren<Visual>().Where(visual => visual is not Graphic))
        {
            // A visual with no layer or order of its own is listed under Default and 0.
            var (layer, order) = (visual.SortingLayer ?? SortingLayer.Default, visual.SortingOrder ?? 0);
            LogUtil.Info(
                "{0}, sortingLayerID={1}, sortingLayerName={2}, sortingOrder={3}", visual.Name, (int)layer, GetLayerName(layer), order);
        }
    }
}
