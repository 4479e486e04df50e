/*
 * Sends sample hints through ShowSystemPopMsg: a short and a long one under one name, and the
 * short one again under a second name. UISystemNotify shows the same two texts.
 */
namespace Zolm.Logic.Ui;

public sealed partial class SystemPopHintMsgManagerCtrl
{
    internal const string ShortSample = "A short hint";
    internal const string LongSample = "A long hint, which goes on for so long that it can't possibly fit into a single line of the screen";

    public void TestShowHintShort() => ShowSystemPopMsg("TestSysMsg", ShortSample);

    public void TestShowHintLong() => ShowSystemPopMsg("TestSysMsg", LongSample);

    public void TestShowHintShort2() => ShowSystemPopMsg("TestSysMsg2", ShortSample);
}
