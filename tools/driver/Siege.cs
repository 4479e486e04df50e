namespace Pip.Tools;

/// <summary>A late battle that never ends: each monster that falls is replaced, and the hero is healed in time.</summary>
public sealed class Siege
{
    static readonly Battle Late = new(Stage: 8, Day: 14)
    {
        Items = [135, 123, 103, 115, 327, 303, 118, 112, 203, 212],
        Skills = [40001, 40002, 30004, 30005, 60001, 60003, 60008],
        Attributes = [(BattleAttr.BattleAttrMaxHP, 400_000), (BattleAttr.BattleAttrCriticalChanceRate, 15)],
    };

    /// <summary>The stage's monsters, about as often as it sends them.</summary>
    static readonly int[] Kinds = [2010, 2010, 2006, 2010, 2010, 2056, 2010, 2010, 2006, 2010, 2058, 2010, 2010, 2010, 2010, 2052];

    readonly HeadlessGame game;
    readonly int crowd;
    int sent;

    public Siege(HeadlessGame atHome, int crowd)
    {
        (game, this.crowd) = (atHome, crowd);
        game.BeginBattle(Late).Field.MonsterManagersCtrl.StopSending();
        // Left over a skill's button, it would have each frame put in order all that can be drawn, though nothing draws it.
        game.World.Input.LosePointer();
    }

    public void Step()
    {
        if (game.Field.Units.Count <= crowd) game.Field.MonsterManagersCtrl.GenerateOneMonster(Kinds[sent++ % Kinds.Length], false, 0, 0);
        var hero = game.Hero.GetUnitData();
        if (hero.GetHp() < hero.GetHpMax() / 2) hero.AddAttrVal(BattleAttr.BattleAttrHp, hero.GetHpMax());
        game.Step();
    }

    public void Advance(double seconds)
    {
        for (var frame = 0; frame < seconds / HeadlessGame.FrameSeconds; frame++) Step();
    }
}
