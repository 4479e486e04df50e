namespace zolm.confapi;

/// <summary>One step of the guide. A group runs from step 1 to the first missing number; paths start at the scene's root.</summary>
public sealed class GuideConf : KeyAbleConf<GuideConfKey>
{
    public string GroupCode = "";
    public int GroupStep;

    /// <summary>The wait between the precondition and the hint; 0 means 100.</summary>
    public int PreTimeMs;

    /// <summary>1: a group that ends in this step is not started again.</summary>
    public int SaveStepState;

    /// <summary>0 turns the finger upside down.</summary>
    public int FingerDirUp;

    /// <summary>How long to wait for the precondition; 0 means 10.</summary>
    public int PreCondCheckTimeoutSeconds;

    /// <summary>The step starts once this object is active; every step needs one.</summary>
    public string PreCondActiveSceneObjectPath = "";

    /// <summary>A click has worked once this object has a child.</summary>
    public string OperFinishSuccessCondHasChildOfSceneObjectPath = "";

    /// <summary>A click has worked once this object is active.</summary>
    public string OperFinishSuccessCondActiveSceneObjectPath = "";

    /// <summary>A click has worked once this object is gone.</summary>
    public string OperFinishSuccessNotExistSceneObjectPath = "";

    /// <summary>0 click, 1 drag, -1 just wait three seconds.</summary>
    public int GuideTargetType;

    /// <summary>The one backpack item that may be handled; empty allows any click and no drag.</summary>
    public string OperItemId = "";

    /// <summary>The path of what to click, or to drag from.</summary>
    public string ClickTargetSceneObjectId = "";

    /// <summary>Drag from the first of these cells that holds an item.</summary>
    public int[] DragFromOneOfGeZiIndexList = [];

    /// <summary>The cell to drag to, unless <see cref="DragToTargetSceneObjectId"/> gives a path.</summary>
    public string DragToTargetGeZiIndex = "";

    public string DragToTargetSceneObjectId = "";

    /// <summary>Before the hint, the first item on these cells is put in place.</summary>
    public int[] PreForceOperItemGeZiList = [];

    /// <summary>That place: a cell and an angle.</summary>
    public int[] PreForceOperGeZiItemPosAndJiaoDu = [];

    /// <summary>1: the mask's hole goes back to its start afterwards.</summary>
    public int ResetClickTargetAreaOnFinishedStep;

    // Part of the file's form, but without effect on the game.
    public int NeedBuriedPoint;
    public int ForceGuide;
    public string Comments = "";

    public override GuideConfKey GetConfKey() => new(GroupCode, GroupStep);
}

public readonly record struct GuideConfKey(string GroupCode, int GroupStep)
{
    public override int GetHashCode() => ConfKey.Hash(GroupCode, GroupStep);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class GuideConfTable : ConfTable<GuideConfTable, GuideConfKey, GuideConf>
{
    public GuideConf? GetRecord(string groupCode, int groupStep) => GetRecord(new(groupCode, groupStep));
}
