/*
 * Turns one side's fight items into backpack records and has the base board lay them out, cell
 * items first and gems after. As each item arrives, the base calls back to dress it with cool-down
 * covers. Later the replay reports activations by object id, which are passed to the item found
 * under that id.
 */
namespace ScriptsGame.Util;

/// <summary>One side's backpack in a replayed fight. Its items wear the covers through which the replay shows their cool-downs.</summary>
public sealed partial class BackPackFightPlayerBuJuCtrl : LineupBoard
{
    const float HalfPulseSeconds = .1f;

    BackPackBattlePlayerCtrl? side;

    /// <summary>A task that ends when the items lie on the board.</summary>
    public IEnumerator InitBackPackItems(BackPackBattlePlayerCtrl battlePlayerCtrl, ProtoBackpackFightPlayerInfo fightPlayerInfo)
    {
        if (ImageBigBag != null) UiUtil.RefreshUIHeroBigBagImage(ImageBigBag, $"{fightPlayerInfo.HeroConfId}");
        // Set before the layout, because the covers are given this value as each item arrives.
        side = battlePlayerCtrl;
        var records = fightPlayerInfo.Item.Select(RecordOf);
        // An item with neither a host nor a cell index of 0 or more lands in neither list and is
        // left out.
        yield return LayOut(
            records.Where(record => record is { QianRuToObjectId: "", SpaceIndex: >= 0 }),
            records.Where(record => record.QianRuToObjectId != ""));
    }

    /// <summary>The item that a scene object names; none for an empty or unknown id.</summary>
    public BackPackItemGeZiCtrl? ItemOf(string backpackObjectIdOfOriginal) =>
        backpackObjectIdOfOriginal == "" ? null : GetBackPackItemGeZiCtrlByObjectId(StringUtils.ToInt32(backpackObjectIdOfOriginal));

    /// <summary>
    /// Does nothing and returns null when no item has that id, as while its template is still
    /// loading.
    /// </summary>
    public BackPackItemGeZiCtrl? OnItemActivate(string backpackObjectIdOfOriginal, ProtoBackpackFightSceneObjectInfo obj)
    {
        var item = ItemOf(backpackObjectIdOfOriginal);
        item?.SetProtoBackpackFightSceneObjectInfo(obj);
        item?.ShowItemActivateEffect(obj.CdLoop, HalfPulseSeconds);
        return item;
    }

    protected override void Dress(BackPackItemGeZiCtrl item)
    {
        // A gem is already in its socket by now, so it has a host and gets no covers.
        if (item.Host != null) return;
        var effects = backPackGeZiManager.ItemEffectsCtrl;
        item.SetSpriteGrayCdCtrl(BackPackItemEffectsCtrl.Cover(item, effects.spriteGrayTemplateGo));
        item.SetSpriteLightingCtrl(BackPackItemEffectsCtrl.Cover(item, effects.spriteLightingTemplateGo));
        item.GetSpriteLightingCtrl()!.SetBackPackBattlePlayerCtrl(side);
    }

    /// <summary>
    /// Taps explain nothing until the fight is over.
    /// </summary>
    protected override bool ExplainsTappedItems() => side != null && side.IsBattlingDone();

    /// <summary>
    /// The board files items under ObjectId, so activations must use the same id. Rotation comes as
    /// text: "90" gives 90, an unreadable one 0.
    /// </summary>
    static ProtoBackpackItem RecordOf(ProtoBackpackFightObjectItem item) => new()
    {
        ItemId = item.ItemId,
        ObjectId = item.ObjectIdOfBackpackBuZhen,
        SpaceIndex = item.SpaceIndex,
        Rotation = int.TryParse(item.Rotation, out var degrees) ? degrees : 0,
        ComposeLocked = item.ComposeLocked,
        QianRuToObjectId = item.QianRuGeZiObjectId,
        QianRuToKongIndex = item.QianRuToKongIndex,
    };
}
