namespace Zolm.Logic.Ui;

/// <summary>Opens the curtains on each new hero in turn. Its button closes it only when nobody is waiting.</summary>
public sealed partial class UIHeroNewGotHint : UIPanelLogic
{
    const float CurtainSeconds = .8f;

    static readonly PerWorld<Queue<ItemTimesChangedEvent>> NewGotHeroQueue = new(() => []);

    public Button ButtonClose = null!;
    public Skeleton HeroGraphic = null!;
    public Label TextHeroClass = null!;
    public Label TextHeroDesc = null!;
    public Transform NewHintTransform = null!;
    public Transform HeroClassHintTransform = null!;
    public SceneObject Celebration = null!;

    /// <summary>Each is held at its outer edge, and opens by getting narrower.</summary>
    public Transform[] Curtains = [];

    public static void AddNewGotHeroToQueue(ItemTimesChangedEvent gain) => NewGotHeroQueue.Value.Enqueue(gain);

    public static ItemTimesChangedEvent? GetNextNewGotHeroToShow() => NewGotHeroQueue.Value.TryDequeue(out var gain) ? gain : null;

    public override void OnUIAwake() => ButtonClose.OnTap(CheckShowHeroOrCloseUI);

    public override void OnUIStart() => CheckShowHeroOrCloseUI();

    void CheckShowHeroOrCloseUI()
    {
        if (GetNextNewGotHeroToShow() is not { } gain) UIManager.CloseUI<UIHeroNewGotHint>();
        else if (HeroRoster.Find(gain.ItemId) is { } hero) LoadHeroData(hero, isNew: gain.OldVal == 0);
    }

    void LoadHeroData(HeroConf hero, bool isNew)
    {
        (TextHeroClass.Text, TextHeroDesc.Text) = (hero.ShownName, hero.ShownDescription);
        HeroAvatar.Load(HeroGraphic, hero);
        NewHintTransform.SceneObject.SetActive(isNew);
        NewHintTransform.Pulse(1.5f, .25f);
        HeroClassHintTransform.Pulse(1.3f, .25f);
        TextHeroDesc.StopTweens();
        TextHeroDesc.Alpha = 0;
        TextHeroDesc.TweenAlpha(1, 2);
        OpenCurtains();
    }

    void OpenCurtains()
    {
        GameSoundManager.Instance.PlaySfxNewFuncOpen();
        UiUtil.Restart(Celebration);
        foreach (var curtain in Curtains)
        {
            curtain.StopTweens();
            curtain.LocalScale = Vector3.One;
            curtain.TweenScale(new Vector3(.2f, 1, 1), CurtainSeconds).Eased(Ease.InOutSine);
        }
    }
}
