namespace Zolm.Logic.Ui.Animation;

/// <summary>Shows a chest flying in, then shaking open. The motions themselves belong to those two objects.</summary>
public sealed class ChestOpenShakeAnimationCtrl : Component
{
    public SceneObject chestFlyInGo = null!;
    public MultiImage chestFlyInMultiImage = null!;
    public MultiImage chestShakeUpMultiImage = null!;
    public MultiImage chestShakeDownMultiImage = null!;
    public SceneObject chestShakeRootGo = null!;

    /// <summary>Opens the chest with that picture, and calls back after half a second.</summary>
    public void ShowChestOpenAnimation(int chestIndex, Action? callback = null)
    {
        SceneObject.SetActive(true);
        chestFlyInMultiImage.SetImageIndex(chestIndex);
        chestShakeUpMultiImage.SetImageIndex(chestIndex);
        chestShakeDownMultiImage.SetImageIndex(chestIndex);
        StartTask(Open(callback));
    }

    IEnumerator Open(Action? callback)
    {
        UiUtil.Restart(chestFlyInGo);
        chestShakeRootGo.SetActive(false);
        yield return PerformanceUtil.NewWaitForSeconds(.35f);
        chestFlyInGo.SetActive(false);
        chestShakeRootGo.SetActive(true);
        yield return PerformanceUtil.NewWaitForSeconds(.15f);
        callback?.Invoke();
    }
}
