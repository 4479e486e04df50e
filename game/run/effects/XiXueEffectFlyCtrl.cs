namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>A drop of stolen life, which goes back to the pool when it has arrived.</summary>
public sealed class XiXueEffectFlyCtrl : Component
{
    public void DoFly(Vector3 fromPos, Vector3 toPos, float speed) =>
        ShellOrbit.Create(OrbitType.Line, SceneObject, Vector3.Distance(fromPos, toPos) / speed, null, toPos, isTrackTarget: false)
            .SetPosition(fromPos).SetOnEnd(static path => WarPool.Instance.Despawn(((ShellOrbit)path).SceneObject)).Begion();
}
