namespace Zolm.Logic.Ui;

public sealed partial class SystemNotifyPopHintTextCtrl
{
    public void Test() => ShowHintInfo(Transform.Parent!.Position, null, TestFloatText);
}
