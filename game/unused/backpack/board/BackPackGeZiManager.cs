namespace Zolm.Logic.Ui;

public sealed partial class BackPackGeZiManager
{
    /// <summary>The name of a cell's advert button.</summary>
    public const string TagBtOpenByAdv = "BtOpenByAdv";

    /// <summary>Fills the list with a shape's cells, turned clockwise: seen from its upper left cell, or else from its middle.</summary>
    public static void CalculateItemTakeUpGeZiXYList(
        List<Vector2> xyList, int width, int height, string? specifiedTakeUpXYs, float jiaodu, bool keepRelativeToCenter)
    {
        if (!keepRelativeToCenter)
        {
            BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(xyList, width, height, specifiedTakeUpXYs, jiaodu);
            return;
        }

        // Without a width there is no rectangle to stand in for an empty shape.
        BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(xyList, width: 0, height, specifiedTakeUpXYs, angle: 0);
        var middle = new Vector2(BackPackItemGeZiCtrl.GetSubGeZiCount(width), -BackPackItemGeZiCtrl.GetSubGeZiCount(height));
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(-jiaodu));
        for (var i = 0; i < xyList.Count; i++) xyList[i] = Vector2.Transform(xyList[i] - middle, turn);
    }

    public static Vector2 CalculatePotionOrPlayingCardItemStarXY(float jiaodu) => new(jiaodu is >= 80 and <= 100 ? 1 : 0, 1);

    /// <summary>The cell whose contact object has that instance id.</summary>
    public BackPackBackGroundGeZiCtrl? GetBackPackBackGroundGeZiCtrl(int geZiColliderSceneObjectId) =>
        contactsOfCells.GetValueOrDefault(geZiColliderSceneObjectId)?.GetComponent<BackPackBackGroundGeZiCtrl>();

    public Dictionary<int, SpriteDragClick> GetGeZiSpriteDragClickCompDict() => contactsOfCells;

    public void ShowGeZiDarkStar(BackPackItemGeZiCtrl itemGeZiCtrl, int geZiIndex, bool isRectStar) =>
        GetBackGroundGeZiCtrl(geZiIndex, onlyActiveOne: true)?.ShowGeZiStarForItem(itemGeZiCtrl, isRectStar);

    /// <summary>Records which item has lit the star on a cell.</summary>
    public void AddTempStarLightedItemGeZi(int geZiIndex, BackPackItemGeZiCtrl itemGeZiCtrl) => starLighters[geZiIndex] = itemGeZiCtrl;

    /// <summary>Pulses the lit stars and the items that light them, once.</summary>
    public void ShowStarLightedItemsActivatedEffects()
    {
        foreach (var (cell, item) in starLighters)
        {
            GetBackGroundGeZiCtrl(cell, onlyActiveOne: true)?.ShowStarLightActivatedEffect();
            item.OrNull()?.PlayItemStarEffectInShop();
        }
        starLighters.Clear();
    }

    /// <summary>The shapes of all boards are known from the start.</summary>
    public void InitGeZiOpenDict() { }

    public Vector3 ToScreenPos(Vector3 worldPos) => new(Camera.Main!.WorldToScreenPoint(worldPos), worldPos.Z);

    public BackPackFightPlayerBuJuCtrl? GetBackPackFightPlayerBuJuCtrl() => GetComponent<BackPackFightPlayerBuJuCtrl>();
}
