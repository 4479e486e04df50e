namespace Pip.Tools;

sealed class GuideSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        new("UIGuide.hint", game => GuideManager.Instance.ShowWeakGuideClickTarget(game.Find("ButtonJourney").Transform, 0)) { Leave = [] },
        new("UIGuide.drag", game => game.BeginGuide()) { Leave = [], Seconds = .7f },
        new("UIGuide.merge", game => game.BeginGuide().FollowFinger().WaitForFinger()) { Leave = [], Seconds = .7f },
    ];
}
