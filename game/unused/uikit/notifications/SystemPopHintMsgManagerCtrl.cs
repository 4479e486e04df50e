namespace Zolm.Logic.Ui;

public sealed partial class SystemPopHintMsgManagerCtrl
{
    public void TestShowHintShort() => ShowSystemPopMsg("TestSysMsg", ShortSample);

    public void TestShowHintLong() => ShowSystemPopMsg("TestSysMsg", LongSample);

    public void TestShowHintShort2() => ShowSystemPopMsg("TestSysMsg2", ShortSample);
}
