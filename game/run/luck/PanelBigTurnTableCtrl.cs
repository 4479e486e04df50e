namespace Zolm.Logic.Ui.Battle;

/// <summary>A machine with three reels of skills. One spin gives the three that come up, and three alike give the big prize too.</summary>
public sealed class PanelBigTurnTableCtrl : RunSubPanel
{
    const int Phase = 1;

    public Transform rootTransform = null!;
    public BigTurnTableGroupItemsCtrl GroupItemsCtrl1 = null!;
    public BigTurnTableGroupItemsCtrl GroupItemsCtrl2 = null!;
    public BigTurnTableGroupItemsCtrl GroupItemsCtrl3 = null!;
    public SceneObject skillIconTemplateGo = null!;
    public PlayerProfileSkillIconCtrl BigSkillIconCtrl = null!;
    public Label TextBigSkillDesc = null!;
    public Skeleton Machine = null!;
    public Button ButtonStart = null!;
    public Button ButtonClose = null!;

    SkillConf? bigPrize;
    SkillConf? punishment;
    bool hasSpun;

    public void Show(bool hasPunish)
    {
        var table = BattleEventBigTurnTableSkillConfTable.Instance;
        var row = table.GetRecord(Phase) ?? table.List.LastOrDefault() ?? new();
        punishment = hasPunish ? AnyOf(row.RandomPunishSkills) : null;
        bigPrize = AnyOf(row.RandomBigRewardSkills);
        var prizes = row.NormalRewardSkills.Select(SkillOf).OfType<SkillConf>().Where(SkillPromise.Holds);
        List<int> entries = [.. prizes.Prepend(punishment).OfType<SkillConf>().Select(skill => skill.Code)];
        if (entries.Count == 0 || bigPrize == null)
        {
            SkipEvent();
            return;
        }
        if (entries.Count % 2 == 0) entries.Add(entries[0]);

        BigSkillIconCtrl.RefreshContent(bigPrize, null);
        TextBigSkillDesc.Text = bigPrize.MarkedDescription;
        GroupItemsCtrl1.RefreshContents(skillIconTemplateGo, entries, 0);
        GroupItemsCtrl2.RefreshContents(skillIconTemplateGo, entries, 1);
        GroupItemsCtrl3.RefreshContents(skillIconTemplateGo, entries, 2);
        Open();
    }

    /// <summary>Spins, once in an opening. There is no way out until the prizes have come: it would give them away.</summary>
    public void DoStart()
    {
        if (hasSpun) return;
        hasSpun = true;
        ButtonClose.SceneObject.SetActive(false);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonStart, true);
        DoAnimation();
    }

    /// <summary>Draws the results, and lets the reels turn to them.</summary>
    public void DoAnimation() => StartTask(IEShow(
        GroupItemsCtrl1.AllocateRandomReward(), GroupItemsCtrl2.AllocateRandomReward(), GroupItemsCtrl3.AllocateRandomReward(),
        BigTurnTableGroupItemsCtrl.SecondsPerIcon));

    public IEnumerator IEShow(SkillConf skillConf1, SkillConf skillConf2, SkillConf skillConf3, float oneMoveThenWaitTime)
    {
        Machine.Play("spin", track: 1);
        GroupItemsCtrl1.ShowAnimation(oneMoveThenWaitTime);
        yield return new WaitForSeconds(.15f);
        GroupItemsCtrl2.ShowAnimation(oneMoveThenWaitTime);
        yield return new WaitForSeconds(.15f);
        GroupItemsCtrl3.ShowAnimation(oneMoveThenWaitTime);
        yield return new WaitForSeconds(1.8f);

        List<int> won = [skillConf1.Code, skillConf2.Code, skillConf3.Code];
        var isPunished = punishment != null && won.Contains(punishment.Code);
        var isJackpot = won.Distinct().Count() == 1;
        if (isJackpot) won.Insert(0, bigPrize!.Code);
        var luck = isJackpot ? PanelLuckyResultHintCtrl.Jackpot : PanelLuckyResultHintCtrl.Plain;
        RoundHome.LuckyResultHintCtrl.ShowUI(isPunished ? PanelLuckyResultHintCtrl.Punished : luck, won);
    }

    protected override void OnWake()
    {
        ButtonStart.OnTap(DoStart);
        ButtonClose.OnTap(FinishEvent);
    }

    protected override void OnEnable()
    {
        hasSpun = false;
        ButtonClose.SceneObject.SetActive(true);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonStart, false);
        PopIn(rootTransform);
    }

    static SkillConf? SkillOf(string code) => SkillConfTable.Instance.GetRecord(code);

    static SkillConf? AnyOf(string[] codes) => codes.Length == 0 ? null : SkillOf(Chance.OneOf(codes));
}
