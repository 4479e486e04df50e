namespace Zolm.Logic.Ui;

/// <summary>
/// Turns the pointer into taps, drags and drops of a backpack item, and keeps what the item touches; on a cell it does only the latter.
/// The gap of a bent item lets the pointer through.
/// </summary>
public sealed partial class SpriteDragClick : Component, ITouchArea, IPressHandler, IDragHandler, IContactHandler
{
    /// <summary>How long a dropped item takes to sink into its place, before it squashes and what it covers flies off.</summary>
    const float SettleSeconds = .1f;

    /// <summary>Set for a cell, and for a copy of an item that takes no pointer.</summary>
    public bool backpackBackgroundGeZi;

    /// <summary>Cleared for an item that is only to be looked at.</summary>
    public bool enableDragging = true;

    readonly ContactMap contacts = [];
    BackPackGeZiManager? ownBoard;
    SpriteCollisionChangedEvent? listener;
    Action<SpriteDragClick>? pointClickCallback;
    TaskHandle? afterDrop;
    Vector3 grip;
    int frameOfPush = -1;

    public bool draging { get; private set; }

    /// <summary>Where its last drag began.</summary>
    internal ItemOrigin Origin { get; private set; }

    bool ITouchArea.TakesPointer => !backpackBackgroundGeZi;

    BackPackItemGeZiCtrl Item => field ??= GetComponent<BackPackItemGeZiCtrl>()!;

    HeldLook Look => field ??= new(Item);

    StorageShelf? ShelfOfOrigin => Origin.Parent.OrNull()?.GetComponent<StorageShelf>();

    PanelBackPackBuJuCtrl? Panel => GetBackPackGeZiManager()?.GetPanelBackPackBuJuCtrl();

    bool MayPress => !backpackBackgroundGeZi && !GuideGate.BlocksPress(Item.ItemId);

    bool IsOnOffer => !backpackBackgroundGeZi && Item.AwaitsAdvert;

    bool MayDrag => !backpackBackgroundGeZi && enableDragging && IsRunning && !Item.AwaitsAdvert && !GuideGate.BlocksDrag(Item.ItemId)
        && GetBackPackGeZiManager() is { GeZiForBattleScene: false };

    public BackPackItemGeZiCtrl GetBackPackItemGeZiCtrl() => Item;

    public BackPackGeZiManager? GetBackPackGeZiManager() => (ownBoard ?? Item?.GetBackPackGeZiManager()).OrNull();

    public void SetBackPackGeZiManager(BackPackGeZiManager? board) => ownBoard = board;

    /// <summary>Says what a tap does.</summary>
    public void SetPointClickCallback(Action<SpriteDragClick>? callback) => pointClickCallback = callback;

    public void SetSpriteCollisionChangedEvent(SpriteCollisionChangedEvent? changed) => listener = changed;

    public Vector3 GetPointWorldPos() => GetBackPackGeZiManager()?.ToWorldPos(new Vector3(Pointer.Position, 0)) ?? default;

    public ContactMap GetCollisionSceneObjects()
    {
        contacts.DropDestroyed();
        return contacts;
    }

    public static void PlayItemClickSound() => GameSoundManager.Instance.PlaySfxButtonClickSound();

    public static void PlayItemDragDropSound() => GameSoundManager.Instance.PlaySfxBackpackItemDropDown();

    public void ShowBigHideNormalSprite() => Look.SetPressed(true);

    public void HideBigShowNormalSprite() => Look.SetPressed(false);

    public void OnSpritePointDown()
    {
        if (!MayPress) return;
        var board = GetBackPackGeZiManager();
        if (board is not { GeZiForBattleScene: true }) ShowBigHideNormalSprite();
        if (board == null) return;
        grip = Item.Root.InverseTransformPoint(GetPointWorldPos());
        Panel?.ShowItemHeChengHintEffect(Item);
        board.HideAllBackGroundGeZiStars();
        board.SetClickedItemSceneObject(null, null);
    }

    public void OnSpritePointUp()
    {
        if (backpackBackgroundGeZi) return;
        Panel?.HideAllHeChengHintEffects();
        if (this != null) HideBigShowNormalSprite();
    }

    public void OnSpritePointerClick()
    {
        if (backpackBackgroundGeZi || draging || GuideGate.BlocksTap) return;
        GetBackPackGeZiManager()?.SetClickedItemSceneObject(Item.Root.SceneObject, Item);
        pointClickCallback?.Invoke(this);
        if (GuideGate.AwaitsTapOn(Item.ItemId)) GuideGate.Tell(ZolmEvent.NewUserGuideOperItemIdClicked);
        PlayItemClickSound();
    }

    public void OnSpriteBeginDrag()
    {
        if (draging || !MayDrag) return;
        var board = GetBackPackGeZiManager()!;
        afterDrop?.Stop();
        Origin = ItemOrigin.Of(Item);
        ShelfOfOrigin?.KeepGapOf(Item);
        draging = true;
        board.SetClickedItemSceneObject(null, null);
        board.SetDraggingItemSceneObject(Item.Root.SceneObject, Item);
        GuideGate.Tell(ZolmEvent.NewUserGuideDraggingToExpectedTargetBeginDrag);

        var scaleBefore = Item.Root.WorldScale.X;
        Item.Lift();
        Look.Rise(scaleBefore, grip);
        if (Item.IsGemStone()) board.SetAllItemsQianRuKongsShowState(true);
        Panel?.RefreshBackpackItemsPropData(Item);
        OnSpriteDrag();
        board.SetMouseDragEffectShowState(true);
    }

    public void OnSpriteDrag()
    {
        if (!draging || !MayDrag) return;
        FollowPointer();
        Panel?.Totals.Preview(Item);
    }

    public void OnSpriteEndDrag()
    {
        if (!draging) return;
        var isGuided = GuideGate.IsGuiding;
        if (!MayDrag || (isGuided && !GuideGate.AwaitsDropAt(Pointer.Position)))
        {
            CancelDrag();
            return;
        }

        // The guide looks at the pointer, so an item of one cell must land where that is, wherever it was taken hold of.
        if (isGuided && Item.Footprint.Count == 1) grip = default;
        FollowPointer();

        // The drop reads the colours and the sockets of the drag, so the board hears last that it is over.
        var board = GetBackPackGeZiManager()!;
        LetGo(() => afterDrop = StartTask(IEDoXiFuWithItemDragEnd(Item, Item.Root)));
        EndDragOn(board);
        GuideGate.Tell(ZolmEvent.NewUserGuideDraggingToExpectedTargetPosSuccess);
    }

    /// <summary>Ends a drag, if there is one, by putting the item back.</summary>
    public void CancelDrag()
    {
        if (!draging) return;
        draging = false;
        if (GetBackPackGeZiManager() is not { } board) return;
        EndDragOn(board);
        if (this != null) LetGo(() => Origin.Receive(Item));
        if (IsRunning) afterDrop = StartTask(OnItemDragEnd(Item));
        else Panel?.OnItemsChanged();
        GuideGate.Tell(ZolmEvent.NewUserGuideDraggingToExpectedTargetPosFailure);
    }

    public IEnumerator IEDoXiFuWithItemDragEnd(BackPackItemGeZiCtrl item, Transform root)
    {
        yield return item.DoAutoXiFuToCorrectPos(GetCollisionSceneObjects(), Origin);
        if (root != null && !item.IsWillBeMergedToNewOne()) yield return OnItemDragEnd(item);
    }

    public IEnumerator OnItemDragEnd(BackPackItemGeZiCtrl item)
    {
        ForceUpdateBackpackGeZiRedState();
        yield return new WaitForSeconds(SettleSeconds);
        item.PlayItemDragPutDownEffectInShop(showLiZiEffect: true);
        Panel?.OnItemsChanged();
    }

    /// <summary>Sends what the item covers to the box. It leaves the board now, so no battle begins with two on a cell.</summary>
    public void ForceUpdateBackpackGeZiRedState()
    {
        if (Item.Place != ItemPlace.Board) return;
        foreach (var cell in Item.CoveredCells())
        {
            if (cell.GetOtherNotBagItemOnThisGeZi(SceneObject.InstanceId) is not { } covered) continue;
            if (covered.FlyToStorage(SettleSeconds)) frameOfPush = Time.FrameCount;
        }
    }

    internal void ForgetContact(int instanceId)
    {
        if (contacts.Remove(instanceId)) listener?.OnCollisionChangedEvent(GetCollisionSceneObjects());
    }

    bool ITouchArea.Contains(Vector2 local) => Item.Covers(local);

    void IPressHandler.OnPointerDown(PointerEvent pointer) => OnSpritePointDown();

    void IPressHandler.OnPointerUp(PointerEvent pointer) => OnSpritePointUp();

    void IPressHandler.OnClick(PointerEvent pointer) => OnSpritePointerClick();

    // A drag that an item doesn't want scrolls the box.
    bool IDragHandler.WantsDrag(PointerEvent pointer) => MayDrag || IsOnOffer;

    // What is still to be earned can't be moved. The offer says so.
    void IDragHandler.OnBeginDrag(PointerEvent pointer)
    {
        if (IsOnOffer) OnSpritePointerClick();
        else OnSpriteBeginDrag();
    }

    void IDragHandler.OnDrag(PointerEvent pointer) => OnSpriteDrag();

    void IDragHandler.OnEndDrag(PointerEvent pointer)
    {
        if (pointer.IsLost) CancelDrag();
        else OnSpriteEndDrag();
    }

    void IContactHandler.OnContactBegin(SceneObject other) => Touch(other);

    void IContactHandler.OnContactStay(SceneObject other) => Touch(other);

    void IContactHandler.OnContactEnd(SceneObject other) => ForgetContact(other.InstanceId);

    protected override void OnDisable() => contacts.Clear();

    void Touch(SceneObject other)
    {
        if (other.Tag != BackPackItemGeZiCtrl.TAG_STAR && contacts.TryAdd(other.InstanceId, other))
            listener?.OnCollisionChangedEvent(GetCollisionSceneObjects());
    }

    void FollowPointer()
    {
        var (board, pointer) = (GetBackPackGeZiManager()!, GetPointWorldPos());
        Item.Root.Position = pointer - Item.Root.TransformVector(grip);
        BackPackDragRangeManager.DoDragRangeLimit(Item.Root);
        board.UpdateMouseDragEffectToPos(pointer);
        board.RefreshCells();
    }

    // Into the box the item glides or flies by itself, and a merge uses it up.
    void LetGo(Action put)
    {
        var (position, scale) = (Item.Root.Position, Item.Root.WorldScale.X);
        draging = false;
        ShelfOfOrigin?.CloseGap();
        Look.SetLifted(false);
        put();
        if (IsRunning && Item.Place is ItemPlace.Board or ItemPlace.Socket) Look.Sink(position, scale, SettleSeconds);
    }

    static void EndDragOn(BackPackGeZiManager board)
    {
        board.SetDraggingItemSceneObject(null, null);
        board.SetMouseDragEffectShowState(false);
        board.OnDragEventEnd();
        PanelBackPackBuJuCtrl.SetZhenRongChangedLatestTimeNow();
        PlayItemDragDropSound();
    }
}
