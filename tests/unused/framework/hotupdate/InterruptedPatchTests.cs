using Zolm.AssetPatch;
using Zolm.HttpDownload;
using static Pip.Tests.TestVersionServer;

namespace Pip.Tests;

public partial class InterruptedPatchTests
{
    [Fact]
    public void The_patch_tells_how_many_of_its_files_are_there()
    {
        Server.FaultFor = name => name == Troubled ? Fault.Silence : Fault.None;
        BeginCheck(Server.Address);
        StepUntil(() => HttpDownloadManager.GetStatTotalDownloadFinishSuccessNumber() == 2);
        Assert.StartsWith("2 / 3", AssetPatcher.Instance.GetPatchFinishedInfo());
    }
}
