namespace Pip.Tools;

/// <summary>The hero page and the windows about one hero.</summary>
sealed class HeroSamples : SampleSet
{
    const int Pip = 1001, Bruna = 1002, Fennel = 1003, Mirabel = 1004;

    public override IEnumerable<Sample> Samples =>
    [
        Page("new", Pip, _ => { }),
        Page("locked", Mirabel, _ => { }),
        Page("poor", Bruna, game => game.ReachStage(3)),
        Page("rich", Fennel, game => game.ReachStage(6).Give(ItemConf.Coin, 9000).Give(ItemConf.HeroAnySoul, 40).GiveHero(Fennel, 3, 7, 2)),
        Page("top", Mirabel, game =>
        {
            foreach (var hero in (int[])[Pip, Bruna, Fennel, Mirabel]) game.GiveHero(hero, copies: 2, level: 20, stars: 5);
        }),
        new("UIHeroUpLevel.new", _ => UIHeroUpLevel.OpenUI(Pip)),
        Window<UIHeroUpLevel>("poor", UIHeroUpLevel.OpenUI, Mirabel, level: 9, stars: 0),
        Window<UIHeroUpLevel>("top", UIHeroUpLevel.OpenUI, Bruna, level: 20, stars: 0),
        new("UIHeroUpStar.new", _ => UIHeroUpStar.OpenUI(Pip)),
        Window<UIHeroUpStar>("poor", UIHeroUpStar.OpenUI, Fennel, level: 0, stars: 3),
        Window<UIHeroUpStar>("top", UIHeroUpStar.OpenUI, Mirabel, level: 0, stars: 5),
        new(nameof(UIHeroNewGotHint), _ =>
        {
            UIHeroNewGotHint.AddNewGotHeroToQueue(new(0, ItemCategoryConf.Hero, Bruna, 0, 1));
            UIManager.OpenUIAsync<UIHeroNewGotHint>();
        }) { OpensAgain = false },
        Sample.Of<UIBackTalentAttrDesc>(),
        new("UIGameHome.hero", game =>
        {
            game.GiveHero(Fennel, copies: 1).Tap("ButtonMenuHero").Advance(.2).Tap($"Hero{Fennel}").Advance(.2).Tap("ButtonUse");
            game.Tap("ButtonMenuHome");
        }) { Leave = [], OpensAgain = false },
    ];

    static Sample Page(string state, int hero, Action<HeadlessGame> prepare) => new($"PanelHeroGo.{state}", game =>
    {
        prepare(game);
        game.Tap("ButtonMenuHero").Advance(.2).Tap($"Hero{hero}");
    })
    { Leave = ["ButtonMenuHome"], OpensAgain = false };

    static Sample Window<T>(string state, Action<int> open, int hero, int level, int stars) => new($"{typeof(T).Name}.{state}", game =>
    {
        game.GiveHero(hero, copies: 1, level, stars);
        open(hero);
    });
}
