namespace Pip.Tests;

public sealed class UIBackPackItemDescriptionTests : ItemPanelTest
{
    [Fact]
    public void An_item_tells_its_level_its_figures_and_its_key_words()
    {
        (Row(Axe + 1).DamageVal, Row(Axe + 1).CoolDownTime) = (116, 2.4f);
        Player.OnUnlockGuideItem(Axe);
        Describe(Axe + 1);

        Assert.Equal("双刃战斧", Game.TextOf("ItemNameText"));
        Assert.Equal(["等级1"], Game.Texts("LeftLevelCtrl"));
        Assert.Equal(["等级2"], Game.Texts("MiddleLevelCtrl"));
        Assert.Equal(["?", "还没收集"], Game.Texts("RightLevelCtrl"));
        Assert.False(Game.IsShown("RightLevelCtrl/ImageItem"));
        Assert.Equal(["先带这一级打一场"], Game.Texts("ButtonUpgrade"));
        Assert.Equal(["伤害", "116", "冷却", "2.4s", "目标", "最近的敌人"], Game.Texts("FactsCtrl"));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void A_fight_is_promised_to_bring_only_what_runs_offer_by_now(int stage, bool isPromised)
    {
        const int throwingStar = 116;
        Game.ReachStage(stage);
        Describe(throwingStar);
        Assert.Equal(isPromised, Game.Texts("ButtonUpgrade").Contains("先带这一级打一场"));
    }

    [Theory]
    [InlineData(3, 5, 7, 9, "伤害 3")]
    [InlineData(0, 5, 7, 9, "护盾 5")]
    [InlineData(-1, 0, 7, 9, "回复 7")]
    [InlineData(0, 0, 0, 9, "钞票 9")]
    [InlineData(0, 0, 0, 0, "")]
    public void The_main_effect_is_the_first_that_an_item_has(int damage, int shield, int healing, int money, string shown)
    {
        var row = Row(Sword);
        (row.DamageVal, row.ShieldVal, row.HealValPer, row.MoneyVal) = (damage, shield, healing, money);
        var facts = Describe(Sword).ItemDescCtrl.FactsCtrl;

        Assert.Equal(shown, $"{facts.TextValCategory.Text} {facts.TextVal.Text}".Trim());
        Assert.Equal(shown != "", facts.EffectGo.ActiveSelf);
    }

    [Theory]
    [InlineData("", 0, 0, "Weapon")]
    [InlineData("Unheard", 0, 1, "Weapon PenetrateDamage")]
    [InlineData("", 1, 0, "AoE")]
    [InlineData("Poison Slow", 1, 1, "Slow Poison AoE PenetrateDamage")]
    public void An_item_without_another_key_word_is_a_weapon(string keys, int area, int piercing, string explained)
    {
        var row = Row(Sword);
        (row.ExtraDisplayExplainsUI, row.Aoe, row.PenetrateDamage, row.Description) = (keys.Split(' '), area, piercing, "");
        var shown = Describe(Sword).ItemDescCtrl.scrollViewContent.Children.Where(child => child.IsRunning);

        Assert.Equal(explained.Split(' ').Select(key => $"Explain{key}Go"), shown.Select(child => child.Name));
    }

    [Theory]
    [InlineData("zh_cn")]
    [InlineData("en")]
    public void Every_item_is_described_and_announced_with_its_pictures_and_fits_the_screen(string locale)
    {
        SpeakIn(locale);
        foreach (var item in BackpackItemConfTable.Instance.List)
        {
            var description = Describe(item.Id);
            var block = description.ItemDescCtrl;
            AssertReadable(description.rootTransform);
            AssertWithin(block.scrollViewContent.Parent!, block.scrollViewContent);
            Assert.Contains(item.Template, Game.Find<Image>("MiddleLevelCtrl/ImageItem").Sprite!.Name);
            Assert.Equal(BackpackItemConfUtil.GetBackpackItemLevel(item.Id) > 1, block.LeftLevelCtrl.IsRunning);
            Assert.Equal(item.NextHighLevelItem != "", block.RightLevelCtrl.IsRunning);
            Game.Tap("closeButton");

            UIBackpackItemGotHint.ShowUI(item.Id);
            var hint = Settled<UIBackpackItemGotHint>();
            AssertReadable(hint.InfoRootTransform);
            Assert.True(hint.ImagePortrait.IsRunning && hint.ImageItemIcon.IsRunning);
            Game.Tap(hint.ButtonClose);
        }

        void AssertReadable(Transform root)
        {
            AssertWithin(Game.Canvas, root);
            var labels = root.GetComponentsInChildren<Label>();
            Assert.All(labels, label => Assert.Matches(locale == "en" ? @"^\P{IsCJKUnifiedIdeographs}+$" : ".", label.Text));
        }
    }

    [Fact]
    public void An_unknown_item_is_logged_and_leaves_an_empty_window_that_upgrades_nothing()
    {
        var panel = Describe(77);
        Game.Log.ExpectError("Not found item: 77");
        Game.Tap("ButtonUpgrade");

        Assert.True(Game.IsShown("UIBackPackItemDescription/HintEmptyGo"));
        Assert.True(UiUtil.IsImageGray(panel.ButtonUpgrade.TargetImage));
        Assert.Empty(Player.BackpackItemUpgradeLevelDict);
    }

    [Fact]
    public void During_a_run_nothing_can_be_upgraded()
    {
        Describe(Sword);
        Assert.True(Game.CanTap("ButtonUpgrade"));

        UIManager.CloseUI<UIBackPackItemDescription>();
        Game.Step().StartRun();
        Describe(Sword);
        Assert.False(Game.IsShown("ButtonUpgrade"));
    }
}
