namespace Pip.Tests;

public sealed class UIAnnouncementTests
{
    [Fact]
    public void The_newest_notice_is_on_top_and_one_without_a_translation_stands_as_written()
    {
        using var game = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale("en"));
        Open(game, [new() { Id = 6, Content = "欢迎" }, new() { Id = 901, Content = "旧消息" }, new() { Id = 902, Content = "新消息" }]);

        var texts = game.Texts("ScroolContentTransform");
        Assert.Equal(["新消息", "旧消息"], texts[..2]);
        Assert.StartsWith("Welcome", Assert.Single(texts[2..]));
        Assert.False(game.IsShown("HintEmptyGo"));
    }

    [Fact]
    public void A_long_list_scrolls_to_its_oldest_notice()
    {
        using var game = HeadlessGame.AtHome();
        Open(game, [.. Enumerable.Range(901, 12).Select(id => new SystemNoticeConf { Id = id, Content = new string('字', 60) })]);
        var view = game.Find("UIAnnouncement/Viewport").Transform;
        var oldest = game.FindAll<AnnouncementItemCtrl>()[^1].Transform;
        bool IsInView() =>
            view.Rect.Contains(view.InverseTransformPoint(oldest.TransformPoint(new Vector3(oldest.Rect.Min, 0))).AsVector2());
        Assert.False(IsInView());

        game.TurnWheel("UIAnnouncement/Scroll", -100).Advance(2);

        Assert.True(IsInView());
    }

    [Fact]
    public void Without_notices_the_board_says_so()
    {
        using var game = HeadlessGame.AtHome();
        Open(game, []);

        Assert.Equal(["今天没有新消息"], game.Texts("UIAnnouncement/Page"));
    }

    static void Open(HeadlessGame game, SystemNoticeConf[] notices)
    {
        ConfTableRegistry.RegisterTableData(typeof(SystemNoticeConfTable), SystemNoticeConfTable.Of(notices));
        game.Advance(.5).Tap("ButtonMore").Advance(.5).Tap("ButtonAnnouncement").WaitFor<UIAnnouncement>();
        game.Advance(2);
    }
}
