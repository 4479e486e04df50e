using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The journey: a trail that climbs through the stages, with a free and a golden prize at each.</summary>
public sealed partial class UIBattlePass : UIPanelLogic
{
    /// <summary>A row is named so, followed by its level's id.</summary>
    public const string NameTag = "BattlePassItem";

    public Button ButtonClose = null!;
    public Button ButtonGoldenPath = null!;
    public SceneObject GoldenPathEnableHintGo = null!;
    public MultiForOneObject CurrentPathMultiForOneObject = null!;
    public ShopItemDiscountCtrl DiscountCtrl = null!;
    public Label TextCurrentLevel = null!;
    public BattlePassItemCtrl BattlePassItemGo = null!;
    public Transform ItemRootTransform = null!;
    public ScrollViewNevigation ScrollNevigation = null!;
    public SceneObject Celebration = null!;

    readonly Dictionary<int, BattlePassItemCtrl> _passItemCtrls = [];

    /// <summary>The level at which the trail opens: the lowest with a prize to claim, or else the highest reached.</summary>
    public static int GetCurrentBattlePassOpenToId(int mainStageLevel) =>
        (FindFirstNotClaimBattlePassLevel() ?? LevelsUpTo(mainStageLevel).LastOrDefault() ?? BattlePassConfTable.Instance.List[0]).Id;

    /// <summary>Golden prizes count only with the pass.</summary>
    public static BattlePassConf? FindFirstNotClaimBattlePassLevel()
    {
        var player = MockDb.GetPlayersBean();
        return LevelsUpTo(PlayerDataService.GetCurrentMainStageLevel()).FirstOrDefault(level =>
            !player.HasClaimedBattlePassBasicReward(level.Id) || (GoldenPass.IsOwned && !player.HasClaimedBattlePassSuperReward(level.Id)));
    }

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        ButtonGoldenPath.Opens<UIBattlePassBuy>();
        GoldenPass.HandOverIfPaid();
        Listen(ZolmEvent.BattlePassEnable, OnBattlePassEnable);
    }

    public override void OnUIStart() => LoadContent();

    // The window that sells the pass may have been closed before the server's answer came.
    public override void OnUIUpdate() => GoldenPass.HandOverIfPaid();

    static IEnumerable<BattlePassConf> LevelsUpTo(int stage) =>
        BattlePassConfTable.Instance.List.TakeWhile(level => level.DisplayMainStageLevel <= stage);

    void LoadContent()
    {
        var stage = PlayerDataService.GetCurrentMainStageLevel();
        TextCurrentLevel.Text = $"{stage}";
        RefreshGoldenPath();
        foreach (var level in BattlePassConfTable.Instance.List.Reverse())
        {
            var row = _passItemCtrls[level.Id] = BattlePassItemGo.CopyTo(ItemRootTransform, NameTag + level.Id);
            row.LoadContent(this, level, stage);
            row.SceneObject.SetActive(true);
        }

        // Laid out at once, so that the summit isn't seen for a moment before the jump.
        Layout.Rebuild(ItemRootTransform);
        ScrollNevigation.ScrollTo(_passItemCtrls[GetCurrentBattlePassOpenToId(stage)].Transform);
    }

    void RefreshGoldenPath()
    {
        CurrentPathMultiForOneObject.SetObjectIndex(GoldenPass.IsOwned ? 1 : 0);
        ButtonGoldenPath.SceneObject.SetActive(!GoldenPass.IsOwned);
        GoldenPathEnableHintGo.SetActive(GoldenPass.IsOwned);
        DiscountCtrl.SetDiscountData(PayItemConfTable.Instance.GetRecord(PayItemConf.BattlePass)?.DisplayDiscountInfo);
    }

    void OnBattlePassEnable(EventData data)
    {
        RefreshGoldenPath();
        foreach (var row in _passItemCtrls.Values) row.RefreshContent();
        UiUtil.Restart(Celebration);
        GameSoundManager.Instance.PlaySfxNewFuncOpen();
    }
}
