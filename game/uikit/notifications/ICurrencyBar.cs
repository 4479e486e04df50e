namespace Zolm.Logic.Ui;

/// <summary>A bar that gained currencies fly to.</summary>
public interface ICurrencyBar
{
    /// <summary>Whether the bar shows an icon of the item; or, ignoring what is active, whether it has one at all.</summary>
    bool IsItemIdAbleToFlyIn(int itemId, bool ignoreActive);

    /// <summary>Where in the world that icon lies.</summary>
    Vector3 GetItemIdAbleToFlyInToPos(int itemId);
}
