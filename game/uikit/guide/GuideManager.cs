namespace Zolm.Logic.Ui;

/// <summary>
/// Leads a new player through one group of <see cref="GuideConf"/> rows at a time. A step is first prepared (its object has to
/// appear), then shown on the <see cref="UIGuide"/> until the player has done it.
/// </summary>
public sealed partial class GuideManager : SingletonComponent<GuideManager>
{
    const int WaitStep = -1;
    const int TapStep = 0;
    const int DragStep = 1;
    const float WaitStepSeconds = 3;
    const float DefaultPreCondSeconds = 10;
    const float DefaultDelaySeconds = .1f;
    const float SecondsForTapToWork = 60;

    string? group;
    TaskHandle? preparation;

    /// <summary>The step whose hint is shown; none between steps.</summary>
    GuideConf? shown;

    SceneObject? dropTarget;
    float? lastHeldOnTarget;

    static UIGuide? Overlay => UIGuide.GetInstance();

    public static bool IsGuideRunning() => !string.IsNullOrEmpty(Instance.group);

    public static bool IsClickTriggerEvent() => Instance.shown is { GuideTargetType: TapStep };

    public static bool IsDragTriggerEvent() => Instance.shown is { GuideTargetType: DragStep };

    /// <summary>Whether the item may be pressed; between two steps none may.</summary>
    public static bool IsAllowToOperBackpackItemId(int itemId) =>
        Instance.shown is { } step && (step.OperItemId == "" || Names(step, itemId));

    public static bool IsAbleToDraggingItemId(int itemId) => Instance.shown is { GuideTargetType: DragStep } step && Names(step, itemId);

    public static bool IsDraggingToExpectedEndScreenPoint(Vector2 screenPoint) =>
        Instance.dropTarget.OrNull() is { } target && Camera.Main!.RectContains(target.Transform, screenPoint);

    /// <summary>Starts a group in place of the running one, unless it is stored as done.</summary>
    public void StartGuideGroup(string code)
    {
        if (shown != null) EndGroup();
        if (PlayerClientSetting.GetNewUserGuideStep(PlayerClientSetting.NewUserGuideGroup + code) is > 0 and var doneAt)
        {
            EngineLog.Info($"=====StartGuideGroup==skip===={code} => {doneAt}");

            // Whoever has made room for the guide and waits for its end must hear of it all the same.
            EventManager.FireEvent(ZolmEvent.GuideGroupDone, code);
            EventManager.FireEvent(ZolmEvent.GuideGroupEnded, code);
            return;
        }

        // A group that is between two steps gives way, too, and those who wait for its end must hear of it.
        if (IsGuideRunning()) EndGroup();
        Overlay?.EnableMask();
        ExecuteGuideGroupStep(code, 1);
        BuriedPointService.Instance.OnGuideGroupStart(code);
    }

    public void ForceEndGuiding() => EndGroup();

    public void ExecuteGuideGroupStep(string code, int step)
    {
        group = code;
        ExecuteGuideGroupStep(step);
    }

    /// <summary>Prepares a step of the running group; the first number without a row ends the group.</summary>
    public void ExecuteGuideGroupStep(int step)
    {
        preparation?.Stop();
        var code = group ?? "";
        if (GuideConfTable.Instance.GetRecord(code, step) is { } row)
        {
            BuriedPointService.Instance.OnGuideGroupEnterStep(code, step);
            preparation = StartTask(StartGuideStep(row));
            return;
        }
        BuriedPointService.Instance.OnGuideGroupNormalFinished(code);
        EngineLog.Info($"End guide for not found guide step: {code}-{step}");
        EventManager.FireEvent(ZolmEvent.GuideGroupDone, code);
        EndGroup();
    }

    public void OnGuideStepFinished(GuideConf step)
    {
        EngineLog.Info($"Guide step done to guide {NameOf(step)}");
        ForgetStep();
        Overlay?.SetHintFingerShowState(false, step.ResetClickTargetAreaOnFinishedStep == 1);
        DraggingUtil.EnableDragging = false;
        ExecuteGuideGroupStep(step.GroupStep + 1);
    }

    /// <summary>Lets the finger tap a few times on something, without blocking anything.</summary>
    public void ShowWeakGuideClickTarget(Transform target, int dirType) => Overlay?.ShowWeakGuideClickTarget(target, dirType);

    public void StopWeakGuideClickHint() => Overlay?.StopFingerClickHintAnimation();

    protected override void OnWake()
    {
        Listen(ZolmEvent.NewUserGuideDraggingToExpectedTargetBeginDrag, _ => Overlay?.DisableMask());
        Listen(ZolmEvent.NewUserGuideDraggingToExpectedTargetPosFailure, _ => BlockAgain());
        Listen(ZolmEvent.NewUserGuideOperItemIdClicked, _ => FinishShownStep());
        Listen(ZolmEvent.NewUserGuideDraggingToExpectedTargetPosSuccess, _ =>
        {
            FinishShownStep();
            BlockAgain();
        });
    }

    // A tap step ends with the press; the release still reaches the control, which keeps the press that it took.
    protected override void OnLateUpdate()
    {
        if (shown is not { GuideTargetType: TapStep } step) return;
        if (Pointer.IsHeld && !Pointer.IsPressSpent)
        {
            if (Overlay?.GetMaskHintClickTargetAreaObject() is not { } hole || !Camera.Main!.RectContains(hole, Pointer.Position)) return;
            lastHeldOnTarget = Time.SeenTime;
            if (step.OperItemId == "" && !GuidePaths.HasSuccessCondition(step)) OnGuideStepFinished(step);
        }
        else if (lastHeldOnTarget is { } held)
        {
            if (GuidePaths.IsPostClickOperationActionSuccess(step)) OnGuideStepFinished(step);
            else if (Time.SeenTime - held >= SecondsForTapToWork) Abort($"Exceed post action ready check timeout!!! to {NameOf(step)}");
        }
    }

    static bool Names(GuideConf step, int itemId) => step.OperItemId != "" && StringUtils.ToInt32(step.OperItemId) == itemId;

    static string NameOf(GuideConf step) => $"{step.GroupCode}-{step.GroupStep}";

    IEnumerator StartGuideStep(GuideConf step)
    {
        ForgetStep();
        DraggingUtil.EnableDragging = false;
        Overlay?.HideHintContent(resetTargetClickAreaToOriginalPos: false);

        var path = step.PreCondActiveSceneObjectPath;
        var deadline = Time.SeenTime + (step.PreCondCheckTimeoutSeconds > 0 ? step.PreCondCheckTimeoutSeconds : DefaultPreCondSeconds);
        while (path != "" && !GuidePaths.HasActiveSceneObjectPath(path) && Time.SeenTime < deadline) yield return null;
        var isReady = GuidePaths.HasActiveSceneObjectPath(path);
        if (isReady) EngineLog.Info($"==========> pre cond ready: {path}");
        else if (path != "") EngineLog.Error("==========> pre cond wait timeout ========");
        EngineLog.Info($"Pre cond result: {isReady}");
        if (!isReady)
        {
            EngineLog.Info($"Force end guide step for pre condition not ready: {NameOf(step)}");
            EndGroup();
            yield break;
        }

        EngineLog.Info($"About to start guide step: {NameOf(step)}");
        yield return new WaitForSeconds(step.PreTimeMs > 0 ? step.PreTimeMs / 1000f : DefaultDelaySeconds);
        Show(step);
    }

    void Show(GuideConf step)
    {
        shown = step;
        Overlay?.SetGuideClickFingerDirection(step.FingerDirUp);
        if (!GuidePaths.ForcePlacement(step)) Abort($"Failed to find game object {GuidePaths.RoundHome}");
        else if (step.GuideTargetType == WaitStep) Timer.Instance.AddTimerTask(WaitStepSeconds, () => FinishIfShown(step));
        else if (step.GuideTargetType == TapStep) ShowTap(step.ClickTargetSceneObjectId);
        else if (step.GuideTargetType == DragStep) ShowDrag(step);
        else Abort($"Bug: not implemented guide type: {step.GuideTargetType} to guide {NameOf(step)}");
    }

    void ShowTap(string path)
    {
        if (GuidePaths.Find(path) is { } target) Overlay?.SetHintForceClickTarget(target.Transform, path);
        else Abort($"Failed to find game object {path}");
    }

    void ShowDrag(GuideConf step)
    {
        if (GuidePaths.DragSource(step) is not { } source) Abort($"Failed to find game object {step.ClickTargetSceneObjectId}");
        else if (GuidePaths.DropTarget(step) is not { } target)
            Abort($"Failed to find drag to game object by gezi index {step.DragToTargetGeZiIndex}");
        else
        {
            dropTarget = target;
            DraggingUtil.EnableDragging = true;
            Overlay?.SetHintDragData(source.Transform, target);
        }
    }

    void FinishShownStep()
    {
        if (shown != null) OnGuideStepFinished(shown);
        else EngineLog.Error("Bug: should not happen!!!");
    }

    void FinishIfShown(GuideConf step)
    {
        if (shown == step) OnGuideStepFinished(step);
    }

    void BlockAgain()
    {
        if (IsGuideRunning()) Overlay?.EnableMask();
    }

    // Every way out of a group leads through here, so the player is never left behind the mask.
    void EndGroup()
    {
        if (shown is { SaveStepState: 1 } step)
            PlayerClientSetting.SetNewUserGuideStepInServer(PlayerClientSetting.NewUserGuideGroup + step.GroupCode, step.GroupStep);
        var ended = group;
        group = null;
        preparation?.Stop();
        ForgetStep();
        DraggingUtil.EnableDragging = true;
        Overlay?.HideHintContent(resetTargetClickAreaToOriginalPos: true);
        Overlay?.DisableMask();
        if (ended != null) EventManager.FireEvent(ZolmEvent.GuideGroupEnded, ended);
    }

    void Abort(string reason)
    {
        EngineLog.Error(reason);
        EndGroup();
    }

    void ForgetStep() => (shown, dropTarget, lastHeldOnTarget) = (null, null, null);
}
