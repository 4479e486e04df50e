/*
 * Plays the start of a run as one coroutine, which the round home starts as a task of its own.
 * Play loads the battlefield, computes the player's attributes, opens the backpack's cells, packs
 * the starting items and, once the black screen has gone, hands over to the run's course. The
 * order matters, because the cell count, the fast speed and the attack range are read from those
 * attributes. What it sets up is kept in the round home, and an exception in any step makes the
 * home call the run off.
 */
using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>From the first frame of a run to its first event. A run never resumes: each begins on day 1 without notes.</summary>
sealed class RunOpening(UIBackPackBattleRoundHome home)
{
    const int FewestCells = 9;
    const int GuidedWeaponCell = 6;

    static readonly WaitForSeconds Moment = new(.1f);
    static readonly WaitForSeconds ItemPause = new(.2f);

    public IEnumerator Play()
    {
        // The start button has loaded it; a run that a server begins comes without.
        var stage = BackpackDataService.GetCurrentStageConf();
        yield return BattleScene.Load(stage.BattleMap);
        if (!BattleScene.IsThere) throw new InvalidOperationException("There is no battlefield to open the run on.");
        BWarSceneCtrl.Instance.OnEnterBattle();
        UIEffectManagerCtrl.Instance?.StopUIHomeEffectShow();
        GameSoundManager.Instance.PlayMusicBattleBuZhenBgm();
        UiUtil.RefreshUIHeadIcon(home.ImageHead, $"{BackpackDataService.ChosenHero.GetConfKey()}");
        home.Layout.ShowOpening();
        yield return Moment;

        var (player, attributes) = (MockDb.GetPlayersBean(), home.unitDataPlayer);
        attributes.Clear();
        MockBackpackService.backpackService.calculatePlayerAttrs(player, MockDb.getPlayerBackpackData(), attributes);
        yield return home.EventSelectCtrl.Init();

        var cells = Math.Max(ConstConfTable.GetInt(ConstConf.BackpackInitGeZiCount), FewestCells);
        // With 6 cells configured and an expansion of 2, the floor first lifts 6 to 9 and the
        // expansion then makes it 11.
        home.backPackGeZiManager.SetOpenGeZiCount(cells + GameUtil.Whole(attributes.GetAttrVal(BattleAttr.BattleAttrBagExpansion)));
        yield return Moment;

        // The list keeps the ids from before upgrading, since Pack looks up the upgraded id only
        // for the item it places.
        home.playerInitItems.AddRange(StartingItemsOf(player));
        yield return Pack(home.playerInitItems);

        home.Box.ResetPrice();
        home.Money.Empty();
        home.BuJuCtrl.SetInitBackpackItemsPropData();
        // Applies the stored choice without writing it back; saving would also mark the speed
        // function as opened.
        home.SetCurrentTimeSpeedUp(player.BattleTimeSpeedUp, save: false);
        ShowHero(BWar.Instance.BattlePlayerCtrl);
        home.Course.AnnounceDay();
        BWar.Instance.TaskMissionCtrl.SetTaskMissionState(true);

        BuriedPointService.Instance.OnPVEBattleStart(stage.StageCode.ToString(CultureInfo.InvariantCulture));

        // Nobody should march in, or be announced, before there is light to see them.
        yield return new WaitUntil(() => !home.ImageFullBlackNight.SceneObject.ActiveInHierarchy);
        BWarSceneCtrl.Instance.NoteEarnings();
        yield return home.EventSelectCtrl.ShowBattleBeginSendArmyEnemy(stage);
        home.Course.BeginEvents(stage.BattleStartEvent);
    }

    /// <summary>Puts items into the backpack one by one, each at the level that the player has upgraded it to.</summary>
    public IEnumerator Pack(IReadOnlyList<int> itemIds)
    {
        for (var i = 0; i < itemIds.Count; i++)
        {
            if (i > 0) yield return ItemPause;
            var itemId = MockDb.GetPlayersBean().GetLevelOneBaseItemUpgradeToLevelItemId(itemIds[i]);
            // An id without a record is skipped, though any pause before it still passes. Only
            // index 0 can take the guided cell, so if that item is skipped, no later one goes
            // there.
            if (BackpackItemConfTable.Instance.GetRecord(itemId) is { } item)
                Pack(item, isWhereGuided: i == 0 && home.Guide.IsDue);
        }
    }

    void Pack(BackpackItemConf item, bool isWhereGuided)
    {
        var objectId = home.BuJuCtrl.GetNextObjectId();
        var guided = new ProtoBackpackItem { ObjectId = objectId, ItemId = item.Id, SpaceIndex = GuidedWeaponCell };
        if (isWhereGuided) home.BuJuCtrl.Maker.MakeOnCell(guided);
        else home.BuJuCtrl.Maker.MakeNew(item, objectId, triesBoard: true);
    }

    void ShowHero(BBattlePlayerCtrl hero)
    {
        var row = BackpackDataService.ChosenHero;
        hero.PreLoadAvatarAndHpInfo(home.unitDataPlayer, row);
        hero.RefreshAtkRangeCircleHint(home.unitDataPlayer.GetAttackRange());
        home.playerTalkDialogCtrl.SetPosTrackTarget(hero.TalkPosTransform);
    }

    static List<int> StartingItemsOf(PlayersBean player)
    {
        // Unknown ids are dropped; if none remain, the configured weapon is the only item,
        // unlocked first if the player lacks it.
        if (player.AbleToUseInitItems.FindAll(PlayersBean.IsKnown) is { Count: > 0 } packed) return packed;
        var weapon = ConstConfTable.GetInt(ConstConf.BackpackPlayerInitWeaponItemId);
        if (!player.HasUnlockedBackpackItem(weapon)) player.OnUnlockGuideItem(weapon);
        return [weapon];
    }
}
