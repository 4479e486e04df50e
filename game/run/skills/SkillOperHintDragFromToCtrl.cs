namespace Zolm.Logic.Ui.Battle;

/// <summary>While a skill is dragged: a row of beads from its button to the pointer, and a circle round what it will reach.</summary>
public sealed partial class SkillOperHintDragFromToCtrl : Component
{
    const float UsualRadius = 5;

    static readonly PerWorld<SkillOperHintDragFromToCtrl> instance = new();

    public SceneObject displayGo = null!;
    public Transform BeginPointTransform = null!;
    public Transform EndPointTransform = null!;

    /// <summary>Has a radius of 1 at a scale of 1.</summary>
    public Transform? SkillOperCircleTransform;

    /// <summary>There from the first run on; see <see cref="BattleScene"/>.</summary>
    public static SkillOperHintDragFromToCtrl Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>The points of the field under a button, and at which its skill would be cast.</summary>
    public static (Vector3 From, Vector3 To) WayOf(Transform button, Vector2 screenPos, SkillConf skill)
    {
        var camera = BattleCameraCtrl.Instance;
        var hero = skill.ManualToTarget == 1 ? BWar.Instance.BattlePlayerCtrl.UnitCtrl : null;
        return (camera.ToGround(Camera.Main!.WorldToScreenPoint(button.Position)), hero?.Transform.Position ?? camera.ToGround(screenPos));
    }

    public void ShowHint(Transform fromTransform, Vector2 screenPos, SkillConf skillConf)
    {
        var (from, to) = WayOf(fromTransform, screenPos, skillConf);
        if (skillConf.ManualToTarget == 1) to = BWar.Instance.BattlePlayerCtrl.UnitCtrl.FeetPosition;
        (BeginPointTransform.Position, EndPointTransform.Position) = (from, to);
        displayGo.SetActive(true);

        if (SkillOperCircleTransform is not { } circle) return;
        var radius = skillConf.Effects is [var first, ..] ? SkillEffectConfTable.Instance.GetRecord(first)?.AoeRadius : null;
        (circle.Position, circle.LocalScale) = (to, new Vector3(string.IsNullOrEmpty(radius) ? UsualRadius : StringUtils.ToSingle(radius)));
        circle.SceneObject.SetActive(true);
    }

    public void HideHint()
    {
        displayGo.SetActive(false);
        SkillOperCircleTransform?.SceneObject.SetActive(false);
    }

    protected override void OnWake() => Instance = this;

    protected override void OnEnable() => HideHint();
}
