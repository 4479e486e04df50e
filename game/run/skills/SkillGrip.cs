using static zolm.confapi.BattleSkillEffectFrameCtrlTargetType;

namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>Moves units against their will for one effect, each at most once.</summary>
sealed class SkillGrip
{
    readonly List<BUnitCtrl> moved = [];
    readonly List<BUnitCtrl> whirled = [];
    (float Seconds, float Height, float Distance, float Scatter) blast;
    (float Speed, float Low, float High) vortex;
    (float Seconds, float Distance) push;

    /// <summary>The row's parameters count only for its control of every frame, and only if they are complete.</summary>
    public void Begin(SkillEffectConf row)
    {
        var (kind, given) = (row.CtrlTargetTypePerFrame, row.CtrlTargetParameters);
        blast = kind == BlastFly && given.Length == 4 ? (At(0), At(1), At(2), At(3)) : (.4f, 4, 3, 2);
        vortex = kind == Vortex && given.Length == 3 ? (At(0), At(1), At(2)) : (80, 3, 5);
        push = kind == KnockBack && given.Length == 2 ? (At(0), At(1)) : (.5f, 7);

        float At(int index) => StringUtils.ToSingle(given[index]);
    }

    public bool HasMoved(BUnitCtrl unit) => moved.Contains(unit);

    /// <summary>A blast and a push come only with an effect's first blow; a vortex also catches those who walk into it.</summary>
    public void Move(BUnitCtrl unit, BattleSkillEffectFrameCtrlTargetType kind, Vector3 middle, bool isFirst, float holdSeconds)
    {
        if (unit.GetHeroConf() is { IgnoreCtrl: not 0 }) return;
        switch (kind)
        {
            case BlastFly when isFirst && !unit.ControledByBlastFly:
                unit.PlayZhaFeiEffect(middle, blast.Seconds, blast.Height, blast.Distance, blast.Scatter);
                break;
            case KnockBack when isFirst && !unit.ControledByKnockBack:
                unit.PushBack(push.Seconds, push.Distance);
                break;
            case Vortex when !unit.ControledByVortex:
                unit.PlayVortexEffect(middle, holdSeconds, vortex.Speed, vortex.Low, vortex.High);
                whirled.Add(unit);
                break;
            case > ApplyAttrs:
                LogUtil.Error("TODO: implement me ctrlType {0}", (int)kind);
                return;
            default:
                return;
        }
        moved.Add(unit);
    }

    public void Release()
    {
        foreach (var unit in whirled) unit.OrNull()?.OnVortexEnd();
        Clear();
    }

    public void Clear()
    {
        moved.Clear();
        whirled.Clear();
    }
}
