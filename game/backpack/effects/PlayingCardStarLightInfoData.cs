namespace Zolm.Logic.Ui;

/// <summary>Which item has lit a playing card's star, and on which cell.</summary>
public sealed class PlayingCardStarLightInfoData : AbstractSimpleObjectPoolItem
{
    public int ObjectId { get; set; }
    public int ItemId { get; set; }
    public int StarLightObjectId { get; set; }
    public int ItemIdStarLight { get; set; }

    /// <summary>-1 for none.</summary>
    public int StarGeZiIndex { get; set; } = -1;

    public void SetData(int objectId, int itemId, int starLightObjectId, int itemIdStarLight, int starGeZiIndex) =>
        (ObjectId, ItemId, StarLightObjectId, ItemIdStarLight, StarGeZiIndex) =
        (objectId, itemId, starLightObjectId, itemIdStarLight, starGeZiIndex);

    public override void OnGetFromPool() => SetData(0, 0, 0, 0, starGeZiIndex: -1);
}
