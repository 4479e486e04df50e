using System.Globalization;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>The rules of a run, from its start to its end. Every refusal comes before the first change.</summary>
public sealed partial class BackpackService
{
    const int TriesOfARun = 3;

    static MockItemDataService Items => MockItemDataService.Instance;

    /// <summary>The run's document, with a hero whom the player owns.</summary>
    public PlayerBackpackBean getPlayerBackpackData()
    {
        var bean = MockDb.getPlayerBackpackData();
        var isServersHero = !NetClientManager.Instance.IsLocalPlay;
        if (isServersHero || MockDb.GetPlayerItemsDb().FindHero(bean.heroObjectId) is not null) return bean;

        // A new player, or one whose warehouse was lost: the stage progress stays.
        var code = ConstServerConfTable.GetInt(ConstServerConf.RoleInitClassHeroCode);
        var hero = MockDb.getPlayerItem(ItemCategoryConf.Hero, code)
            ?? Items.Give(LogAction.Init, "", new RewardItem(ItemCategoryConf.Hero, code, 1))![0];
        MockDb.ChangePlayer(player => player.head = $"{code}");
        return SetHero(bean, hero);
    }

    /// <summary>Makes this hero the one who plays; not during a run.</summary>
    public PlayerBackpackBean switchRoleClass(PlayerItemsBean heroItem)
    {
        var bean = getPlayerBackpackData();
        BusinessException.RefuseIf(bean.IsUnderWay);
        return SetHero(bean, heroItem);
    }

    /// <summary>Takes the stamina and starts a run. A stage or the training ends a run under way; other modes are refused by it.</summary>
    public PlayerBackpackBean doStartNewBattle(int battleMode, bool isNewUserGuide, string? pveStageCode)
    {
        var bean = getPlayerBackpackData();
        var isStage = battleMode == BackpackBattleModeConf.PVEStory;
        var isTraining = battleMode == BackpackBattleModeConf.NewUserGuide;
        BusinessException.RefuseIf(bean.IsUnderWay && !(isStage || isTraining || isNewUserGuide));
        var mode = BackpackBattleModeConfTable.Instance.GetRecord(battleMode);
        BusinessException.RefuseIf(mode is null or { Code: BackpackBattleModeConf.Expedition }, GameExceptionCode.NOT_OPEN_YET);
        var stage = isStage ? StageNamed(pveStageCode) : null;

        if (StaminaFor(battleMode) is > 0 and var stamina)
            Items.Charge(LogAction.BattleLordFight, $"{battleMode}", [new(ItemCategoryConf.Item, ItemConf.Hp, stamina)]);
        resetBackpackDataToUnBattle(bean);
        bean.battleMode = $"{battleMode}";
        if (stage is not null) EnterStage(bean, stage);
        return Saved(bean);
    }

    /// <summary>Notes that the run's shop has been entered, which happens once a run.</summary>
    public PlayerBackpackBean doEnterShop()
    {
        var bean = getPlayerBackpackData();
        BusinessException.RefuseIf(bean.shopEnterFlag == 1);
        bean.shopEnterFlag = 1;
        return Saved(bean);
    }

    /// <summary>Always refuses: in local play the client fights the battles itself.</summary>
    public void RefuseBattle()
    {
        BusinessException.RefuseIf(!getPlayerBackpackData().IsUnderWay);
        throw new NotSupportedException("Func disabled!");
    }

    /// <summary>Ends the run without a result, as the home screen does with one that it finds. Without a run it does no harm.</summary>
    public GiveUpResult doGiveUpOnGoingBattle(bool manuallyEndInBattleResultUI, bool lastBattleWin)
    {
        var bean = getPlayerBackpackData();
        var result = new GiveUpResult(bean, manuallyEndInBattleResultUI && lastBattleWin, bean.wins, bean.tries, bean.battleMode);
        if (!UnclaimedResult.IsKeptOf(bean)) GiveStaminaBack(bean);
        EndRun(bean);
        return result;
    }

    /// <summary>Ends a run that the player never got to see, and gives its stamina back.</summary>
    public void CallOff(PlayerBackpackBean bean)
    {
        GiveStaminaBack(bean);
        EndRun(bean);
        CurrentRun.Instance.End();
    }

    /// <summary>Puts the run's fields back, without saving, and returns its new, empty items. Hero and stage progress stay.</summary>
    public BackpackItemsData resetBackpackDataToUnBattle(PlayerBackpackBean bean)
    {
        var firstDay = BackpackShopConfTable.Instance.Dict[new(RoundId: 1, (int)BackpackItemRefreshDropPosType.ShopStorageNormal)];
        bean.coin = firstDay.Gold;
        bean.health = firstDay.Health;
        bean.stamina = firstDay.Stamina;
        bean.battleMode = null;
        bean.battleId = Time.Now.Ticks.ToString(CultureInfo.InvariantCulture);
        bean.round = 1;
        bean.tries = TriesOfARun;
        bean.wins = bean.continueWins = 0;
        bean.extraAddHealth = bean.extraAddStamina = bean.extraOwnUniqueItemCount = 0;
        bean.forgeCount = bean.forgeAdvCount = 0;
        bean.shopEnterFlag = bean.objectIdIndex = bean.pveBossDirectly = 0;
        bean.SelectedTalentsDict.Clear();
        return bean.items = new();
    }

    /// <summary>Fills the record with what the player brings to a run: the hero with levels and stars, placed cards, training.</summary>
    public UnitData calculatePlayerAttrs(PlayersBean player, PlayerBackpackBean backpackBean, UnitData unitData)
    {
        if (PlayerAttributes.HeroOf(backpackBean) is { } hero) PlayerAttributes.SetHero(unitData, hero);
        PlayerAttributes.AddPlacedCards(unitData, player);
        PlayerAttributes.AddTraining(unitData, player);
        return unitData;
    }

    static int StaminaFor(int battleMode) => battleMode == BackpackBattleModeConf.NewUserGuide
        ? 0
        : BackpackBattleModeConfTable.Instance.GetRecord(battleMode)?.CostTiLi ?? 0;

    static void GiveStaminaBack(PlayerBackpackBean bean)
    {
        var stamina = StaminaFor(StringUtils.ToInt32(bean.battleMode));
        if (stamina > 0) Items.Give(LogAction.AutoRecoverHp, "called off", new RewardItem(ItemCategoryConf.Item, ItemConf.Hp, stamina));
    }

    PlayerBackpackBean SetHero(PlayerBackpackBean bean, PlayerItemsBean hero)
    {
        bean.heroObjectId = hero.id;
        bean.heroConfId = hero.itemId;
        return EndRun(bean);
    }

    PlayerBackpackBean EndRun(PlayerBackpackBean bean)
    {
        resetBackpackDataToUnBattle(bean);
        return Saved(bean);
    }

    static PlayerBackpackBean Saved(PlayerBackpackBean bean)
    {
        MockDb.SavePlayerBackpackBean(bean);
        return bean;
    }
}
