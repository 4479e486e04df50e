namespace ScriptsGame.Util;

public sealed partial class BackpackStageEditorCtrl
{
    public void NewBackPackItemForBuZhen(SpriteDragClick sdc) => NewBackPackItemForBuZhen(sdc.GetBackPackItemGeZiCtrl().ItemId);
}
