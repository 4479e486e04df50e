/*
 * Tries out the drag and click hints on transforms set beforehand, doing nothing where one is
 * missing, and offers mask calls that take a flag.
 */
namespace Zolm.Logic.Ui;

public sealed partial class UIGuide
{
    public Transform? TestDragFrom;
    public Transform? TestDragTo;
    public Transform? TestClickTransform;

    public void TestDrag1()
    {
        if (TestDragFrom != null && TestDragTo != null) ClickFingerCtrl.ShowFingerHintDragFromTo(TestDragFrom, TestDragTo);
    }

    public void Test2()
    {
        if (TestClickTransform != null) SetHintForceClickTarget(TestClickTransform, null);
    }

    public void EnableMask(bool transparent) => EnableMask();

    /// <summary>
    /// Left to the masker, which decides what the flag changes.
    /// </summary>
    public void SetMaskDarkOrTransparent(bool transparent) => GuideDarkMasker.SetMaskDarkOrTransparent(transparent);
}
