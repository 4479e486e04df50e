namespace Pip.Tests;

public sealed class BackPackZhenRongTests
{
    [Fact]
    public void A_lineup_comes_back_from_its_text_without_what_lay_in_the_box()
    {
        ProtoBackpackItem[] packed =
        [
            new() { ObjectId = 1, ItemId = 122, InBag = true, SpaceIndex = 3, Rotation = 90, GotRound = 2, ComposeLocked = true },
            new() { ObjectId = 2, ItemId = 104, SpaceIndex = -1, TakeUpGeZi = { 7 }, TriggerByObjectId = 1 },
            new() { ObjectId = 3, ItemId = 401, SpaceIndex = -1, QianRuToObjectId = "1", QianRuToKongIndex = 1 },
        ];
        var text = BackPackZhenRong.Of(new() { Item = { packed, new ProtoBackpackItem { SpaceIndex = -1 } } }, "7", "弓").ToJson();

        Assert.Contains("\"takeUpGeZis\": null", text);
        Assert.Equal(packed, BackPackZhenRong.Parse(text)!.ToRecords().Item);
    }

    [Theory, InlineData("{}"), InlineData("null"), InlineData("{\"items\": 3}"), InlineData("<html>")]
    public void Another_text_is_logged_and_gives_no_lineup(string text)
    {
        using var game = HeadlessGame.Empty();
        Assert.Null(BackPackZhenRong.Parse(text));
        game.Log.ExpectError("no lineup");
    }

    [Theory, InlineData("../save"), InlineData("a/b"), InlineData("a.b"), InlineData("")]
    public void An_id_cannot_leave_the_folder(string id) => Assert.Throws<ArgumentException>(() => LineupFiles.PathOf(id));
}
