/*
 * Looks up parts of a running fight by legion or object id.
 */
namespace Zolm.Logic.Ui;

public sealed partial class UIBackPackFightScene
{
    /// <summary>
    /// Searches the children anew on each access, inactive ones included.
    /// </summary>
    public BackPackItemAttackEffectManagerCtrl ItemAttackEffectManagerCtrl =>
        GetComponentInChildren<BackPackItemAttackEffectManagerCtrl>(includeInactive: true)!;

    /// <summary>
    /// A legion without a side counts as not stunned.
    /// </summary>
    public bool IsPlayerInStun(int legionId) => SideOf(legionId)?.IsStun() ?? false;

    public BackPackBattlePlayerCtrl GetLegionDataObject(int legionId) => GetUIBackPackBattlePlayerByLegionId(legionId);

    /// <summary>
    /// Needs a loaded fight; an unknown object may give null.
    /// </summary>
    public ProtoBackpackFightSceneObjectInfo? GetProtoBackpackFightSceneObjectInfo(int objectId) => Fight!.Find(objectId);

    public ProtoBackpackFightPlayerInfo GetProtoBackpackFightPlayerInfo(int legionId) =>
        Fight!.PlayerOf(GetFightSceneObjectInfoByLegionId(legionId));
}
