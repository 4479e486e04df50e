namespace Pip.Tests;

/// <summary>Mail, the rank list, renaming and gift codes, against a server on loopback.</summary>
public sealed class OnlineWindowTests : RemoteGameTest
{
    const string Markup = "<color=#FF0000>Fig</color>";

    public OnlineWindowTests()
    {
        SystemLanguage = "English";
        LaunchToHome();
    }

    string Hint => Game.Advance(.5).TextOf("HintTextTemplateGo");

    [Fact]
    public void Mail_is_listed_newest_first_with_its_template_filled_in_and_its_days_left()
    {
        OpenMail(
            new() { MailId = 1, SendTime = 1, Title = Markup, TemplateId = 777, ExpirationTime = InHours(-5) },
            new() { MailId = 2, SendTime = 3, TemplateId = MailConf.GiftHpReward, ExpirationTime = InHours(49) },
            new() { MailId = 3, SendTime = 2, Title = "Soon", ExpirationTime = InHours(23) });

        Assert.Equal(
            ["Lunch from a friend", "Days left: 2", "Soon", "Expires soon", Markup, "Expires soon"], Game.Texts("ScrollContentTransform"));
        Assert.All(Game.FindAll("TextTitle"), title => Assert.False(title.GetComponent<Label>()!.RichText));

        Assert.StartsWith("Wren sent", ContentWith("Wren"));
        Assert.StartsWith("{0} sent", ContentWith());
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue(LanguageKeysConst.MailContent(MailConf.GiftHpReward), "{0} and {1}");
        Assert.Equal("{0} and {1}", ContentWith("Wren"));

        static long InHours(int hours) => Time.Now.AddHours(hours).ToUnixTimeSeconds();

        static string ContentWith(params string[] arguments) =>
            PanelMailContentCtrl.GetMailContent(new() { TemplateId = MailConf.GiftHpReward, ContentArguments = { arguments } });
    }

    [Fact]
    public void A_letter_is_read_once_claimed_once_and_goes_with_the_reply()
    {
        OpenMail(Gift(claimed: false));
        Assert.Equal((true, false), (Game.IsShown("attachmentHintGo"), Game.IsShown("noAttachmentHintGo")));
        Tap("MailTitleGo", "ButtonFold", "MailTitleGo");
        Game.Tap("MailContentCtrl/ButtonClaim").Advance(.3).Tap("MailContentCtrl/ButtonClaim");
        AwaitSent();
        Assert.Equal((1, 1, true), (Count<ProtoReadMailReq>(), Count<ProtoClaimMailAttachmentReq>(), Game.IsShown("MailContentCtrl")));

        Receive(new ProtoClaimMailAttachmentRes { MailId = 5 });
        Assert.Equal((false, false, true), (Game.IsShown("MailContentCtrl"), Game.IsShown("MailTitleGo"), Game.IsShown("NoMailHintGo")));
        Assert.False(Game.IsShown("redPointMailGo"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_claimed_or_plain_letter_is_deleted_on_the_server_too(bool hadGift)
    {
        OpenMail(hadGift ? Gift(claimed: true) : new() { MailId = 5, Title = "Hello" });
        Tap("MailTitleGo", "MailContentCtrl/ButtonClaim");
        AwaitSent();

        Assert.Equal(["5"], Server.Received.OfType<ProtoDeleteMailsReq>().Single().MailId);
        Assert.Equal((0, false), (Count<ProtoClaimMailAttachmentReq>(), Game.IsShown("MailTitleGo")));
    }

    [Fact]
    public void Collecting_all_asks_once_and_not_at_all_for_an_empty_box()
    {
        OpenMail(Gift(claimed: false));
        Game.Tap("ButtonClaimAll").Advance(.3).Tap("ButtonClaimAll");
        Receive(new ProtoClaimAllMailAttachmentRes { MailId = { "5", "99" } });
        Game.Advance(1).Tap("ButtonClaimAll");
        AwaitSent();

        Assert.Equal((1, Text(LanguageKeysConst.ui_text_no_email_to_claim_for_reward)), (Count<ProtoClaimAllMailAttachmentReq>(), Hint));
    }

    [Fact]
    public void Where_nothing_is_attached_collecting_all_closes_the_letter_and_can_be_asked_again()
    {
        OpenMail(new ProtoMailInfo { MailId = 5, Title = "Hello" });
        Tap("ButtonClaimAll", "MailTitleGo");
        Receive(new ProtoClaimAllMailAttachmentRes());
        Assert.False(Game.IsShown("MailContentCtrl"));

        Game.Advance(1).Tap("ButtonClaimAll");
        AwaitSent();
        Assert.Equal(2, Count<ProtoClaimAllMailAttachmentReq>());
    }

    [Fact]
    public void The_rank_list_waits_for_its_own_stage_and_is_fetched_once()
    {
        Tap("ButtonRank");
        Receive(new ProtoGetRankDataRes { RankType = (int)RankType.PveStage, PveStageCode = "2" });
        Assert.Equal((true, "1. Windmill Meadow"), (Game.IsShown("loadingCircleGo"), Game.TextOf("TextStageTitle")));

        Receive(new ProtoGetRankDataRes { RankType = (int)RankType.PveStage, PveStageCode = "1", PlayerData = { Entry(3), Entry(7) } });
        Tap("UIRankPVE/ButtonClose", "ButtonRank");
        AwaitSent();
        string[] result = [Markup, "Lv 4", "12 days", "83.46 s"];
        Assert.Equal([.. result, "7", .. result], Game.Texts("ScrollContentTransform"));
        Assert.Equal((1, true, false), (Count<ProtoGetRankDataReq>(), Game.IsShown("Podium/Third"), Game.IsShown("Podium/First")));
        Assert.All(Game.FindAll<Label>().Where(label => label.Text == Markup), name => Assert.False(name.RichText));

        static ProtoPlayerRankData Entry(int rank) =>
            new() { Rank = rank, Score = 880_000_000 - 83_456, SimpleInfo = new() { Name = Markup, Level = 4, Head = "no hero" } };
    }

    [Fact]
    public void A_name_has_two_to_seven_characters_and_the_second_change_has_a_price()
    {
        Tap("ButtonProfile", "ButtonRename");
        Assert.Equal(Text(LanguageKeysConst.ui_text_player_name_less_than_two_chars), Rename("W", "ButtonFree"));
        Assert.Equal(Text(LanguageKeysConst.ui_text_player_name_greater_than_seven_chars), Rename("Wrenwren", "ButtonFree"));
        Game.Type("InputFieldPlayerName", " Wren  ").Tap("ButtonFree").Tap("ButtonFree");
        Receive(new ProtoChangePlayerNameRes { Name = "Wren", UsedFreeChangeName = true });
        Assert.False(Game.IsShown<UIPanelChangePlayerName>());

        Tap("ButtonRename");
        Assert.Equal("Wren", Game.TextOf("TextCurrentName"));
        Assert.Equal("Not enough Diamonds", Rename("Jo", "ButtonChange"));
        var price = UIPanelChangePlayerName.GetChangeNameCostDiamonds();
        Receive(new ProtoPlayerWarehouseRes
        {
            Items = { new ProtoItemInfo { ItemType = ItemCategoryConf.Item, ItemId = ItemConf.Money, TotalCount = price } },
        });
        Game.Tap("ButtonChange");
        AwaitSent();
        Assert.Equal([" Wren  ", "Jo"], Server.Received.OfType<ProtoChangePlayerNameReq>().Select(request => request.Name));

        string Rename(string name, string button)
        {
            Game.Type("InputFieldPlayerName", name).Tap(button).Advance(.5);
            return Hint;
        }
    }

    [Fact]
    public void A_gift_code_is_sent_as_typed_unless_it_is_too_short()
    {
        Tap("ButtonMore", "ButtonExchangeCode");
        Game.Type("InputFieldExchangeCode", "x").Tap("ButtonClaim");
        Assert.Equal(Text(LanguageKeysConst.ui_text_exchange_code_less_than_two_chars), Hint);

        Game.Type("InputFieldExchangeCode", "x ").Tap("ButtonClaim");
        AwaitSent();
        Assert.Equal(("x ", false), (Server.Received.OfType<ProtoDoGiftExchangeCodeReq>().Single().Code, Game.IsShown<UIExchangeCode>()));
    }

    static string? Text(string key) => LanguageTextManager.GetText(key);

    static ProtoMailInfo Gift(bool claimed) => new()
    {
        MailId = 5,
        AttachmentStatus = claimed ? 1 : 0,
        Attachments = { Coins(9) },
    };

    void OpenMail(params ProtoMailInfo[] mails)
    {
        Receive(new ProtoNewMailsNotifyRes { Mails = { mails } });
        Tap("ButtonMore", "ButtonMail");
    }
}
