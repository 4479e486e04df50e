/*
 * Checks that queued marquee lines appear one by one, that an empty line is passed over, and that
 * the widget goes away after the last.
 */
namespace Pip.Tests;

public sealed partial class UISystemNotifyTests
{
    [Fact]
    public void Marquee_lines_follow_each_other_and_hurry_when_more_are_waiting()
    {
        foreach (var line in (string[])["a", "", "b", "c", "d"]) UISystemNotify.ShowPaoMaDengMessage(line);
        Game.Step();
        // The time depends on how many lines still wait: 3 seconds with three, 3.5 with two, 4
        // with one and 5 with none.
        foreach (var (line, seconds) in ((string, float)[])[("a", 3), ("b", 3.5f), ("c", 4), ("d", 5)])
        {
            var begin = Time.GameTime;
            Assert.Equal([line], Game.Texts("PaoMaDengGoParentTransform"));
            Game.WaitUntil(() => Layer.PaoMaDengShowingMsg != line).Step();
            Assert.Equal(seconds + .45f, Time.GameTime - begin, .1f);
        }
        Assert.False(Game.IsShown<PaoMaDengHintTextCtrl>());
    }
}
