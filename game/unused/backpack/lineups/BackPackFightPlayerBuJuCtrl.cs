/*
 * Places fight items given as protocol objects: each method converts its item with RecordOf and
 * calls its namesake with the result.
 */
namespace ScriptsGame.Util;

public sealed partial class BackPackFightPlayerBuJuCtrl
{
    public void PutItemToSpecifiedGeZiIndex(ProtoBackpackFightObjectItem item) => PutItemToSpecifiedGeZiIndex(RecordOf(item));

    public void PutItemToQianRuToTargetItem(ProtoBackpackFightObjectItem item, string qianRuToObjectId) =>
        PutItemToQianRuToTargetItem(RecordOf(item), qianRuToObjectId);
}
