namespace Pip.Tools;

sealed class GuideSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        new("UIGuide.tap", _ => GuideManager.Instance.StartGuideGroup("1003")) { Leave = [] },
        new("UIGuide.drag", game => game.BeginGuide()) { Leave = [], Seconds = .7f },
        new("UIGuide.merge", game => game.BeginGuide().FollowFinger().WaitForFinger()) { Leave = [], Seconds = .7f },
    ];
}
