namespace Pip.Tests;

public sealed class LanguageTests : ServicesTest
{
    [Fact]
    public void An_open_label_follows_the_language_without_a_restart()
    {
        var coins = LabelOf("item_name_1");
        var language = LabelOf(LanguageTextManager.UsingLanguageKey);
        Assert.Equal("unset", coins.Text);

        SwitchTo("zh_cn");
        Assert.Equal(("金币", "简体中文", "gamefont"), (coins.Text, language.Text, coins.Font!.Name));
        SwitchTo("zh_tw");
        Assert.Equal(("金币", "繁體中文", "fangzhengzhongyifanti"), (coins.Text, language.Text, coins.Font.Name));
        Assert.Same(coins.Font, Font.Override);
        SwitchTo("en");
        Assert.Equal(("Coins", "English", "gamefont"), (coins.Text, language.Text, coins.Font.Name));
        Assert.Null(Font.Override);

        // The first locale's files have been freed by now.
        Game.Advance(30);
        SwitchTo("zh_cn");
        Assert.Equal("金币", coins.Text);
    }

    [Fact]
    public void The_tables_texts_win_and_nothing_of_the_locale_before_is_left()
    {
        SwitchTo("zh_cn");
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue("stage", "1");
        Supply("config/locale/app_text_extract_from_game_app_zh_cn_to_de.txt", "\uFEFFTwo_Lines=a\\nb\nshared=screen\npair={0} und {1}");
        Supply("config/locale/app_text_extract_from_excel_zh_cn_to_de.txt", "shared=table");
        SwitchTo("de");

        Assert.Equal("a\nb", LanguageTextManager.GetText("TWO_lines"));
        Assert.Equal("table", LanguageTextManager.GetText("shared"));
        Assert.Null(LanguageTextManager.GetText("item_name_1"));
        Assert.Null(LanguageTextManager.GetText("stage", 1));
        Assert.Equal("1.5 und b", LanguageTextManager.GetText("pair", 1.5f, "b"));
        Assert.Equal("{0} und {1}", LanguageTextManager.GetText("pair", "a"));
        Game.Log.ExpectError("pair");
    }

    [Theory]
    [InlineData("Chinese", "zh_cn")]
    [InlineData("ChineseTraditional", "zh_tw")]
    [InlineData("English", "en")]
    [InlineData("ja", "fallback")]
    public void The_systems_language_names_the_locale(string language, string locale)
    {
        AppSetting.Instance!.defaultLocale = "fallback";
        Assert.Equal(locale, LanguageLocaleConfig.ConvertToLanguageLocale(language));
    }

    [Fact]
    public void The_players_choice_outlasts_a_restart()
    {
        Assert.Equal("zh_cn", LanguageSetting.GetLanguageLocale());
        LanguageSetting.SetLanguageLocale("en");
        Game.Step().Restart();
        Assert.Equal("en", LanguageSetting.GetLanguageLocale());
    }

    [Fact]
    public void A_labels_refresh_allocates_nothing_and_reports_a_bad_format_once()
    {
        SwitchTo("zh_cn");
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue("wave", "Wave {0}");
        var label = LabelOf("Wave");
        var text = label.GetComponent<LocalizationText>()!;
        text.SetKeyArguments(3);

        Assert.Equal(0, Allocation.Of(() =>
        {
            for (var frame = 0; frame < 100; frame++) text.RefreshLanguageText();
        }));
        Assert.Equal("Wave 3", label.Text);

        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue("wave", "Wave {2}");
        Game.Step(5);
        Assert.Equal("Wave {2}", label.Text);
        Assert.Single(Game.Log.Entries, entry => entry.IsError);
        Game.Log.ExpectError("Failed to format dynamic text parameter: Wave");
    }

    [Fact]
    public void A_template_cannot_set_a_line_spacing_that_the_locale_would_overwrite()
    {
        Supply("tight", """<Object><Label LineSpacing=".9"/><LocalizationText/></Object>""");
        Game.Log.AllowErrors("tight");
        Await(AssetLoader.LoadAsync("tight")!);

        Game.Log.ExpectError("LineSpacing");
    }

    Label LabelOf(string key) =>
        Game.Show($"""<Object><Label Text="unset"/><LocalizationText languageKey="{key}"/></Object>""").GetComponent<Label>()!;

    void SwitchTo(string locale)
    {
        LanguageSetting.SetLanguageLocale(locale);
        Run(LanguageTextLoader.Instance.InitLanguageLocaleResourceFile());
        Game.Step();
    }
}
