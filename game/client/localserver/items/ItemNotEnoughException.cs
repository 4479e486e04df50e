namespace Zolm.Logic.Ui.MockServer;

/// <summary>The player holds too little of an item, or has never held it.</summary>
public sealed class ItemNotEnoughException(int itemCategory, int itemId) : Exception($"{itemCategory}-{itemId}")
{
    public int ItemCategory => itemCategory;
    public int ItemId => itemId;
}
