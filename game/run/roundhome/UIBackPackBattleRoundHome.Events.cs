namespace Zolm.Logic.Ui;

// What the night's events and their panels ask of the run.
public sealed partial class UIBackPackBattleRoundHome
{
    /// <summary>A skill with this icon, or with <see cref="TagStringMaxHP"/>, flies to the life bar.</summary>
    public const string TagStringHp = "hp";

    public const string TagStringMaxHP = "MaxHP";

    public PanelEventSelectCtrl EventSelectCtrl = null!;
    public PanelBattleSupplyCtrl BattleSupplyCtrl = null!;
    public PanelSuperSupplySelectCtrl SuperSupplySelectCtrl = null!;
    public PanelFoodSelectCtrl FoodSelectCtrl = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlMeet = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlZhuJue = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlMeetCost = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlChest = null!;
    public PanelChestFindTreasureCtrl ChestFindTreasureCtrl = null!;
    public PanelLuckyResultHintCtrl LuckyResultHintCtrl = null!;
    public PanelBigTurnTableCtrl BigTurnTableCtrl = null!;
    public PanelEventDetailCtrl EventDetailCtrl = null!;

    readonly List<int> selectedSkills = [];

    /// <summary>The codes of the skills chosen in this run, in order.</summary>
    public List<int> GetPlayerSelectedSkills() => selectedSkills;

    public void DoExecuteBattleStartFirstEvents(BackpackStageConf stageConf) => BeginEvents(stageConf.BattleStartEvent);

    /// <summary>Shows these events one after another, and then the backpack.</summary>
    public void BeginEvents(params IEnumerable<BattleRoundEventType>? codes)
    {
        Phase = RunPhase.Events;
        layout.ShowEvents();
        events.Chain.Load(codes);
        events.Chain.Next();
    }

    /// <summary>An event's panel calls this once, when it has gone.</summary>
    public void OnBattleEventDone()
    {
        if (Phase is RunPhase.Events or RunPhase.Arranging) events.Chain.Done();
    }

    /// <summary>Opens a panel that ends as an event does, as soon as no event and no battle is in its way.</summary>
    public void ShowBetweenEvents(Action open)
    {
        events.Chain.Interpose(open);
        if (Phase == RunPhase.Arranging) BeginEvents();
    }

    public void ShowSupplyUI()
    {
        layout.ShowSupply();
        events.ShowSupply();
    }

    public void ShowSuperSupply() => events.ShowSuperSupply();

    public void HideUIsForSupperSupplyShow() => layout.SetCleared(true);

    public void ShowUIsWhenSupperSupplyHide() => layout.SetCleared(false);

    public void ShowFoodSelectPanel() => FoodSelectCtrl.ShowUI(this);

    public void ShowBigTurnTableUI(bool hasPunish) => BigTurnTableCtrl.Show(hasPunish);

    public void ShowLuckyResultUI(int luckyIndex, List<int> skills) => LuckyResultHintCtrl.ShowUI(luckyIndex, skills);

    public void OnLuckyResultClickGot() => BigTurnTableCtrl.Hide();

    public void ShowChestFindTreasurePanel(int chestImageIndex, int skillChestIndex, List<int> skills, bool gotDirectly) =>
        ChestFindTreasureCtrl.ShowUI(this, chestImageIndex, skillChestIndex, skills, gotDirectly);

    public void ShowUIGetSkillsByChest(int chestIndex, List<int> skills, bool gotDirectly) =>
        SkillSelectCtrlChest.ShowUIGetSkillsByChest(chestIndex, skills, gotDirectly);

    public void ShowUIChooseSkillByMeet(List<int> skills) => SkillSelectCtrlMeet.ShowUIChooseSkillByMeet(skills, null);

    public void ShowUIChooseSkillByMeetCost(string exchangeCostSkill, List<int> skills) =>
        SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost(exchangeCostSkill, skills);

    public void ShowBattleEventDetailInfo(BattleEventConf eventConf, Action? callback, bool preview) =>
        EventDetailCtrl.RefreshContent(eventConf, callback, preview);

    /// <summary>So many choices in a row, the first among these skills.</summary>
    public void ShowUIChooseSkillByZhuJue(List<int> skills, int counter, string? purpose = null)
    {
        SkillSelectCtrlZhuJue.SetLeftChooseOneInThreeCounter(counter);
        SkillSelectCtrlZhuJue.ShowUIChooseSkillByMeet(skills, purpose);
    }

    /// <summary>The code of any food of a quality but the one named; 0 if there is none.</summary>
    public int RefreshRandomFoodSkill(int quality, string? excludeSkillCode) =>
        SkillDraw.Food(quality, string.IsNullOrEmpty(excludeSkillCode) ? null : StringUtils.ToInt32(excludeSkillCode));

    /// <summary>The player has chosen a skill: it acts now, or in the battles to come.</summary>
    public void OnSelectSkill(SkillConf skillConf, Vector3 pos)
    {
        selectedSkills.Add(skillConf.Code);
        ShowSelectedSkillFlyEffect(skillConf, pos, ButtonPlayerProfile.Transform.Position);
        if (skillConf.ExecutableTimeFrameAfterSelect != 0) return;
        BWar.Instance.SkillEffectManagerCtrl.OnPlayerSelectSkill(unitDataPlayer, skillConf, pos);
        LogUtil.Info("Execute skill on select {0}", skillConf.Code);
    }

    /// <summary>A skill that befalls the player, such as the price of a deal: it acts now and isn't kept.</summary>
    public void OnEventDialogSkillExecute(int skillId, Transform? flyFromTransform)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) is not { } skill) return;
        BWar.Instance.SkillEffectManagerCtrl.OnPlayerSelectSkill(unitDataPlayer, skill, flyFromTransform?.Position ?? Vector3.Zero);
        if (flyFromTransform != null) SkillFlight.ShowSoon(this, skill, flyFromTransform.Position);
        LogUtil.Info("Execute event skill on select {0}", skillId);
    }

    public void ShowSelectedSkillFlyEffect(SkillConf skillConf, Vector3 flyBeginPos, Vector3 flyToPos) =>
        SkillFlight.Show(skillConf, flyBeginPos, flyToPos);

    /// <summary>Shows the backpack in the middle of an event; as a shop it has its box and a button to leave by.</summary>
    public void ShowBuZhenUIShop(bool enterShop, bool enterShopAndRefreshItems)
    {
        if (enterShop && enterShopAndRefreshItems) DoForgeRefreshAction(null);
        layout.ShowShop(enterShop);
    }

    public void CloseBuZhenUIShop() => StartTask(layout.CloseShop());

    public void OnButtonOpen() => layout.HideShopDoors();

    [Offered]
    public void OnButtonClose()
    {
        BuJuCtrl.HideBuZhenAll(RoundLayout.SlideSeconds);
        layout.HideShopDoors();
    }

    [Offered]
    public void OnSupplyUILeave()
    {
        BuJuCtrl.ShowBuZHenStorageSpace(RoundLayout.SlideSeconds);
        ButtonFightClose.SceneObject.SetActive(true);
    }
}
