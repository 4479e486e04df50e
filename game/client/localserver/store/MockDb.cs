namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// The three documents of local play. Everybody gets the same live objects: change one, then save it. The preferences are written
/// once a frame, so all that a frame saves reaches the disk together or not at all.
/// </summary>
public static class MockDb
{
    static readonly PerWorld<PlayersBean?> Player = new();
    static readonly PerWorld<PlayerBackpackBean?> Run = new();
    static readonly PerWorld<PlayerItemsDb?> Warehouse = new();
    static readonly PerWorld<bool> AreSavesBlocked = new();

    /// <summary>The player; the very first call makes one, which needs the tables.</summary>
    public static PlayersBean GetPlayersBean() => Player.Value ?? LoadPlayer();

    /// <summary>The run as stored; <see cref="BackpackService.getPlayerBackpackData"/> also sees to a hero.</summary>
    public static PlayerBackpackBean getPlayerBackpackData() => Run.Value ??= Load<PlayerBackpackBean>();

    /// <summary>All that the player owns.</summary>
    public static PlayerItemsDb GetPlayerItemsDb()
    {
        if (Warehouse.Value is not null) return Warehouse.Value;
        Warehouse.Value = Load<PlayerItemsDb>();
        IdGenerator.ContinueAfter(Warehouse.Value);
        return Warehouse.Value;
    }

    public static PlayerItemsBean? getPlayerItem(int category, int itemId) => GetPlayerItemsDb().getPlayerItem(category, itemId);

    public static void SavePlayerBean(PlayersBean bean) => Write(Player.Value = bean);

    public static void SavePlayerBackpackBean(PlayerBackpackBean bean) => Write(Run.Value = bean);

    public static void SaveItemsToDbDisk() => Write(GetPlayerItemsDb());

    /// <summary>Changes the player and saves.</summary>
    public static void ChangePlayer(Action<PlayersBean> change)
    {
        var bean = GetPlayersBean();
        change(bean);
        SavePlayerBean(bean);
    }

    /// <summary>Puts the record into the warehouse, in place of one with its id.</summary>
    public static void SaveItemToDb(PlayerItemsBean bean, bool saveToDisk)
    {
        GetPlayerItemsDb().save(bean);
        if (saveToDisk) SaveItemsToDbDisk();
    }

    /// <summary>The next start finds a new player. Until then nothing is saved, as that would bring a live document back.</summary>
    public static void EraseAndStopSaving()
    {
        StoredDocument<PlayersBean>.Erase();
        StoredDocument<PlayerBackpackBean>.Erase();
        StoredDocument<PlayerItemsDb>.Erase();
        AreSavesBlocked.Value = true;
    }

    static PlayersBean LoadPlayer()
    {
        var stored = StoredDocument<PlayersBean>.Read();
        var bean = stored ?? new PlayersBean();

        // Asking the warehouse, not the player, keeps the starting items at one helping when only one of the two documents was lost.
        // A remote server hands out its own.
        if (NetClientManager.Instance.IsLocalPlay && GetPlayerItemsDb().getPlayerItems(ItemCategoryConf.Item) is null)
            MockItemDataService.Instance.onAfterPlayerCreated();

        // The pass is switched on by its panel, which may have been closed before the reply to the purchase came.
        bean.EnableBattlePass |= PayCounters.Total(bean, PayItemConf.BattlePass) > 0;
        OldLessons.Convert(bean);

        SavePlayerBean(bean);
        if (stored is null) BuriedPointService.Instance.OnRegister();
        return bean;
    }

    static T Load<T>() where T : class, IStoredDocument, new()
    {
        var document = StoredDocument<T>.Read() ?? new T();
        Write(document);
        return document;
    }

    static void Write<T>(T document) where T : class, IStoredDocument
    {
        if (!AreSavesBlocked.Value) StoredDocument<T>.Write(document);
    }
}
