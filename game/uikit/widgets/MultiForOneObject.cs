namespace Zolm.UI;

/// <summary>Shows one of several objects and hides the others.</summary>
public sealed partial class MultiForOneObject : Component
{
    const int AsInTemplate = -1;

    public SceneObject?[] objects = [];

    /// <summary>Applied at the start; −1 leaves the objects as the template has them.</summary>
    public int objIndex;

    int lastObjIndex = AsInTemplate;

    /// <summary>An index beyond the last hides them all; a negative one shows the first.</summary>
    public void SetObjectIndex(int index)
    {
        if (objects.Length == 0 || index == lastObjIndex) return;
        lastObjIndex = objIndex = Math.Clamp(index, 0, objects.Length);
        for (var i = 0; i < objects.Length; i++) objects[i]?.SetActive(i == objIndex);
    }

    /// <summary>For a tab with two looks: shows the second, and the tab's page, while it is chosen.</summary>
    public void SetChosen(bool isChosen, SceneObject page)
    {
        SetObjectIndex(isChosen ? 1 : 0);
        page.SetActive(isChosen);
    }

    protected override void OnStart()
    {
        if (objIndex != AsInTemplate) SetObjectIndex(objIndex);
    }
}
