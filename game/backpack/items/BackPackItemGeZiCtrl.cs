namespace Zolm.Logic.Ui;

/// <summary>
/// One backpack item in a scene: which item it is, its shape and where it lies. It stands on the item's "ItemSprite", whose parent is
/// the item's root. What it shows stands in the file beside this one.
/// </summary>
public sealed partial class BackPackItemGeZiCtrl : Component
{
    public const string TAG_ITEM_BAG = "BackpackItemBag";
    public const string TAG_ITEM_ITEMS = "BackpackItems";
    public const string TAG_SHOP_OR_REPO = "ShopOrRepo";
    public const string TAG_XIANGQIANKONG = "BackpackItemXiangQianKong";
    public const string TAG_STAR = "BackpackItemAroundStar";

    /// <summary>The side of a cell, in canvas units.</summary>
    public const float GeZiSize = 200;

    const float SecondsToStorage = .2f;

    /// <summary>In cells, like <see cref="height"/>.</summary>
    public int width = 2;

    public int height = 1;

    /// <summary>Dropped on fewer cells than this, it goes into the box.</summary>
    public int takeUpCollisionGeZiCount = 2;

    /// <summary>The covered cells, written like <see cref="BackpackItemConf.SpriteTakeUpXYs"/>.</summary>
    public string takeUpGeZiXYs = "";

    /// <summary>Set by whoever makes the item.</summary>
    public int ItemId = -1;

    BackPackGeZiManager? board;
    ProtoBackpackItem? record;
    BagItemWatchAdvHintCtrl? advertBadge;
    UnitData? attributes;
    bool willBeMerged;

    public Transform Root => Transform.Parent!;

    public BackpackItemConf? Row => BackpackItemConfTable.Instance.GetRecord(ItemId);

    public bool IsBag => SceneObject.Tag == TAG_ITEM_BAG;

    /// <summary>It isn't the player's until an advert has been watched.</summary>
    public bool AwaitsAdvert => advertBadge != null && advertBadge.SceneObject.ActiveSelf;

    public ItemPlace Place
    {
        get
        {
            if (Flight.IsOn || GetSpriteDragClick().draging || Root.Parent is not { } parent) return ItemPlace.Nowhere;
            if (parent.SceneObject.Tag == TAG_XIANGQIANKONG) return ItemPlace.Socket;
            if (parent.GetComponent<StorageShelf>() != null) return ItemPlace.Storage;
            return board != null && parent == board.allItemsParentTransform ? ItemPlace.Board : ItemPlace.Nowhere;
        }
    }

    /// <summary>The item in whose socket it sits.</summary>
    public BackPackItemGeZiCtrl? Host => Place == ItemPlace.Socket ? On(Root.Parent!.Parent!) : null;

    /// <summary>Clockwise degrees, as records keep them: an unturned item reads 360.</summary>
    [Derived]
    public int Angle
    {
        get => (int)MathF.Round(360 - Root.LocalAngle);
        set
        {
            Root.LocalAngle = 360 - value;
            Root.Size = CalculateSpriteItemParentTransformRectSizeDelta();
        }
    }

    /// <summary>The cells of the unturned item, seen from its upper left one.</summary>
    public IReadOnlyList<Vector2> Footprint => field ??= ReadFootprint();

    internal ItemFlight Flight => field ??= new(this);

    /// <summary>The item of a root, or the gem in a socket.</summary>
    public static BackPackItemGeZiCtrl? On(Transform root) => root.GetComponentInChildren<BackPackItemGeZiCtrl>(includeInactive: true);

    /// <summary>How far the middle of a run of cells lies from its first one.</summary>
    public static float GetSubGeZiCount(int len) => (len - 1) / 2f;

    public SpriteDragClick GetSpriteDragClick() => GetComponent<SpriteDragClick>()!;

    public BackPackGeZiManager? GetBackPackGeZiManager() => board;

    /// <summary>Only an item that has a board touches anything.</summary>
    public void SetBackPackGeZiManager(BackPackGeZiManager? itsBoard)
    {
        board = itsBoard;
        RefreshCollider();
    }

    public ProtoBackpackItem? GetProtoBackpackItem() => record;

    public void SetProtoBackpackItem(ProtoBackpackItem? itsRecord) => record = itsRecord;

    public BagItemWatchAdvHintCtrl? GetBagItemWatchAdvHintCtrl() => advertBadge.OrNull();

    public void SetBagItemWatchAdvHintCtrl(BagItemWatchAdvHintCtrl? badge) => advertBadge = badge;

    public bool IsWillBeMergedToNewOne() => willBeMerged;

    public bool IsGemStone() => Row is { } row && BackpackItemConfUtil.IsGemStone(row);

    /// <summary>Whether the two would become one of the next level.</summary>
    public bool MergesWith(BackPackItemGeZiCtrl other) =>
        other != this && other.ItemId == ItemId && Row is { NextHighLevelItem: not "" } && !AwaitsAdvert && !other.AwaitsAdvert;

    public UnitData GetItemAttrsIfNoThenCreate() => attributes ??= new();

    public bool HasAttrAbleToAttackAgain() => attributes?.GetAttrVal(BattleAttr.BattleAttrExtraTriggerChance) > 0;

    /// <summary>The room that it takes on the screen, as it is turned.</summary>
    public Vector2 CalculateSpriteItemParentTransformRectSizeDelta() =>
        GeZiSize * (Root.LocalAngle % 180 == 0 ? new Vector2(width, height) : new Vector2(height, width));

    /// <summary>Whether a point of the sprite's own space lies on one of the item's cells.</summary>
    public bool Covers(Vector2 local)
    {
        var fromUpperLeft = local * Sprite.PixelsPerUnit / GeZiSize + new Vector2(width, -height) / 2;
        return Footprint.Contains(new Vector2(MathF.Floor(fromUpperLeft.X), MathF.Ceiling(fromUpperLeft.Y)));
    }

    /// <summary>The open cells under it.</summary>
    public List<BackPackBackGroundGeZiCtrl> CoveredCells()
    {
        List<BackPackBackGroundGeZiCtrl> cells = [];
        foreach (var contact in GetSpriteDragClick().GetCollisionSceneObjects().Values)
            if (contact.GetComponent<BackPackBackGroundGeZiCtrl>() is { IsOpen: true } cell) cells.Add(cell);
        return cells;
    }

    /// <summary>The snap ("XiFu") after a drop.</summary>
    public IEnumerator DoAutoXiFuToCorrectPos(ContactMap collisions, ItemOrigin origin) => ItemDrop.Snap(this, collisions, origin);

    /// <summary>Ends its drag or its flight, if it is in one.</summary>
    public void ComeToRest()
    {
        GetSpriteDragClick().CancelDrag();
        while (Flight.IsOn) Flight.Finish();
    }

    /// <summary>Answers false where there is no box.</summary>
    internal bool FlyToStorage(float delay = 0)
    {
        BackPackDragRangeManager.PutItemToStorageScrollContentSpace(Root, board, showFlyEffect: true, SecondsToStorage, delay);
        return Flight.IsOn;
    }

    /// <summary>Into the hand: over all others, unturned and at full size.</summary>
    internal void Lift()
    {
        MoveUnder(board!.allItemsParentTransform);
        Root.SetAsLastSibling();
        Pulse.Stop();
        (Angle, Pulse.RestScale) = (0, 1);
    }

    internal void SetIntoSocket(Transform socket)
    {
        MoveUnder(socket);
        (Root.Position, Pulse.RestScale) = (socket.GetChild(0).Position, 1);
    }

    /// <summary>Ends its flight and gives the root another parent, looking as it did.</summary>
    internal void MoveUnder(Transform parent)
    {
        Flight.Stop();
        var (position, scale) = (Root.Position, Pulse.RestScale * (Root.Parent?.WorldScale.X ?? 1) / parent.WorldScale.X);
        Root.SetParent(parent, keepWorldPlacement: false);
        Root.AnchorMin = Root.AnchorMax = Root.Pivot = new Vector2(.5f);
        (Root.Position, Pulse.RestScale) = (position, scale);
    }

    internal void MarkForMerge() => willBeMerged = true;

    internal void RefreshCollider() => GetComponent<TriggerCollider>()?.Enabled = board != null && !Flight.IsOn;

    List<Vector2> ReadFootprint()
    {
        List<Vector2> cells = [];
        BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(cells, width, height, takeUpGeZiXYs, angle: 0);
        return cells;
    }
}
