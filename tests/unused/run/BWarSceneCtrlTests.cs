namespace Pip.Tests;

public sealed partial class BWarSceneCtrlTests
{
    [Fact]
    public void Field_and_map_make_way_for_a_hidden_screen_and_come_back()
    {
        var map = BWar.Instance.BattleMapCtrl;
        map.OnBattleStart();
        Game.Advance(.5);
        Scene.MoveWarSceneObjectRootPosForHideUI(.2f);
        Game.Advance(.5);
        Assert.Equal((-1, 5), (MathF.Round(Scene.Transform.Position.Z, 2), map.Transform.LocalPosition.Z));
        Scene.BackWarSceneObjectRootPosForHideUI(.2f);
        Game.Advance(.5);
        Assert.Equal((0, 6), (Scene.Transform.Position.Z, map.Transform.LocalPosition.Z));
    }

    [Fact]
    public void The_developers_operations_act_only_under_their_switch()
    {
        BeginEmptyDay();
        var (monster, camp) = (Put(Post, 0, 5), BWarBattleUnitPosManager.Instance);
        Scene.MonsterManagersCtrl.testGenMonsterId = Post;
        BWar.Instance.ShowDamageVoFlyText(monster, 1, crit: false);
        Component[] parts = [.. Scene.Transform.Parent!.GetComponentsInChildren<Component>().Where(part => part != Hero)];

        RunAll();
        Assert.Equal((2, 0, false), (Scene.Units.Count, camp.Units.Count, monster.ControledByBlastFly));
        AppSetting.Instance!.enableDevGmDebug = true;
        RunAll();
        Assert.Equal((2 + 1 + 6 * 7, true), (Scene.Units.Count, monster.ControledByBlastFly));
        Assert.Equal(4, camp.Units.Count(unit => !unit.IsBuilding()));
        Game.Advance(2);

        void RunAll()
        {
            foreach (var part in parts)
                foreach (var operation in part.GetType().GetMethods().Where(method => method.Name.StartsWith("Test")))
                    operation.Invoke(part, []);
        }
    }
}
