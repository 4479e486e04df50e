/*
 * Drives the skill bar by pointer as a player would: press a button, drag, release, then see
 * whether the skill was cast and how its cooldown runs. The constructor fixes the few row values
 * that the expectations rest on before it starts the fight. Load puts a ready skill on the bar and
 * returns its button; OnScreen turns a unit's place into the point to drop on. The aiming circle
 * and the cast belong to a drag, so Press, MoveTo and Release must come in that order.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class SkillBarTests : StrikeTest
{
    const int Frost = 60001, Spring = 60002, Gust = 60009;

    public SkillBarTests()
    {
        SkillConfTable.Instance.Dict[Frost].CooldownTimeSecond = 14;
        EffectOf(Frost).AoeRadius = "4";
        EffectOf(Spring).EffectVal = "20";
        Fight();
    }

    /// <summary>
    /// Reaches only the first effect of a skill, so a change through it leaves further effects as
    /// they are.
    /// </summary>
    static SkillEffectConf EffectOf(int skill) => SkillEffectConfTable.Instance.Dict[SkillConfTable.Instance.Dict[skill].Effects[0]];

    static PanelOperSkillCtrl Bar => PanelOperSkillCtrl.Instance!;

    [Fact]
    public void A_skill_is_cast_where_it_is_dropped_and_then_cools_down_in_game_time()
    {
        // The dummies stand 8 apart, twice the radius of 4, so a circle centred on one cannot
        // reach the other.
        var (aimedAt, other) = (Dummy(x: 4), Dummy(x: -4));
        var button = Load(Frost);
        Game.Press(button.Name).MoveTo(OnScreen(aimedAt));
        var circle = Game.Find("SkillOperCircleTransform").Transform;
        Assert.Equal(0, Vector3.Distance(circle.Position, aimedAt.Transform.Position), .05f);
        Assert.Equal(4, circle.LocalScale.X);

        // One second at scale 2 takes 2 s off the cooldown of 14, hence 12.0. The waits of .2 and
        // 6 s below take off another 12.4, which brings it past its end.
        Time.Scale = 2;
        Game.Release().Advance(1);
        Assert.Equal((true, false), (aimedAt.GetUnitData().HasStateFrozen(), other.GetUnitData().HasStateFrozen()));
        Assert.Equal(("12.0", false), (button.TextCdTime.Text, Game.IsShown("SkillOperCircleTransform")));

        Game.Press(button.Name).MoveTo(OnScreen(other)).Release().Advance(.2);
        Assert.False(other.GetUnitData().HasStateFrozen());
        Game.Advance(6);
        Assert.True(button.IsReady);
    }

    [Fact]
    public void Dropped_back_on_the_bar_it_stays_ready_and_a_tap_tells_what_it_does_until_the_next_press()
    {
        var button = Load(Frost);
        Game.Press(button.Name).MoveTo(Screen.Size / 2).MoveTo(Game.PlaceOf(button.Name)).Release();
        Assert.True(button.IsReady);
        Game.Tap(button).Advance(.2);
        Assert.Equal(SkillConfTable.Instance.GetRecord(Frost)!.LocalDescription, Game.TextOf("SkillDescCtrl/TextHintInfo"));
        Assert.False(Game.TapAt(Screen.Size / 2).IsShown("SkillDescCtrl"));
    }

    [Fact]
    public void A_skill_for_the_hero_reaches_him_wherever_it_is_dropped()
    {
        With(Hero, (BattleAttrHp, 50));
        Game.Press(Load(Spring).Name).MoveTo(Screen.Size * .8f).Release().Advance(.2);
        Assert.Equal(70, Life(Hero));
    }

    [Fact]
    public void A_skill_is_unused_until_one_of_its_kind_is_cast_and_a_gust_is_of_no_use_at_a_boss()
    {
        var button = Load(Frost);
        Load(Frost);
        Load(Gust);
        // After one Frost is cast the second Frost counts as used too, which leaves Gust; at a
        // boss that is passed over and the answer is null.
        Assert.Equal(Frost, Bar.FindUnused(atBoss: true)?.Code);
        Game.Press(button.Name).MoveTo(OnScreen(Dummy())).Release();
        Assert.Equal((Gust, null), (Bar.FindUnused(atBoss: false)?.Code, Bar.FindUnused(atBoss: true)?.Code));
    }

    [Fact]
    public void A_skill_without_a_cooldown_is_used_up_and_the_bar_goes_with_its_last_button()
    {
        var (dummy, skill) = (Dummy(), Skill());
        skill.SkillCategory = BattleSkillCategory.ManuallyOper;
        Game.Press(Load(skill.Code).Name).MoveTo(OnScreen(dummy)).Release().Advance(.2);
        Assert.Equal((10, false), (Lost(dummy), Bar.RootTransform.SceneObject.ActiveSelf));
    }

    [Fact]
    public void The_hint_goes_when_the_hero_falls_during_a_drag_and_nothing_is_cast()
    {
        var button = Load(Frost);
        Game.Press(button.Name).MoveTo(Screen.Size / 2);
        Kill(Hero);
        // The frames before the release let the bar notice the hero's fall while the pointer is
        // still down.
        Game.Step(2).Release();
        Assert.Equal((true, false), (button.IsReady, Game.IsShown("SkillOperCircleTransform")));
    }

    [Fact]
    public void A_skill_that_gets_ready_during_its_drag_is_cast()
    {
        var (dummy, button) = (Dummy(), Load(Frost));
        button.SetCdReadyState(false);
        // The press comes with .5 s of the 14 left and the release 1 s later, so the cooldown ends
        // in mid-drag. What counts is the state at the release, not at the press.
        Game.Advance(13.5).Press(button.Name).MoveTo(OnScreen(dummy)).Advance(1).Release().Advance(.5);
        Assert.Equal((true, false), (dummy.GetUnitData().HasStateFrozen(), button.IsReady));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_drag_that_the_window_loses_or_that_leaves_it_casts_nothing(bool isLost)
    {
        var button = Load(Frost);
        // A lost pointer is tried from the middle of the screen, where a plain release would cast;
        // the other case drops a tenth beyond the edge.
        Game.Press(button.Name).MoveTo(Screen.Size * (isLost ? .5f : 1.1f));
        if (isLost) Game.World.Input.LosePointer();
        Game.Release();
        Assert.Equal((true, false), (button.IsReady, Game.IsShown("SkillOperCircleTransform")));
    }

    [Fact]
    public void Five_spells_lie_in_reach_and_more_are_reached_by_a_swipe_along_the_bar()
    {
        var buttons = Enumerable.Range(Frost, 5).Select(Load).ToList();
        Assert.All(buttons, button => Assert.True(Game.CanTap(button.SceneObject)));

        buttons.AddRange(Enumerable.Range(Frost + 5, 3).Select(Load));
        Assert.False(Game.CanTap(buttons[7].SceneObject));
        // The swipe starts on a button, so it must scroll the bar without being taken for a cast:
        // that button stays ready.
        Game.Drag(buttons[3].Name, by: new Vector2(-450, 0)).Advance(1);
        Assert.Equal((true, true), (Game.CanTap(buttons[7].SceneObject), buttons[3].IsReady));
    }

    static Vector2 OnScreen(BUnitCtrl unit) => BattleCameraCtrl.Instance.ToScreenPos(unit.Transform.Position);

    SkillOperCtrl Load(int skill)
    {
        Bar.LoadSkill(skill, initCdReady: true);
        // The panel is shown only after the skill is loaded, and two frames pass before the button
        // is looked up by its name.
        Bar.ShowOperSkillPanelIfNeededOnBattle();
        return Game.Step(2).Find<SkillOperCtrl>($"Skill{skill}");
    }
}
