namespace ScriptsGame.Util;

public sealed partial class BackpackStageEditorCtrl
{
    public SceneObject? editorArea;
    public bool EnableEditor = true;

    public void NewBackPackItemForBuZhen(SpriteDragClick sdc) => NewBackPackItemForBuZhen(sdc.GetBackPackItemGeZiCtrl().ItemId);
}
