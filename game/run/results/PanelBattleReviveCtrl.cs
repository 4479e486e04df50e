namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// A few seconds in which the fallen hero can be revived: the first time ever for nothing, then for an advert. Only those count in which
/// the player could have answered.
/// </summary>
public sealed class PanelBattleReviveCtrl : RunSubPanel
{
    /// <summary>The seconds are shown rounded, and the offer ends when they read 0.</summary>
    const float LastHalfSecond = .5f;

    /// <summary>A heart is narrow below, so that a quarter of it reaches higher than a quarter of its height.</summary>
    const float Narrowness = .75f;

    public int TotalLimitSeconds = 5;
    public Transform RootTransform = null!;
    public Label TextLeftTime = null!;

    /// <summary>Burns down with the time.</summary>
    public Image RingLeftTime = null!;

    /// <summary>The part of the heart that is left to who gets up.</summary>
    public Image LifeLeft = null!;

    public Button ButtonClose = null!;
    public Button ButtonRevive = null!;
    public Button ButtonReviveAdv = null!;

    float secondsLeft;
    int secondsShown;

    public void ShowRevive()
    {
        var isFree = !PlayerClientSetting.HasReviveBefore();
        ButtonRevive.SceneObject.SetActive(isFree);
        ButtonReviveAdv.SceneObject.SetActive(!isFree);
        LifeLeft.FillAmount = MathF.Pow(Revival.ShareOfLife(BackpackDataService.ChosenHero), Narrowness);
        (secondsLeft, secondsShown) = (TotalLimitSeconds, -1);
        ShowTime();
        Open();
    }

    protected override void OnWake()
    {
        ButtonClose.OnTap(Fail);
        ButtonReviveAdv.OnTap(() => EarnByAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_REVIVE, Succeed));
        ButtonRevive.OnTap(() =>
        {
            Succeed();
            PlayerClientSetting.SetRevived();
        });
    }

    protected override void OnEnable()
    {
        GameSoundManager.Instance.PlaySfxBattleBackpackItemAttackSound(SoundNames.ReviveOffered);
        PopIn(RootTransform);
    }

    protected override void OnUpdate()
    {
        // An advert holds the count at its whole second, which leaves time for a reward that arrives just after the advert has closed.
        if (AdvManager.Instance.IsShowing) secondsLeft = secondsShown;
        else if (IsInReach(ButtonClose) && !Time.WaitsForPlayer()) secondsLeft -= Time.SeenDeltaTime;
        ShowTime();
        if (secondsShown == 0) Fail();
    }

    void ShowTime()
    {
        RingLeftTime.FillAmount = (secondsLeft - LastHalfSecond) / (TotalLimitSeconds - LastHalfSecond);
        var seconds = Math.Max(0, (int)MathF.Round(secondsLeft));
        if (seconds == secondsShown) return;
        secondsShown = seconds;
        TextLeftTime.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_second_left, seconds) ?? "";
    }

    void Fail()
    {
        Hide();
        BWarSceneCtrl.Instance.OnPlayerRevivedFail();
    }

    void Succeed()
    {
        Hide();
        BWarSceneCtrl.Instance.OnPlayerRevivedSuccess(true);
        GameSoundManager.Instance.PlaySfxBattleBackpackItemAttackSound(SoundNames.Revived);
    }
}
