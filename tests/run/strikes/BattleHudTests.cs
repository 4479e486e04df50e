/*
 * Plays short battles and checks what the player sees of them: life bars, counters, damage
 * numbers, hit effects and sounds. xUnit builds a new instance for each test case, so the
 * constructor gives each one a fresh fight. A test then places units, strikes them with Hit or
 * Wounds, moves the clock by frames (Game.Step) or seconds (Game.Advance) and reads the controls.
 * What a control shows depends on the time since the strike, so the order and length of the waits
 * belong to the expectations.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class BattleHudTests : StrikeTest
{
    public BattleHudTests() => Fight();

    static BHpBarManagerCtrl Bars => BWar.Instance.HpBarManagerCtrl;
    static HitHintEffectGroupCtrl Numbers => BWar.Instance.DamageTextHintEffectGroupCtrl;

    [Fact]
    public void A_head_bar_shows_from_the_first_hit_stays_over_its_monster_and_serves_the_next_one_as_new()
    {
        var first = Dummy();
        Assert.False(Game.Step(2).IsShown("HeadBar/hpBarGo"));
        // The blow comes before the move, so the position check below proves that the bar follows
        // its monster. 250 leaves .75 on the slider, so a dummy's full life is 1000.
        Hit(first, 250);
        first.Transform.Position += Vector3.UnitX;
        var bar = Game.Step(2).Find<HpBarCtrl>("HeadBar");
        Assert.Equal((true, .75f), (bar.hpBarGo.ActiveSelf, bar.slider.Value));
        Assert.Equal(0, Vector3.Distance(BWar.ToUIWorldPos(first.HeadHpBarTransform.Position), bar.Transform.Position), .001f);

        With(first, (BattleAttrShield, 5));
        Assert.True(Game.Step(2).IsShown("HeadBar/HeroKeyBuffCtrl/ShieldGo"));
        Kill(first);
        Game.Step(2);
        Dummy();
        Game.Step(2);
        // The bar of the killed monster is still the only child, so it is kept for the next one.
        // Life bar and shield mark must both be off again, or the new dummy would show the old
        // one's state.
        Assert.Equal([bar.Transform], Bars.HpBarsTransform.Children);
        Assert.Equal((false, false), (bar.hpBarGo.ActiveSelf, bar.HeroKeyBuffCtrl!.ShieldGo.ActiveSelf));
    }

    [Fact]
    public void A_bar_hides_the_faces_behind_it_for_a_second_after_a_blow_unless_it_stays_and_the_boss_is_never_hidden()
    {
        var monster = Dummy(x: 3);
        Hit(monster, 250);
        var bar = Game.Step(2).Find<HpBarCtrl>("HeadBar");
        // The waits add up: .9 s after the blow the bar is opaque, 1.3 s after it is gone. Burning
        // through Wounds does not bring it back, a direct Hit does.
        Assert.Equal(1, AlphaAfter(.9));
        Assert.Equal(0, AlphaAfter(.4));
        new Wounds(monster).Suffer(100, PopTextColorType.DamageBurning);
        Assert.Equal(0, AlphaAfter(.1));
        Hit(monster, 1);
        Assert.Equal(1, AlphaAfter(.1));
        bar.Stays = true;
        Assert.Equal(1, AlphaAfter(2));

        var boss = With(Scene.MonsterManagersCtrl.GenerateOneMonster(Post, true, 0, 0)!, (BattleAttrMoveSpeed, 0));
        // Stays is still set here, yet the bar goes once its monster stands one unit from the
        // boss: keeping his face clear comes first.
        monster.Transform.Position = boss.Transform.Position - Vector3.UnitZ;
        Assert.Equal(0, AlphaAfter(1));

        float AlphaAfter(double seconds)
        {
            Game.Advance(seconds);
            return bar.Fading!.Alpha;
        }
    }

    [Theory]
    [InlineData(0, "3000")]
    [InlineData(1, "2999/3000")]
    public void The_boss_bar_fills_up_and_then_shows_what_happened_meanwhile(float damage, string text)
    {
        var (boss, bar) = (Scene.MonsterManagersCtrl.GenerateOneMonster(Post, true, 0, 0)!, Bars.BossHpBarCtrl);
        // After .3 s the slider is only near .4 and the LostLifeMark runs along with it. The blow
        // falls while the bar fills, and the text is read at .9 s: untouched life shows as 3000
        // alone, otherwise as 2999/3000.
        Game.Advance(.3);
        Assert.Equal(.4f, bar.slider.Value, .05f);
        Assert.Equal(bar.slider.Value, bar.GetComponentInChildren<LostLifeMark>()!.Mark.Value, .05f);
        Hit(boss, damage);
        Game.Advance(.6);
        Assert.Equal((true, text), (bar.hpBarGo.ActiveInHierarchy, bar.TextHpVal!.Text));

        Hit(Dummy(), 1);
        Game.Step(2);
        Scene.OnExitBattle();
        BeginRun();
        Assert.Equal((false, false), (Game.Step(2).IsShown("BossBar"), Game.IsShown("HeadBar")));
    }

    [Fact]
    public void Every_monster_of_a_crowd_lies_on_the_shared_sheet_and_no_two_stages_share_a_boss()
    {
        var stages = BackpackStageConfTable.Instance.List.Where(stage => stage.StageTypeCode == StageType.Main).ToList();
        Assert.Distinct(stages.Select(stage => FigureOf(stage.BossMonsterId)));

        // One with a picture of its own costs two calls wherever it stands among the others.
        var crowd = stages.SelectMany(stage => stage.LittleMonsterLevels).Select(entry => FigureOf(entry.Split(':')[0])).Distinct();
        // An entry of LittleMonsterLevels begins with the monster's code, before the first colon.
        // An empty Png means that the sprite has no picture data of its own.
        Assert.All(crowd, figure => Assert.Empty(Game.Load<Sprite>($"animation/qird/{figure}.png")!.Png));

        static string FigureOf(string code) => HeroConfTable.Instance.GetRecord(StringUtils.ToInt32(code))!.Appearance;
    }

    [Fact]
    public void Every_boss_lands_beside_his_bar_and_is_hit_below_his_face()
    {
        // Distinct keeps a boss that several stages name from being generated twice, and a speed
        // of 0 holds each in place while the second passes.
        var bosses = BackpackStageConfTable.Instance.List.Select(stage => StringUtils.ToInt32(stage.BossMonsterId)).Distinct()
            .Select(code => With(Scene.MonsterManagersCtrl.GenerateOneMonster(code, true, 0, 0)!, (BattleAttrMoveSpeed, 0))).ToList();
        Game.Advance(1);
        var bar = Bars.BossHpBarCtrl.hpBarGo.Transform.BoundsIn(Game.Canvas);
        Assert.All(bosses, boss => Assert.True(HeadOf(boss).X > bar.Max.X, boss.Name));
        Assert.All(bosses, boss => Assert.True(HeightOf(boss.HitPointTransform) < .8f * EyesOf(boss.Avatar), boss.Name));

        // Height is the Z distance to the parent. The eyes come in the skeleton's own units and
        // need the world scale before the two can be compared.
        static float HeightOf(Transform point) => point.Position.Z - point.Parent!.Position.Z;
        static float EyesOf(UnitAvatar boss) =>
            boss.skeletonAnimation.Data!.HeightOf("eyes")!.Value * boss.skeletonAnimation.Transform.WorldScale.Y;
        Vector3 HeadOf(BUnitCtrl boss) => Game.Canvas.InverseTransformPoint(BWar.ToUIWorldPos(boss.HeadHpBarTransform.Position));
    }

    [Theory]
    [InlineData(3, new[] { 0, 1, 2 })]
    [InlineData(2, new[] { 0, 1, 1 })]
    public void A_bar_with_several_fills_shows_how_its_owner_is(int fills, int[] shown)
    {
        var bar = Bars.BossHpBarCtrl;
        var fill = bar.MultiImageProgressFill = bar.SceneObject.AddComponent<MultiImage>();
        (fill.image, fill.target) = (new Sprite[fills], Bars.BossFace);
        // Select is lazy and Assert.Equal pulls the shares in order, so each index is read right
        // after its own update. With three fills .3 still gives 1 and .29 gives 2; with two the
        // index stops at the last, 1.
        Assert.Equal(shown, new[] { .9f, .3f, .29f }.Select(share =>
        {
            bar.UpdateHpBarProgress(share, hideWhileProgressFull: false);
            return fill.imageIndex;
        }));
    }

    [Fact]
    public void The_heros_bar_shows_both_numbers_and_his_counters_only_above_0()
    {
        var (bar, counters) = (BWar.Instance.PlayerHpBarCtrl.HpBarCtrl, BWar.Instance.PlayerKeyBuffCtrl);
        Game.Step(2);
        Assert.Equal(("100/100", false), (bar.TextHpVal!.Text, counters.ShieldGo.ActiveSelf));
        // 12.7 is shown as 12: the number is cut, not rounded.
        With(Hero, (BattleAttrShield, 12.7f));
        Game.Advance(.15);
        Assert.Equal(("12", true), (counters.TextShieldVal.Text, counters.ShieldGo.Transform.LocalScale.X > 1.2f));
        // The shield soaks up the greater part of the 20, so the shown life falls only to 92, and
        // the spent shield takes its mark away.
        Hit(Hero, 20);
        Game.Step(2);
        Assert.Equal(("92/100", false), (bar.TextHpVal.Text, counters.ShieldGo.ActiveSelf));
    }

    [Theory]
    [InlineData(false, 1.2f)]
    [InlineData(true, 1.8f)]
    public void A_number_grows_rises_and_is_gone_after_three_quarters_of_a_second(bool isCritical, float scale)
    {
        // The text hint runs out first, so Shown holds just the number, whose TextNotNum must not
        // be running. The checks after ShowPopNum fall at .225, .725 and .775 s; still there at
        // the second and gone at the third, the number lives about .75 s.
        Numbers.ShowTextHintNormal("Dodge", default);
        Game.Advance(1);
        Numbers.ShowPopNum(248, isCritical, PopTextColorType.DamageRed, default);
        var popUp = Numbers.Shown.Single();
        Game.Advance(.225);
        Assert.Equal(("248", popUp.redDamageColor.R, false), (popUp.TextNum.Text, popUp.TextNum.Color.R, popUp.TextNotNum.IsRunning));
        Assert.Equal(scale, popUp.TextNum.Transform.LocalScale.X, .02f);
        Game.Advance(.5);
        Assert.InRange(popUp.TextNum.Transform.AnchoredPosition.Y, 100, 152);
        Assert.False(Game.Advance(.05).IsShown<HitHintEffectCtrl>());
    }

    [Fact]
    public void Many_blows_on_one_spot_are_summed_up_and_fly_apart_so_that_they_can_be_read()
    {
        for (var i = 0; i < 10; i++) Numbers.ShowPopNum(5, false, PopTextColorType.DamageRed, default);
        Numbers.ShowPopNum(7, true, PopTextColorType.DamageCritYellow, default);
        // Two of the ten fives stay single and the other eight are summed to 40. The 7 differs in
        // colour and critical flag and keeps a number of its own.
        Assert.Equal(["5", "5", "40", "7"], Numbers.Shown.Select(popUp => popUp.TextNum.Text));

        var places = Game.Advance(.5).FindAll<HitHintEffectCtrl>().Select(popUp => popUp.TextNum.Transform.Position).ToList();
        Assert.All(places, place => Assert.Single(places, other => Vector3.Distance(place, other) < .35f));
    }

    [Fact]
    public void What_a_crowd_suffers_in_a_second_of_fire_is_one_number_over_the_one_who_suffers_most()
    {
        BUnitCtrl[] crowd = [Dummy(x: -3), Dummy(), Dummy(x: 3)];
        foreach (var (index, monster) in crowd.Index())
        {
            // Burning adds up to 4 + 5 + 4 = 13 and purple to 3 * 7 = 21, one number for each
            // colour. The middle monster burns most, with 5, so the 13 stands over it.
            new Wounds(monster).Suffer(4 + index % 2, PopTextColorType.DamageBurning);
            new Wounds(monster).Suffer(7, PopTextColorType.DamagePurple);
        }
        Game.Step();
        Assert.Equal(["21", "13"], Numbers.Shown.Select(popUp => popUp.TextNum.Text));
        Assert.Equal(BWar.ToUIWorldPos(crowd[1].HitPointTransform.Position).X, Numbers.Shown[1].Transform.Position.X, .01f);
    }

    [Fact]
    public void A_long_number_at_the_side_of_the_field_stays_on_the_screen()
    {
        Numbers.ShowPopNum(88888, true, PopTextColorType.DamageCritYellow, new Vector3(5.4f, 0, 0));
        Assert.InRange(Game.Advance(.5).Find<HitHintEffectCtrl>().TextNum.Transform.Position.X, 3, 4.2f);
    }

    [Fact]
    public void In_a_hail_of_blows_the_newest_numbers_lie_on_top_the_sounds_thin_out_and_nothing_is_allocated()
    {
        var effects = Scene.OnHitEffectCtrl;
        var voices = GameSoundManager.Instance.GetComponentsInChildren<AudioSource>().Where(source => !source.Loop).ToList();
        var mostVoices = 0;
        for (var frame = 0; frame < 300; frame++)
        {
            Hail();
            foreach (var item in BackpackItemConfTable.Instance.List) effects.Sounds.PlayHitOf(item);
            Game.Step();
            mostVoices = Math.Max(mostVoices, voices.Count(voice => voice.IsPlaying));
        }
        Assert.InRange(mostVoices, 1, 5);
        Assert.Equal(Numbers.MostAtOnce, Numbers.Shown.Count);
        Assert.Equal(Numbers.Transform.ChildCount - 1, Numbers.Shown[^1].Transform.SiblingIndex);

        // The 300 frames have filled the pools and this wait lets numbers and effects go, so the
        // measured Hail can reuse them. The item sounds are played outside Hail and are not
        // measured.
        Game.Advance(4);
        Assert.Equal(0, Allocation.Of(Hail));

        void Hail()
        {
            for (var i = 0; i < 20; i++) Numbers.ShowPopNum(Time.FrameCount, false, PopTextColorType.DamageNormalWhite, new Vector3(i));
            effects.ShowOnHitEffect(BattleOnHitEffectType.OnHitGray, default);
        }
    }

    [Fact]
    public void Every_kind_of_hit_and_death_has_an_effect_that_goes_again()
    {
        var effects = Scene.OnHitEffectCtrl;
        var (hits, deaths) = (Enum.GetValues<BattleOnHitEffectType>(), Enum.GetValues<BattleOnDeathEffectType>());
        // 99 is no defined hit type. It may not add a name of its own, since the count below
        // allows one for each hit, each death and the XiXue effect.
        foreach (var hit in hits.Append((BattleOnHitEffectType)99)) effects.ShowOnHitEffect(hit, default);
        foreach (var death in deaths) effects.ShowOnDeathEffect(death, default);
        effects.ShowXiXueEffect(default, new Vector3(0, 0, 9));
        Game.Advance(.2);
        Assert.Equal(hits.Length + deaths.Length + 1, Scene.EffectsTransform.Children.DistinctBy(effect => effect.Name).Count());
        Game.Advance(3);
        Assert.Empty(Scene.EffectsTransform.Children);
    }

    /// <summary>
    /// Strikes the unit directly with blank UnitData, so no item, skill or flight time comes
    /// between the call and the damage.
    /// </summary>
    static void Hit(BUnitCtrl unit, float damage) => unit.OnDamageVo(null, new UnitData(), damage, false, false, 0);
}
