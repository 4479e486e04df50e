/*
 * Exercises the notification layer that the base constructor has already opened: hints, tap masks,
 * the language switch behind black, item glows and package effects. Tests reach it through UiUtil,
 * the layer itself or UIEffectManagerCtrl, move the clock, then read texts, positions, tap targets
 * or draw order. Where layering matters, a panel over the whole screen is added after the layer.
 * One test closes the layer and opens it again around a new asset setup.
 */
namespace Pip.Tests;

public sealed partial class UISystemNotifyTests : ScreenKitTest
{
    [Fact]
    public void A_hint_rises_stays_two_seconds_and_is_cut_by_the_next()
    {
        UiUtil.ShowNormalOperWhiteHintInfo("first");
        var hint = Game.Find("HintTextTemplateGo").Transform;
        // A hint rests at height 100, so above that at 2.15 seconds the first one is already
        // leaving. The next hint takes over the same object and starts again from 0.
        Game.Advance(2.15);
        Assert.True(hint.AnchoredPosition.Y > 100);

        UiUtil.ShowHintInfoItemNumNotEnough(ItemConf.Hp);
        Assert.Equal(0, hint.AnchoredPosition.Y, .01f);
        // Counted from the second hint. It is still at rest and opaque at 1.9 seconds and gone at
        // 2.35, so the end of the first hint did not cut it short.
        Game.Advance(1.9);
        Assert.Equal("Stamina: not enough", Hint);
        Assert.Equal(100, hint.AnchoredPosition.Y, .01f);
        Assert.Equal(1, hint.GetComponent<Image>()!.Alpha);
        Game.Advance(.45);
        Assert.Null(Hint);
    }

    [Fact]
    public void A_long_hint_wraps_inside_the_screen_at_full_size_from_its_first_frame()
    {
        UiUtil.ShowHintInfoRed("Ok");
        var (hint, label) = (Game.Find("HintTextTemplateGo").Transform, Game.Find<Label>("HintTextTemplateGo/TextHintInfo"));
        var small = hint.Size;

        // No frame passes between this call and the checks, so the call itself must lay out the
        // text. The short hint before it gives the size to compare with, and the last check makes
        // sure that no wrapped line falls outside the label.
        UiUtil.ShowHintInfoRed(string.Join(' ', Enumerable.Repeat("Pass the current stage first.", 5)));
        Assert.InRange(hint.Width, small.X * 2, Screen.CanvasSize.X - 80);
        Assert.True(hint.Height > small.Y * 1.5f);
        Assert.True(label.PreferredHeight <= label.Transform.Height + .01f);
    }

    [Fact]
    public void A_key_drops_repeats_only_while_its_own_hint_shows()
    {
        string Light() => Game.TextOf("HintTextQianSeTemplateGo/TextHintInfo");
        Layer.ShowHintInfoQinSe("first", "key");
        Layer.ShowHintInfoQinSe("repeat", "key");
        // The same key under another kind of hint is not a repeat, so both hints show.
        Layer.ShowHintInfoWhite("normal", "key");
        Assert.Equal(("first", "normal"), (Light(), Hint));

        // The keyless hint replaces "first". The key's own hint is then off the screen, so the key
        // is accepted again at once.
        Layer.ShowHintInfoQinSe("keyless");
        Layer.ShowHintInfoQinSe("after a cut", "key");
        Assert.Equal("after a cut", Light());

        Game.Advance(2.4);
        Layer.ShowHintInfoQinSe("after the end", "key");
        Assert.Equal("after the end", Light());
    }

    /// <summary>
    /// Arguments 5 and minutes fill {0} and {1}. {2} has no argument, so the text is shown as it
    /// stands instead of failing. A missing text falls back to the code, and so does 987654
    /// although a text is set for its key.
    /// </summary>
    [Theory]
    [InlineData(10013, "Back in {0} {1}", "Back in 5 minutes")]
    [InlineData(10013, "Back at {2}", "Back at {2}")]
    [InlineData(10013, null, "Unknown error: 10013")]
    [InlineData(987654, "has no row", "Unknown error: 987654")]
    public void Every_refusal_of_the_server_shows_a_text(int code, string? text, string shown)
    {
        Game.Log.AllowErrors("error_code_10013");
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue($"error_code_{code}", text);
        NetClientManager.Instance.FireMockServerMessage(new ProtoServerErrorNotifyRes { Code = code, Argument = { "5", "minutes" } });
        Assert.Equal(shown, Hint);
    }

    [Fact]
    public void Masks_lie_above_panels_that_open_later_and_hints_let_taps_through()
    {
        CoverWithPanel();
        foreach (var setMask in (Action<bool>[])[Layer.SetOperMaskState, Layer.SetPayOperMaskSceneObjectState])
        {
            setMask(true);
            Assert.False(Game.Step().CanTap("Panel"));
            // Each mask is lifted before the next is set, so neither can pass thanks to the other.
            setMask(false);
        }
        UiUtil.ShowHintInfoNotOpenYet();
        // The hint is visible at this spot, yet the hit test must find the panel beneath it.
        Assert.Equal("Panel", HitTest.At(Game.Step().PlaceOf("HintTextTemplateGo")).Target?.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_language_changes_behind_black_which_goes_even_after_a_failure(bool fails)
    {
        CoverWithPanel();
        // Taps are blocked at .45 seconds. At 1.45 the black still shows after a success but is
        // gone after a failure, and by 2.25 taps reach the panel in both cases. The new language
        // holds even if the callback throws; the exception ends up in the log.
        Layer.DoSwitchLanguageToLocale(LanguageTextManager.LOCALE_ZH_CN, () =>
        {
            if (fails) throw new InvalidOperationException("no luck");
        });
        Assert.False(Game.Advance(.45).CanTap("Panel"));
        Assert.Equal(!fails, Game.Advance(1).IsShown("ImageDayNightBlackMask"));

        Assert.True(Game.Advance(.8).CanTap("Panel"));
        Assert.False(UIManager.IsUIOpenOrLoading<UIGameHome>());
        UiUtil.ShowHintInfoNotOpenYet();
        Assert.Equal("暂未开放", Hint);
        if (fails) Game.Log.ExpectError("no luck");
    }

    [Fact]
    public void An_epic_item_gets_one_glow_and_a_rare_one_none()
    {
        var holder = Game.Show("""<Object Name="Holder"/>""").Transform;
        void Glow(int quality) => Layer.ShowBackpackItemQualityEffect(
            BackpackItemConfTable.Instance.List.First(row => row.Quality == quality).Id, holder, false);

        Glow(2);
        Assert.Empty(holder.Children);
        // Both calls use the same holder, and one child must be left, so a second glow may not
        // pile up on the first.
        Glow(3);
        Glow(4);
        Assert.StartsWith("effectItemPurpleQuality", Assert.Single(holder.Children).Name);
    }

    [Fact]
    public void A_package_effect_replays_and_leaves_the_effect_camera_as_it_found_it()
    {
        var effects = UIEffectManagerCtrl.Instance!;
        effects.BeginShowMagicStaffUIEffect();
        // The first meteor appears between 2.9 and 3.1 seconds after the start.
        Assert.Equal(0, Game.Advance(2.9).Find<ParticleSystem>("Meteor").ParticleCount);
        Assert.Equal(1, Game.Advance(.2).Find<ParticleSystem>("Meteor").ParticleCount);
        effects.StopShowMagicStaffUIEffect();
        Assert.False(Game.Advance(3).IsShown("Meteor"));
        Assert.True(effects.IsUIHomeEffectEnableShow());

        // This time the home effect is off beforehand. Ending a package effect must not switch it
        // back on, just as the round before must not leave it off.
        effects.StopUIHomeEffectShow();
        effects.BeginShowElectricOrbUIEffect();
        Assert.True(Game.IsShown("Bolts"));
        effects.StopShowElectricOrbUIEffect();
        Assert.False(effects.IsUIHomeEffectEnableShow());
    }

    [Fact]
    public void A_package_effect_lies_over_the_panels_and_under_a_hint()
    {
        UIEffectManagerCtrl.Instance!.BeginShowMagicStaffUIEffect();
        UiUtil.ShowHintInfoNotOpenYet();
        // The panel is made last, so order of creation alone would draw it in front. The
        // comparison also fails if one of the three names is missing or drawn twice.
        CoverWithPanel();

        string[] backToFront = ["Panel", "Meteor", "TextHintInfo"];
        Assert.Equal(backToFront, DrawOrder.Current.Visuals.Select(visual => visual.Name).Where(backToFront.Contains));
    }

    [Fact]
    public void The_package_effects_have_their_pictures_after_a_hot_update()
    {
        // The layer is closed before the assets are set up again and opened only afterwards. Its
        // effect must then hold a live sprite, and no second effect manager may remain from the
        // first opening.
        UIManager.CloseUI<UISystemNotify>();
        Run(AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority));
        Await(UIManager.OpenUIAsync<UISystemNotify>());

        UIEffectManagerCtrl.Instance!.BeginShowMagicStaffUIEffect();
        Assert.False(Game.Step().Find<ParticleSystem>("Meteor").Sprite.IsDestroyed);
        Assert.Single(Game.FindAll<UIEffectManagerCtrl>());
    }
}
