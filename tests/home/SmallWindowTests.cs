namespace Pip.Tests;

public sealed partial class SmallWindowTests : MarketTest
{
    [Fact]
    public void Offline_nothing_leads_to_what_needs_a_server_and_a_gift_code_says_so()
    {
        Open("ButtonProfile");
        Assert.False(Game.IsShown("ButtonRank") || Game.IsShown("ButtonRename"));
        Open("UIPlayerProfile/ButtonClose");

        Open("ButtonMore");
        Open("ButtonExchangeCode");
        Game.Type("InputFieldExchangeCode", "PIP2025").Tap("ButtonClaim").Advance(.5);
        Assert.Equal((true, Text(LanguageKeysConst.ui_text_gift_code_needs_server)), (Game.IsShown<UIExchangeCode>(), Hint));
    }

    [Theory]
    [InlineData("", false, false)]
    [InlineData("https://chat.example/join?key=s3cret", true, true)]
    [InlineData("file:///s3cret", true, false)]
    public void The_community_needs_a_web_address_which_is_never_logged(string address, bool hasRow, bool opens)
    {
        const string Name = GameChannelPropertyConf.CommunityInviteUrl;
        AppProperty.AddProperties(new Dictionary<string, PropertyObject> { [Name] = new(Name, address) });
        Open("ButtonMore");
        Assert.Equal(hasRow, Game.IsShown("ButtonCommunity"));
        if (!hasRow) return;

        Open("ButtonCommunity");
        Game.Tap("ButtonJoinQQ");
        Assert.Equal(opens ? [new Uri(address)] : [], Platform.Current.OpenedUrls);
        Assert.False(Game.Log.Contains("s3cret"));
    }

    [Theory]
    [InlineData("ButtonYes", LanguageKeysConst.ui_text_thanks_for_your_support, false)]
    [InlineData("ButtonClose", "", true)]
    public void The_review_is_asked_once_and_either_answer_points_out_a_journey_that_is_not_known(
        string answer, string hint, bool knowsJourney)
    {
        Arrive(5);
        if (knowsJourney) Player.BattlePassBasicClaimedList.Add(1);
        Player.OpenedFunctions.Remove(NewFunctionOpenConf.f_game_review);
        ComeHome();
        Open($"UIGameReview/{answer}");
        Assert.Equal(Text(hint), Hint);

        Assert.Equal((!knowsJourney, true), (Game.IsShown("FingerTransform"), Game.Advance(1).CanTap("pveButton")));
        Game.Tap("ButtonJourney").WaitFor<UIBattlePass>();
        Assert.True(Game.Advance(1).CanTap("UIBattlePass/ButtonClose"));
        ComeBack();
        Assert.False(Game.IsShown<UIGameReview>());
    }
}
