namespace Zolm.Logic.Ui;

/// <summary>Hears of every change of what a sprite touches.</summary>
public interface SpriteCollisionChangedEvent
{
    void OnCollisionChangedEvent(ContactMap contacts);
}

/// <summary>What a cell or an item touches, by instance id, in the order in which the contacts began.</summary>
public sealed class ContactMap : OrderedDictionary<int, SceneObject>
{
    /// <summary>Gems in sockets are left out, and so are items that are still gliding into the box.</summary>
    public int CountTagged(string tag)
    {
        var count = 0;
        foreach (var contact in Values)
            if (IsLoose(contact, tag)) count++;
        return count;
    }

    /// <summary>The first item that is neither a bag, nor left out as above, nor the one with that sprite object.</summary>
    public BackPackItemGeZiCtrl? FirstItemBut(int instanceId)
    {
        foreach (var (id, contact) in this)
            if (id != instanceId && IsLoose(contact, BackPackItemGeZiCtrl.TAG_ITEM_ITEMS))
                return contact.GetComponent<BackPackItemGeZiCtrl>();
        return null;
    }

    internal void DropDestroyed()
    {
        for (var index = Count - 1; index >= 0; index--)
            if (GetAt(index).Value == null) RemoveAt(index);
    }

    static bool IsLoose(SceneObject contact, string tag) => contact != null && contact.Tag == tag
        && contact.GetComponent<BackPackItemGeZiCtrl>()?.Place is not (ItemPlace.Socket or ItemPlace.Storage);
}
