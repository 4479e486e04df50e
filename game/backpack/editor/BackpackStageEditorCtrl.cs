/*
 * Fills the run's item list by hand, from a lineup file or from a class's starting items, and
 * writes what lies on the board back to a file. Saving and loading both go through WithFile, which
 * checks the id and reports file errors before Export or Import does the work. Import and
 * LoadClassItems both end in Arrange, which swaps the whole list of the current run's record and
 * has the board rebuilt. NewBackPackItemForBuZhen instead adds a single record to that list.
 */
namespace ScriptsGame.Util;

/// <summary>For developers: saves what lies on a board as a lineup file, and loads it again.</summary>
public sealed partial class BackpackStageEditorCtrl : Component
{
    const int LastReservedObjectId = 100;

    /// <summary>In the order of the drop-down list.</summary>
    static readonly IReadOnlyList<RoleClass> Classes = [RoleClass.Reaper, RoleClass.Ranger, RoleClass.Pyromancer, RoleClass.Berserker];

    public InputField InputStageId = null!;
    public InputField InputStageComments = null!;
    public Button ButtonSave = null!;
    public Button ButtonLoad = null!;
    public Button ButtonLoadClassInitItems = null!;
    public PanelBackPackBuJuCtrl BuJuCtrl = null!;
    public Dropdown DropdownClass = null!;
    public bool GenerateItemAndShowDesc;

    static ProtoBackpackData Run => CurrentRun.Instance.RecordForEditor();

    /// <summary>
    /// One above the highest id in the latest data. The reserved id is appended so that Max never
    /// meets an empty list: no items give 101, and ids 7 and 250 give 251.
    /// </summary>
    public static int GetNextObjectId() => 1 + (BackpackDataService.LatestBackpackData?.BackpackItems?.Item ?? [])
        .Select(item => item.ObjectId).Append(LastReservedObjectId).Max();

    /// <summary>
    /// A selection outside the list gives the enum's default value, not an exception.
    /// </summary>
    public RoleClass GetFilterClass() => Classes.ElementAtOrDefault(DropdownClass.Value);

    /// <summary>Puts one more of the item into the storage box.</summary>
    public void NewBackPackItemForBuZhen(int itemId)
    {
        // SpaceIndex -1 means that the item lies on no cell, as it goes to the storage box.
        var record = new ProtoBackpackItem { ObjectId = GetNextObjectId(), ItemId = itemId, SpaceIndex = -1 };
        (Run.BackpackItems ??= new()).Item.Add(record);
        if (GenerateItemAndShowDesc) UiUtil.ShowUIBackPackItemDescription(itemId);
        BuJuCtrl.Maker.MakeForStorage(record);
        Warn(LanguageKeysConst.ui_text_editor_item_added, BackpackItemConfTable.Instance.GetRecord(itemId)?.Name);
    }

    protected override void OnWake()
    {
        ButtonSave.OnTap(() => WithFile(Export));
        ButtonLoad.OnTap(() => WithFile(Import));
        ButtonLoadClassInitItems.OnTap(LoadClassItems);
    }

    protected override void OnStart()
    {
        if (LineupEditorScene.IsActive) Run.BackpackItems ??= new();
    }

    static void Warn(string key, params object?[] values) => UiUtil.ShowHintInfoRed(LanguageTextManager.GetText(key, values));

    static void Tell(string key, params object?[] values) => UiUtil.ShowNormalOperWhiteHintInfo(LanguageTextManager.GetText(key, values));

    /// <summary>
    /// Calls the action only with a path made from an id that passed both checks. An empty id is
    /// tested first to get its own message. Failures of reading, writing or access become a hint;
    /// other exceptions go on to the caller.
    /// </summary>
    void WithFile(Action<string> use)
    {
        try
        {
            if (InputStageId.Text == "") Warn(LanguageKeysConst.ui_text_editor_no_id);
            else if (!LineupFiles.IsId(InputStageId.Text)) Warn(LanguageKeysConst.ui_text_lineup_bad_id);
            else use(LineupFiles.PathOf(InputStageId.Text));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            UiUtil.ShowHintInfoRed(failure.Message);
        }
    }

    void Export(string path)
    {
        // No records means that nothing is written, so a file saved earlier under this id stays as
        // it was.
        if (BuJuCtrl.ExportBuZhenBackPackItems(forceExportIgnoreRed: false) is not { } records)
        {
            Warn(LanguageKeysConst.ui_text_editor_red_cells);
            return;
        }
        LogUtil.Error("导出：{0}", records);
        var text = BackPackZhenRong.Of(records, InputStageId.Text, InputStageComments.Text).ToJson();
        LogUtil.Error("{0} => {1}", path, text);
        // WriteAllText makes no folders, and would throw on the first save without this. It
        // replaces an existing file of the same id.
        Directory.CreateDirectory(LineupFiles.Folder);
        File.WriteAllText(path, text);
        Tell(LanguageKeysConst.ui_text_editor_exported, path);
    }

    void Import(string path)
    {
        if (!File.Exists(path))
        {
            Warn(LanguageKeysConst.ui_text_editor_no_file, path);
        }
        else if (BackPackZhenRong.Parse(File.ReadAllText(path)) is { } lineup)
        {
            // Reached only when the text gave a lineup, so a missing or unreadable one leaves
            // board and input fields alone.
            Arrange(lineup.ToRecords());
            (InputStageId.Text, InputStageComments.Text) = (lineup.stageId ?? "", lineup.comments ?? "");
            Tell(LanguageKeysConst.ui_text_editor_imported, path);
        }
        else
        {
            Warn(LanguageKeysConst.ui_text_editor_no_lineup, path);
        }
    }

    void LoadClassItems()
    {
        var roleClass = (int)GetFilterClass();
        if (HeroConfTable.Instance.List.FirstOrDefault(row => row.InitItems.Length > 0 && row.RoleClass == roleClass) is not { } hero)
        {
            Warn(LanguageKeysConst.ui_text_editor_no_class_items, roleClass);
            return;
        }
        // The ids are counted up locally, because GetNextObjectId looks only at stored data and
        // these records are not there until Arrange: if it gives 101, the items get 101, 102 and
        // so on.
        var (records, objectId) = (new ProtoBackpackItemsData(), GetNextObjectId());
        // An entry is a cell and an item: "12:305" puts item 305 on cell 12. One that doesn't
        // split into exactly two parts is skipped silently.
        foreach (var entry in hero.InitItems)
            if (entry.Split(':') is [var cell, var item])
                records.Item.Add(new ProtoBackpackItem
                {
                    ObjectId = objectId++,
                    ItemId = StringUtils.ToInt32(item),
                    SpaceIndex = StringUtils.ToInt32(cell),
                });
        Arrange(records);
        Tell(LanguageKeysConst.ui_text_editor_class_items_loaded);
    }

    void Arrange(ProtoBackpackItemsData records)
    {
        // Or the board would enter the shop, and the server's answer would bring the run's own items back.
        (Run.BackpackItems, Run.EnteredShopFlag) = (records, true);
        // Comes after the assignment, since the rebuild is handed no records of its own.
        BuJuCtrl.RebuildItems(immediate: true);
    }
}
