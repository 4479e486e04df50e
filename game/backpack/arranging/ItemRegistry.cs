namespace ScriptsGame.Util;

/// <summary>The items of one board by their object ids, in the order in which they were added.</summary>
public sealed class ItemRegistry : IReadOnlyCollection<BackPackItemGeZiCtrl>
{
    readonly OrderedDictionary<int, BackPackItemGeZiCtrl> items = [];
    int lastObjectId = 1;

    public int Count => items.Count;

    public BackPackItemGeZiCtrl? Find(int objectId) => items.GetValueOrDefault(objectId).OrNull();

    public IEnumerable<BackPackItemGeZiCtrl> In(ItemPlace place) => this.Where(item => item.Place == place);

    public IEnumerator<BackPackItemGeZiCtrl> GetEnumerator() => items.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Ids only grow, so one that is remembered somewhere never comes to mean another item.</summary>
    internal int NextObjectId() => ++lastObjectId;

    /// <summary>Keeps an id from being handed out, also while its item is still loading.</summary>
    internal void Reserve(int objectId) => lastObjectId = Math.Max(lastObjectId, objectId);

    internal void Add(int objectId, BackPackItemGeZiCtrl item)
    {
        Reserve(objectId);
        items[objectId] = item;
    }

    internal void Forget(int objectId) => items.Remove(objectId);

    internal void Clear() => items.Clear();
}
