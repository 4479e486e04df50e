/*
 * Builds a list of five skill ids, lays them out in five slots and moves a bubble over them.
 * BuildSkills draws the ids, ShowUI shuffles them into the slots and opens the panel, and enabling
 * the panel puts the bubble back and unlocks the button. A tap locks the button and runs
 * ShowStartAnimation; only the next enabling unlocks it again. The slot where the bubble stops is
 * drawn inside the animation and is not stored or reported.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>Five skills, and a bubble that hops over them and stops on one. It grants nothing, and no event opens it.</summary>
public sealed class PanelTurnTableCtrl : RunSubPanel
{
    const int Slots = 5;
    /// <summary>
    /// Bounds the weighted draws, because a repeated code uses up a pick without filling a slot.
    /// With three distinct codes for four open slots, the loop would otherwise never end.
    /// </summary>
    const int MostPicks = 20;
    const int Laps = 2;

    public Transform RootTransform = null!;
    public TurnTableItemCtrl supplyItemGo = null!;
    public Transform pos1 = null!;
    public Transform pos2 = null!;
    public Transform pos3 = null!;
    public Transform pos4 = null!;
    public Transform pos5 = null!;
    public Transform qiPaoTransform = null!;
    public Transform qiPaoTransformBegin = null!;
    public Button ButtonStart = null!;

    /// <summary>A punishment if asked for, a big prize, and ordinary ones: different while there are enough of them.</summary>
    public static List<int> BuildSkills(int phase, bool hasPunish)
    {
        var table = BattleEventTurnTableSkillPhaseWeightConfTable.Instance;
        // An unknown phase falls back to record 0, and without that to a blank row.
        var row = table.GetRecord(phase) ?? table.GetRecord(0) ?? new();
        List<string> skills = [];
        if (hasPunish) AddAnyOf(row.RandomPunishSkills);
        AddAnyOf(row.RandomBigRewardSkills);

        // ToDictionary throws on a repeated key, hence Distinct. Codes without a skill record
        // weigh 0 and drop out here.
        var weights = row.RandomNormalRewardSkills.Distinct().Where(code => WeightOf(code) > 0).ToDictionary(code => code, WeightOf);
        for (var pick = 0; pick < MostPicks && skills.Count < Slots; pick++)
            if (BackPackForgeUtil.SelectOneRandomWeightedItemStringValue(weights) is { } code && !skills.Contains(code)) skills.Add(code);
        // Fills what is still open without regard to weight or repeats. An empty array adds
        // nothing, so the result can be shorter than five.
        for (var slot = skills.Count; slot < Slots; slot++) AddAnyOf(row.RandomNormalRewardSkills);
        return skills.ConvertAll(code => StringUtils.ToInt32(code));

        void AddAnyOf(string[] codes)
        {
            if (codes.Length > 0) skills.Add(Chance.OneOf(codes));
        }

        static int WeightOf(string code) => SkillConfTable.Instance.GetRecord(code)?.Weight ?? 0;
    }

    /// <summary>Spreads the skills over the slots, by chance.</summary>
    public void ShowUI(IEnumerable<int> skills)
    {
        // Shuffles a copy, so the caller's sequence keeps its order.
        List<int> shuffled = [.. skills];
        GameUtil.RandomList(shuffled);
        for (var seq = 1; seq <= Slots; seq++)
        {
            UiUtil.RemoveAllChildren(GetSeqParentTransform(seq), immediate: true);
            // Slots count from 1 and the list from 0. Past the end of a short list the id is 0,
            // and LoadItem leaves the slot empty if no record has it.
            LoadItem(shuffled.ElementAtOrDefault(seq - 1), seq);
        }
        Open();
    }

    public void Test() => AppSetting.ForDevelopers(() => ShowUI(BuildSkills(phase: 1, hasPunish: true)));

    /// <summary>Puts a skill, if there is such a one, into a slot.</summary>
    public void LoadItem(int skillId, int seq)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) != null) supplyItemGo.CopyTo(GetSeqParentTransform(seq)).RefreshContent(skillId);
    }

    public Transform GetSeqParentTransform(int seq) => seq switch { 1 => pos1, 2 => pos2, 3 => pos3, 4 => pos4, _ => pos5 };

    public IEnumerator ShowStartAnimation()
    {
        qiPaoTransform.AnchoredPosition = qiPaoTransformBegin.AnchoredPosition;
        List<int> order = [.. Enumerable.Range(1, Slots)];
        for (var lap = 0; lap < Laps; lap++)
        {
            GameUtil.RandomList(order);
            foreach (var seq in order) yield return HopTo(seq, .15f);
        }
        // This hop isn't yielded, so the coroutine ends while the bubble still glides.
        HopTo(Chance.Range(1, Slots + 1), .35f);
    }

    protected override void OnWake() => ButtonStart.OnTap(() =>
    {
        UiUtil.AllowButton(ButtonStart, isAllowed: false);
        StartTask(ShowStartAnimation());
    });

    protected override void OnEnable()
    {
        // A tween left from an earlier showing would otherwise pull the bubble away again.
        qiPaoTransform.StopTweens();
        qiPaoTransform.AnchoredPosition = qiPaoTransformBegin.AnchoredPosition;
        UiUtil.AllowButton(ButtonStart, isAllowed: true);
        PopIn(RootTransform);
    }

    Tween HopTo(int seq, float seconds) => qiPaoTransform.TweenAnchoredPosition(GetSeqParentTransform(seq).AnchoredPosition, seconds);
}
