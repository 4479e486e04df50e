/*
 * Shows a sample hint at the position of the parent, which the object must therefore have.
 */
namespace Zolm.Logic.Ui;

public sealed partial class SystemNotifyPopHintTextCtrl
{
    public string TestFloatText = "测试系统消息飘字提示";

    public void Test() => ShowHintInfo(Transform.Parent!.Position, null, TestFloatText);
}
