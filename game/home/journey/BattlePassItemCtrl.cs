using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One level of the journey: a slope with its stone, the free prize on the left and the golden one on the right.</summary>
public sealed class BattlePassItemCtrl : Component
{
    const int StonePassed = 0, StoneReached = 1, StoneAhead = 2;
    const int LookReward = 0, LookFunction = 1, LookBackpackItem = 2;

    public Image ImageLand = null!;
    public SceneObject ImageMaskGo = null!;
    public SceneObject PathLightHintGo = null!;
    public SceneObject RopeGo = null!;
    public MultiForOneObject LevelInfoMultiForOneObject = null!;
    public Label TextPathLevelPassed = null!;
    public Label TextPathLevelMax = null!;
    public Label TextPathLevelNotActive = null!;
    public BattlePassItemRewardInfoCtrl BasicRewardInfoCtrl = null!;
    public BattlePassItemRewardInfoCtrl SuperRewardInfoCtrl = null!;

    UIBattlePass _uiBattlePass = null!;
    BattlePassConf _battlePassConf = null!;
    int _currentLevel = 1;

    bool IsOpen => _currentLevel >= _battlePassConf.DisplayMainStageLevel;

    bool IsBasicClaimed => MockDb.GetPlayersBean().HasClaimedBattlePassBasicReward(_battlePassConf.Id);

    bool IsSuperClaimed => MockDb.GetPlayersBean().HasClaimedBattlePassSuperReward(_battlePassConf.Id);

    string Gift => $"journey{_battlePassConf.Id}";

    /// <summary>The item that a claim brings, or has brought.</summary>
    BackpackItemConf? BackpackItem =>
        MockDb.GetPlayersBean().ItemOfGift(Gift, _battlePassConf.BasicOpenBackpackItem, IsBasicClaimed);

    public void LoadContent(UIBattlePass panel, BattlePassConf level, int currentLevel)
    {
        (_uiBattlePass, _battlePassConf, _currentLevel) = (panel, level, currentLevel);
        ShowSlope(level.DisplayMainStageLevel);
        ShowBasicPrize();
        ShowRewards(SuperRewardInfoCtrl, level.GoldenPathReward);
        RefreshContent();
    }

    /// <summary>Shows what is locked, waiting or claimed.</summary>
    public void RefreshContent()
    {
        RopeGo.SetActive(!GoldenPass.IsOwned);
        SuperRewardInfoCtrl.NeedsPassGo!.SetActive(!GoldenPass.IsOwned);
        ShowState(SuperRewardInfoCtrl, IsSuperClaimed, needsAdvert: false);
        ShowState(BasicRewardInfoCtrl, IsBasicClaimed, _battlePassConf.BasicNeedAdv == 1);
    }

    public void OnBasicIconClicked()
    {
        if (!IsOpen || IsBasicClaimed)
        {
            if (BackpackItem is { } item) UiUtil.ShowUIBackPackItemDescription(item.Id);
        }
        else if (_battlePassConf.BasicNeedAdv == 1)
        {
            AdvManager.Instance.Earn(ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLEPASS_BASIC_REWARD), DoClaimBasicReward);
        }
        else
        {
            DoClaimBasicReward();
        }
    }

    public void OnSuperIconClicked()
    {
        if (!GoldenPass.IsOwned) UIManager.OpenUIAsync<UIBattlePassBuy>();
        else if (IsOpen && !IsSuperClaimed) DoClaimSuperReward();
    }

    protected override void OnWake()
    {
        BasicRewardInfoCtrl.ButtonReward.OnTap(OnBasicIconClicked);
        SuperRewardInfoCtrl.ButtonReward.OnTap(OnSuperIconClicked);
    }

    void ShowSlope(int stage)
    {
        if (BackpackStageConfTable.Instance.GetRecord(stage) is { } place)
            PictureRequest.Load(ImageLand, $"market/trail-{place.StageImageIcon}.png");
        ImageMaskGo.SetActive(!IsOpen);
        PathLightHintGo.SetActive(IsOpen);
        TextPathLevelPassed.Text = TextPathLevelMax.Text = TextPathLevelNotActive.Text = $"{stage}";
        LevelInfoMultiForOneObject.SetObjectIndex(!IsOpen ? StoneAhead : stage == _currentLevel ? StoneReached : StonePassed);
    }

    void ShowBasicPrize()
    {
        var cell = BasicRewardInfoCtrl;
        cell.RewardNumText.SceneObject.SetActive(false);
        if (NewFunctionOpenConfTable.Instance.GetRecord(_battlePassConf.BasicToOpenNewFunction) is { } function)
        {
            cell.ImageIconMultiForOneObject.SetObjectIndex(LookFunction);
            UiUtil.LoadImageSprite(cell.FunctionImageIcon.Transform, cell.FunctionImageIcon, $"FunctionIcon/{function.FunctionIcon}.png");
        }
        else if (BackpackItem is { } item)
        {
            cell.ImageIconMultiForOneObject.SetObjectIndex(LookBackpackItem);
            ShownItem.Put(item.Id, cell.BackpackItemRootTransform, insideMask: true, onTap: OnBasicIconClicked);
        }
        else
        {
            ShowRewards(cell, _battlePassConf.BasicFreeReward);
        }
    }

    static void ShowRewards(BattlePassItemRewardInfoCtrl cell, string[] texts)
    {
        cell.ImageIconMultiForOneObject.SetObjectIndex(LookReward);
        if (RewardItem.GetRewardsItem(texts) is not [var first, .. var others]) return;
        UiUtil.LoadItemIcon(first.category, first.itemId, cell.ImageResIcon);
        cell.RewardNumText.Text = $"{first.itemCount}";
        cell.RewardNumText.SceneObject.SetActive(true);
        cell.ExtraReward?.SceneObject.SetActive(others is not []);
        if (others is [var second, ..]) cell.ExtraReward?.LoadItemData(second.category, second.itemId, second.itemCount);
    }

    void ShowState(BattlePassItemRewardInfoCtrl cell, bool isClaimed, bool needsAdvert)
    {
        cell.AdvGo.SetActive(needsAdvert && !isClaimed);
        cell.LockedGo.SetActive(!IsOpen);
        cell.RedPointGo.SetActive(IsOpen && !isClaimed);
        cell.ClaimedGo.SetActive(isClaimed);
        if (isClaimed) cell.ExtraReward?.SceneObject.SetActive(false);
    }

    void DoClaimBasicReward()
    {
        if (IsBasicClaimed) return;
        var level = _battlePassConf;
        if (level.BasicToOpenNewFunction != "")
        {
            _uiBattlePass.StartTask(AnnounceFunction(level.BasicToOpenNewFunction));
        }
        else if (MockDb.GetPlayersBean().ClaimItemOfGift(Gift, level.BasicOpenBackpackItem) is { } item)
        {
            UIBackpackItemGotHint.ShowUI(item.Id);
        }
        else
        {
            Gains.Grant(level.BasicFreeReward, LogAction.BagEvent, "basicpass", BasicRewardInfoCtrl.Transform);
        }
        MockDb.ChangePlayer(player => player.AddClaimedBattlePassBasicReward(level.Id));
        Celebrate(BasicRewardInfoCtrl);
        BuriedPointService.Instance.OnClaimBattlePassBasicReward(level.Id);
    }

    void DoClaimSuperReward()
    {
        Gains.Grant(_battlePassConf.GoldenPathReward, LogAction.BagEvent, "superpass", SuperRewardInfoCtrl.Transform);
        MockDb.ChangePlayer(player => player.AddClaimedBattlePassSuperReward(_battlePassConf.Id));
        Celebrate(SuperRewardInfoCtrl);
        BuriedPointService.Instance.OnClaimBattlePassSuperReward(_battlePassConf.Id);
    }

    void Celebrate(BattlePassItemRewardInfoCtrl cell)
    {
        RefreshContent();
        UiUtil.Restart(cell.Flash);
        cell.Transform.LocalScale = new Vector3(1.25f);
        cell.Transform.TweenScale(1, .7f).Eased(Ease.OutElastic);
    }

    static IEnumerator AnnounceFunction(string functionKey)
    {
        yield return new WaitForSeconds(.5f);
        UINewFunctionOpenHint.ShowUI(functionKey);
        UIManager.CloseUI<UIBattlePass>();
    }
}
