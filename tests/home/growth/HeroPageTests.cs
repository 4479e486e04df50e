using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class HeroPageTests : GrowthTest
{
    const int Pip = 1001, Bruna = 1002, Fennel = 1003;

    string OnStage => Game.TextOf("PanelHeroGo/TextHeroName");

    List<string> Shelf => [.. Game.FindAll<PanelHomeHeroItemCtrl>().Select(card => card.TextHeroName.Text)];

    string StateButton => Assert.Single((string[])["ButtonUse", "ButtonUsing", "ButtonGot", "ButtonLocked"],
        name => Game.IsShown($"PanelHeroGo/{name}"));

    int LitStars(string row) => Game.FindAll($"{row}/Lit").Count;

    [Fact]
    public void A_hero_is_locked_then_too_dear_then_bought_once_and_chosen_for_good()
    {
        HeroConfTable.Instance.Dict[Bruna].BuyPrice = 150;
        Tap("ButtonMenuHero");
        Tap($"Hero{Bruna}");
        Assert.Equal(("ButtonLocked", "Recruit from stage 2"), (StateButton, Game.TextOf("TextLockedHint")));

        Game.ReachStage(2);
        Reach(1, passed: true);
        Tap("ButtonMenuHero");
        Tap($"Hero{Bruna}");
        Assert.Equal("Or free from\nstage 4's chest!", Game.TextOf("TextAlsoFree"));
        Tap("ButtonGot");
        Assert.Equal("Not enough Diamonds", Hint);
        Game.Give(ItemConf.Money, 300).Advance(.5);
        DoubleTap("ButtonGot", 1.5);
        Assert.Equal("Bruna", Game.TextOf("TextHeroClass"));
        Tap("UIHeroNewGotHint/ButtonClose");
        Tap("UIGotRewardHint/ButtonClose");

        Tap("ButtonUse");
        Assert.Equal(("ButtonUsing", "Bruna", 200), (StateButton, Shelf[0], Diamonds));
        Assert.False(Game.IsShown("TextAlsoFree"));
        Restart();
        Tap("ButtonMenuHero");
        Assert.Equal(("Bruna", (float)HeroConfTable.Instance.Dict[Bruna].InitHp), (OnStage, InNextRun(BattleAttrMaxHP)));
    }

    [Fact]
    public void The_arrows_go_round_all_heroes_and_the_filters_narrow_the_shelf()
    {
        HeroConfTable.Instance.Dict[Fennel].RoleClass = (int)RoleClass.Pyromancer;
        Tap("ButtonMenuHero");
        Assert.Equal(["Pip", "Bruna", "Mirabel"], Shelf);
        Tap("PanelHeroGo/ButtonLeft");
        Tap("PanelHeroGo/ButtonLeft");
        Assert.Equal("Fennel", OnStage);

        Tap("ButtonShouGeZheNormal");
        Assert.Equal(["Bruna", "Mirabel"], Shelf);
        Assert.Equal("Bruna", OnStage);
    }

    [Fact]
    public void Back_on_the_page_stage_and_frame_both_show_the_hero_in_use()
    {
        Tap("ButtonMenuHero");
        Tap($"Hero{Bruna}");
        Tap("ButtonMenuHome");
        Tap("ButtonMenuHero");
        Assert.Equal(("Pip", true, false), (OnStage, IsFramed(Pip), IsFramed(Bruna)));

        bool IsFramed(int hero) => Game.IsShown($"Hero{hero}/selectedEffectGo");
    }

    [Fact]
    public void Talents_read_as_in_the_profile_add_up_and_are_explained()
    {
        HeroConfTable.Instance.Dict[Pip].InitPlayerAttrs = ["18:-4", "14:25", "18:7"];
        Tap("ButtonMenuHero");
        Assert.Equal(["Nightly notes", "+7.0", "Shield gain", "x1.25"], Game.Texts("UpLeftTransform"));
        Game.Tap(Game.Find<TalentAttrCtrl>()).Advance(.5);
        Assert.Contains(Text(LanguageKeysConst.CardDescription(14)), Game.Texts("UIBackTalentAttrDesc"));
    }

    [Fact]
    public void A_level_is_bought_once_counts_in_runs_and_the_next_says_what_it_lacks()
    {
        UseOwnLevels();
        Game.GiveHero(Pip, copies: 1, level: 4).Give(ItemConf.Coin, 1000).Give(ItemConf.HeroAnySoul, 3);
        Tap("ButtonMenuHero");
        Assert.True(Game.IsShown("RedPointButtonUpLevel"));
        Tap("ButtonUpGeneralLevel");
        DoubleTap("ButtonUpNormal", 1);
        Assert.Equal(("Level 5", 950), (Game.TextOf("TextLevelNow"), Coins));
        Assert.Equal(["+45", "+5%"], Game.Texts("CurrentLevelLeiJiPropsGoTransform").Where(text => text[0] == '+'));

        Assert.Equal("<color=#FF0000>1</color>/2", Game.TextOf("TextCostFragment"));
        Assert.Equal("coins", Game.Find<Label>("TextCostCoin").Transform.Parent!.Find("Icon")!.GetComponent<Image>()!.Sprite!.Name);
        Tap("ButtonUpGray");
        Assert.Equal(Text(LanguageKeysConst.ui_text_hero_level_refused), Hint);
        Tap("UIHeroUpLevel/ButtonClose");
        Assert.Equal(("5", false), (Game.TextOf("TextNowLevel"), Game.IsShown("RedPointButtonUpLevel")));

        Restart();
        UseOwnLevels();
        BattleAttr[] raised = [BattleAttrMaxHP, BattleAttrPowerFactor, BattleAttrDistanceDamageFactor];
        Assert.Equal([245, 1.05f, 1.05f], raised.Select(InNextRun));

        static void UseOwnLevels()
        {
            HeroConfTable.Instance.Dict[Pip].InitHp = 200;
            foreach (var row in HeroGeneralLevelConfTable.Instance.List)
                (row.CostGold, row.CostSelfCardFragment, row.AddPlayerAttrs) = (50 * row.Level, 2, ["5:9", "7:1"]);
        }
    }

    [Fact]
    public void The_last_star_is_stamped_after_its_ceremony_and_leaves_nothing_to_buy()
    {
        HeroConfTable.Instance.Dict[Pip].InitHp = 200;
        foreach (var row in HeroStarLevelConfTable.Instance.List)
            (row.CostGold, row.CostSelfCard, row.AddPlayerAttrs) = (5000, 2, ["5:100", "7:10"]);
        Game.GiveHero(Pip, copies: 5, stars: 4).Give(ItemConf.Coin, 20_000);
        Tap("ButtonMenuHero");
        Tap("ButtonUpStarLevel");
        Tap("ButtonUpStarNormal", 1.5);
        Game.TapAt(Pointer.Position).Advance(.1);
        Assert.Equal((4, null), (LitStars("UIHeroUpStar"), Hint));

        Game.Advance(.6);
        Assert.Equal((5, 5, "All stars earned"), (LitStars("UIHeroUpStar"), LitStars("Stage"), Game.TextOf("UIHeroUpStar/TextStarHint")));
        Assert.False(Game.IsShown("ButtonUpStarNormal") || Game.IsShown("ButtonUpStarGray"));
        Assert.Equal("3 (all stars)", Game.TextOf($"Hero{Pip}/TextStarHint"));
        Assert.Equal((15_200, 700), (Coins, InNextRun(BattleAttrMaxHP)));
        Assert.Equal(1.5f, InNextRun(BattleAttrPowerFactor));
    }

    [Fact]
    public void A_hero_that_is_not_owned_cannot_be_raised_and_a_reopened_window_keeps_its_hero()
    {
        UIHeroUpLevel.OpenUI(Pip);
        Game.Advance(.5);
        UIHeroUpLevel.OpenUI(Bruna);
        Game.Advance(.5);
        Tap("ButtonUpGray");
        Assert.Equal(("Bruna", 200), (Game.TextOf("UIHeroUpLevel/TextHeroName"), Coins));
    }

    [Fact]
    public void New_heroes_are_presented_in_turn_but_not_one_whose_copies_went_into_stars()
    {
        Game.GiveHero(Pip, copies: 0, stars: 1);
        MockItemDataService.Instance.Give(LogAction.Gm, "", RewardItem.GetRewardsItem(["100:1001:1", "100:1002:1", "100:1003:2"])!);
        List<string> presented = [];
        while (Game.Advance(1).IsShown<UIHeroNewGotHint>())
        {
            presented.Add(Game.TextOf("TextHeroClass"));
            Game.Tap("UIHeroNewGotHint/ButtonClose");
        }
        Assert.Equal(["Bruna", "Fennel"], presented);
    }

    [Fact]
    public void The_stage_chests_alone_take_every_hero_to_the_top()
    {
        var prizes = RewardItem.GetRewardsItem([.. BackpackStageConfTable.Instance.List
            .SelectMany(stage => stage.PassRewards.Concat(stage.PassBigWinRewards).Concat(stage.PassPerfectWinRewards))])!;
        long Given(int category, int id) =>
            prizes.Where(prize => (prize.category, prize.itemId) == (category, id)).Sum(prize => prize.itemCount);

        var stars = HeroStarLevelConfTable.Instance.List.GroupBy(row => row.HeroCode, row => row.CostSelfCard).ToList();
        Assert.All(stars, hero => Assert.True(Given(ItemCategoryConf.Hero, hero.Key) + (hero.Key == Pip ? 1 : 0) >= hero.Sum()));
        var badges = stars.Count * HeroGeneralLevelConfTable.Instance.List.Sum(row => row.CostSelfCardFragment);
        Assert.True(Given(ItemCategoryConf.Item, ItemConf.HeroAnySoul) >= badges);
    }

    [Fact]
    public void An_avatar_stands_again_after_any_attack_and_the_next_hero_has_its_own()
    {
        (HeroConfTable.Instance.Dict[Bruna].AttackAnimationName, HeroConfTable.Instance.Dict[Fennel].AttackAnimationName) = ("cheer", "");
        Tap("ButtonZuFu");
        var avatar = Game.Find<BattleRoleClassAnimationCtrl>();
        foreach (var (hero, attack) in new[] { (Bruna, "cheer"), (Fennel, "attack") })
        {
            avatar.LoadHeroAvatar(hero);
            Game.Advance(.3);
            avatar.ShowAttackAnimation();
            avatar.ShowOnHitAnimation();
            Assert.Equal(attack, avatar.Skeleton.Playing());
            Game.Advance(1.2);
            Assert.Equal(("stand", Color.White), (avatar.Skeleton.Playing(), avatar.Skeleton.Color));
        }
    }
}
