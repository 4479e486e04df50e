namespace Zolm.Logic.Ui.Battle;

/// <summary>The heads of all the stages' bosses, in an arch from the first on the left to the last on the right.</summary>
public sealed class BeatenBosses : Component
{
    public Image Medal = null!;

    /// <summary>Half the arch's width, and its height.</summary>
    public Vector2 Reach;

    /// <summary>Left open at the top of the arch, for the hero.</summary>
    public float GapDegrees;

    protected override void OnStart()
    {
        var stages = BackpackStageConfTable.Instance.List.Where(stage => stage is { StageTypeCode: StageType.Main, BossMonsterId: not "" });
        var bosses = stages.Select(stage => stage.BossMonsterId).Distinct().ToList();
        foreach (var (index, boss) in bosses.Index())
        {
            var degrees = (index + .5f) / bosses.Count * (180 - GapDegrees) + (2 * index < bosses.Count ? 0 : GapDegrees);
            var (sin, cos) = float.SinCosPi(degrees / 180);
            var medal = Medal.CopyTo(Transform);
            medal.Transform.AnchoredPosition = Reach * new Vector2(-cos, sin);
            medal.Transform.LocalAngle = 14 * cos;
            UiUtil.RefreshUIHeadIcon(medal, boss);
            medal.SceneObject.SetActive(true);
        }
    }
}
