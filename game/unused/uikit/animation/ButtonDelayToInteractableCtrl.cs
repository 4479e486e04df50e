namespace Zolm.Logic.Ui.Animation;

/// <summary>Keeps a button from being pressed in its first moments, so that a tap meant for what was there before doesn't hit it.</summary>
public sealed class ButtonDelayToInteractableCtrl : Component
{
    public Button? button;
    public float delaySecondToInteractable = .5f;
    public bool grayAble;

    protected override void OnWake() => button ??= GetComponent<Button>();

    protected override void OnEnable()
    {
        if (delaySecondToInteractable > 0) StartTask(LockForAWhile());
    }

    protected override void OnDisable()
    {
        StopAllTasks();
        SetLocked(false);
    }

    IEnumerator LockForAWhile()
    {
        SetLocked(true);
        yield return new WaitForSeconds(delaySecondToInteractable);
        SetLocked(false);
    }

    void SetLocked(bool locked)
    {
        if (button == null) return;
        button.Interactable = !locked;
        if (grayAble) UiUtil.UpdateButtonImageGrayIfNeeded(button, locked);
    }
}
