using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>What a win and a defeat share: the path of days, and prizes that are claimed with an advert or without.</summary>
public abstract class ResultPanel : RunSubPanel
{
    protected const float CountingSeconds = .8f;

    public Transform RootTransform = null!;
    public Slider SliderDays = null!;
    public Label TextSliderProgress = null!;
    public Label TextSliderHint = null!;
    public Transform TransformJueSe = null!;
    public Label TextCapsNum = null!;
    public Label TextCapsNumNormal = null!;
    public Button ButtonGotAdv = null!;
    public Button ButtonGotNormal = null!;
    public SceneObject BottomClaimRootGo = null!;
    public MultiForOneObject RewardButtonMultiForOneObject = null!;

    Prize[] prizes = [];
    bool offersAdvert;
    int roundsToRecord;

    protected abstract bool IsWin { get; }

    protected Vector2 JueSeBeginPos { get; private set; }

    /// <summary>How much of the stage was survived, from 0 to 1.</summary>
    protected float Progress { get; private set; }

    /// <summary>Takes the prizes of the first button: raised, unless this battle offers no advert.</summary>
    public void ClaimAdvReward() => Claim(offersAdvert, LogAction.ClaimBattleResultRewardByAdv, "battleadv");

    public void ClaimNormalReward() => Claim(raised: false, LogAction.ClaimActivityReward, "battlenormal");

    protected void Show(bool disableAdvReward, int days, int totalDays, params Prize[] offered)
    {
        (prizes, roundsToRecord) = (offered, IsWin ? totalDays : days);
        offersAdvert = !disableAdvReward && prizes.Any(prize => prize.Raised > prize.Plain);
        ShowDays(days, totalDays);
        RewardButtonMultiForOneObject.SetObjectIndex(offersAdvert ? 0 : 1);
        BottomClaimRootGo.SetActive(offersAdvert);
        foreach (var prize in prizes) prize.PlainText.Text = offersAdvert ? prize.Plain.ToString(CultureInfo.InvariantCulture) : "";
        Open();

        var stageCode = BackpackDataService.GetCurrentStageConf().StageCode.ToString(CultureInfo.InvariantCulture);
        if (IsWin) BuriedPointService.Instance.OnPVEBattleWin(stageCode, totalDays);
        else BuriedPointService.Instance.OnPVEBattleFail(stageCode, totalDays);
    }

    /// <summary>Fills the emptied bar and moves the marker, which stands at its start.</summary>
    protected abstract void WalkThePath();

    protected override void OnWake()
    {
        JueSeBeginPos = TransformJueSe.AnchoredPosition;
        ButtonGotNormal.OnTap(ClaimNormalReward);
        ButtonGotAdv.OnTap(() =>
        {
            if (!offersAdvert) ClaimAdvReward();
            else if (IsWin) ShowAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_END_WIN_REWARD, ClaimAdvReward);
            else ShowAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_END_FAIL_REWARD, ClaimAdvReward);
        });
    }

    protected override void OnEnable()
    {
        GameSoundManager.Instance.PlaySfxFightResultSoundFinal(IsWin);
        PopIn(RootTransform);
        SliderDays.StopTweens();
        SliderDays.Value = 0;
        TransformJueSe.AnchoredPosition = JueSeBeginPos;
        WalkThePath();
        foreach (var prize in prizes)
            UiAnimationUtil.ShowTextNumChangeToAnimationFromZero(prize.FirstText, prize.Amount(offersAdvert), CountingSeconds);
    }

    protected override void OnUpdate() => IsInReach(ButtonGotAdv);

    void ShowDays(int days, int totalDays)
    {
        var hasLastDay = totalDays > 0;
        Progress = hasLastDay ? (float)days / totalDays : 1;
        TextSliderHint.Text = hasLastDay ? $"{days}/{totalDays}" : $"{days}";
        TextSliderProgress.SceneObject.SetActive(hasLastDay);

        // To fall on the last day is not to have done it all.
        if (hasLastDay) TextSliderProgress.Text = $"{Math.Min(days * 100 / totalDays, IsWin ? 100 : 99)}%";
    }

    void Claim(bool raised, LogAction action, string note)
    {
        // The panel stays while the screen fades: behind it lies the battlefield as the last blow left it.
        var rewards = prizes.Select(prize => new RewardItem(ItemCategoryConf.Item, prize.ItemId, prize.Amount(raised)));
        RoundHome.Course.Close(IsWin, roundsToRecord, action, note, rewards);
    }

    /// <summary>One kind of money, with its label above the first button and that beside the plain claim.</summary>
    protected sealed record Prize(int ItemId, int Plain, int Raised, Label FirstText, Label PlainText)
    {
        public int Amount(bool raised) => raised ? Raised : Plain;
    }
}
