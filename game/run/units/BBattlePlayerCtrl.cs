using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The player's hero behind his fence. He doesn't strike himself: each item in his backpack does.</summary>
public sealed class BBattlePlayerCtrl : Component
{
    const int ActsInBattle = 1;
    const float DefaultSkillCooldown = 4;
    const string FenceHit = "hit_fence";
    const float SplinterSeconds = .6f;

    /// <summary>Under a swarm, more would hide the fence.</summary>
    const int MostSplinterings = 4;

    public BWarSceneCtrl WarSceneCtrl = null!;
    public BUnitCtrl UnitCtrl = null!;
    public Transform atkRangeRadiusHintTransform = null!;
    public BBagItemAttackEffectCtrl BagItemAttackEffectGo = null!;
    public Transform BagItemsAttackEffectRootTransform = null!;
    public BSkillsAutoReleaseCdManager SkillsAutoReleaseCdManager = null!;

    /// <summary>Where the items are thrown from.</summary>
    public Transform HitPointTransform = null!;

    public Transform TalkPosTransform = null!;

    /// <summary>The fence; the hero's bar stands on it.</summary>
    public Transform libaTransform = null!;

    readonly List<BBagItemAttackEffectCtrl> attacks = [];
    readonly HeroGauges gauges = new();
    readonly float[] splintersEndAt = new float[MostSplinterings];
    int nextSplinters;
    BattleToll? toll;
    Tween? fenceShake;

    /// <summary>The run's one offer of a revival has been taken.</summary>
    public bool UsedRevival { get; set; }

    /// <summary>Of his last fall, in this run.</summary>
    public Downfall? Downfall { get; set; }

    /// <summary>He is armed for the day, and it hasn't been won yet.</summary>
    public bool IsWorking { get; private set; }

    public bool IsAllBagItemAttackEffectSceneObjectsLoaded => attacks.TrueForAll(static attack => attack.IsItemModelLoaded());

    UnitData Data => UnitCtrl.GetUnitData();

    /// <summary>At the start of a run: shows the hero, with full life.</summary>
    public void PreLoadAvatarAndHpInfo(UnitData playerUnitData, HeroConf playerHeroConf)
    {
        UnitCtrl.SetUnMovableHeroInfo(preLoadForBattleBegin: true, playerHeroConf, loadHeroAttr: true);
        StartFrom(playerUnitData);
        Data.SetAttrVal(BattleAttrHp, Data.GetHpMax());
        RefreshUIHpBar(false);
    }

    /// <summary>A task that arms the hero for a day. Of the day before he keeps nothing but his hit points.</summary>
    public IEnumerator OnWarStart(UnitData playerUnitData, HeroConf playerHeroConf)
    {
        Disarm();
        UnitCtrl.SetUnMovableHeroInfo(preLoadForBattleBegin: false, playerHeroConf, loadHeroAttr: false);
        UnitCtrl.Avatar.TurnAway(true);
        var keptLife = Data.GetHp();
        StartFrom(playerUnitData);
        WarSceneCtrl.InstallUnit(UnitCtrl);

        var items = BWar.Instance.BagItemsRootTransform?.GetComponentsInChildren<BBattleBagItemCtrl>() ?? [];
        Equip([.. items.Select(item => item.GetBackpackItemConf()).OfType<BackpackItemConf>()]);
        Data.SetAttrVal(BattleAttrHp, keptLife > 0 ? keptLife : Data.GetHpMax());
        toll = null;
        Data.SetAttrVal(BattleAttrShield, 0);
        Data.SetAttrVal(BattleAttrTempAddAtk, 0);
        RefreshUIShield(init: true);
        RefreshUIAtk(init: true);

        attacks.AddRange(items.Select(CreateBagItemAttackEffectGo));
        while (!IsAllBagItemAttackEffectSceneObjectsLoaded) yield return null;
        foreach (var attack in attacks) attack.DoBattleAttacking(this);
        Learn(BWar.Instance.BattleRoundHome?.Skills.Codes ?? []);
        IsWorking = true;
    }

    /// <summary>The day is won: he turns round to the fire.</summary>
    public void OnEnterNextRound()
    {
        IsWorking = false;
        UnitCtrl.Avatar.TurnAway(false);
        StopAllBagUseItemCdEffects();
        gauges.ShowShield(0, quietly: true);
        gauges.ShowAttack(0, quietly: true);
    }

    /// <summary>The run is over.</summary>
    public void OnWarEndExit()
    {
        Disarm();
        OnEnterNextRound();
        (UsedRevival, Downfall) = (false, null);
        Data.Clear();
    }

    public BBagItemAttackEffectCtrl CreateBagItemAttackEffectGo(BBattleBagItemCtrl bagItemCtrl)
    {
        var attack = BagItemAttackEffectGo.CopyTo(BagItemsAttackEffectRootTransform);
        attack.Transform.Position = HitPointTransform.Position;
        attack.PreLoadItemModel(bagItemCtrl.GetBackpackItemConf(), bagItemCtrl);
        return attack;
    }

    public void StopAllBagUseItemCdEffects()
    {
        foreach (var attack in attacks)
        {
            attack.StopSelfEffect();
            attack.EndGrayCdEffect();
        }
    }

    /// <summary>Remembers it for the moment of his fall, which may be this.</summary>
    public void OnLifeLost(LostLife loss)
    {
        // Only now, as a potion may have healed him since the start. Rounded up, as a wound that takes 10.5 costs 11.
        toll ??= new(lifeAtFirst: MathF.Ceiling(Data.GetHp() + loss.Life));
        toll.Add(loss);
        if (Data.GetHp() <= 0) Downfall = toll.Explain(LastStand.Of(Data));
    }

    public BUnitCtrl? FindTarget(BattleAffectTarget affectTarget, float atkRange) =>
        WarSceneCtrl.FindTarget(UnitCtrl, affectTarget, atkRange);

    /// <summary>An item's cooldown at the hero's attack speed.</summary>
    public float GetAdjustCd(float cd) => cd / Data.GetAtkSpeedFactor();

    public void ShakeLiBa()
    {
        if (fenceShake is not { IsDone: false }) fenceShake = libaTransform.ShakePosition(new Vector3(.15f), .1f);
    }

    /// <summary>Splinters fly where a monster has struck the fence, so that one sees who it was.</summary>
    public void ShowBlowOf(BUnitCtrl monster)
    {
        if (Time.GameTime < splintersEndAt[nextSplinters]) return;
        splintersEndAt[nextSplinters] = Time.GameTime + SplinterSeconds;
        nextSplinters = (nextSplinters + 1) % splintersEndAt.Length;
        BattleEffects.Show(FenceHit, UnitCtrl.Transform.Position with { X = monster.Transform.Position.X }, SplinterSeconds);
    }

    public void SetHpBarLocation()
    {
        var bar = BWar.Instance.PlayerHpBarCtrl.HpBarCtrl;
        bar.trackPosTransform = libaTransform;
        bar.UpdatePosByTrackPos();
    }

    public void RefreshAtkRangeCircleHint() => RefreshAtkRangeCircleHint(Data.GetAttackRange());

    public void RefreshAtkRangeCircleHint(float range)
    {
        if (range <= 0) return;
        atkRangeRadiusHintTransform.LocalScale = new Vector3(range);
        atkRangeRadiusHintTransform.SceneObject.SetActive(true);
    }

    public void RefreshUIShield(bool init) => gauges.ShowShield(GameUtil.Whole(Data.GetShield()), init);

    public void RefreshUIAtk(bool init) => gauges.ShowAttack(GameUtil.Whole(Data.GetAttrVal(BattleAttrTempAddAtk)), init);

    /// <param name="forceUseRoundHomeUnitData">Against the maximum of the run, which the night's choices raise.</param>
    public void RefreshUIHpBar(bool forceUseRoundHomeUnitData)
    {
        var ofRun = forceUseRoundHomeUnitData ? BWar.Instance.BattleRoundHome?.unitDataPlayer : null;
        HeroGauges.ShowLife(Data.GetHp(), (ofRun ?? Data).GetHpMax());
    }

    protected override void OnWake()
    {
        BWar.Instance.BattlePlayerCtrl = this;
        UnitCtrl.SetAsPlayerRole();
    }

    protected override void OnStart() => SetHpBarLocation();

    protected override void OnUpdate()
    {
        RefreshUIHpBar(forceUseRoundHomeUnitData: !IsWorking);
        RefreshAtkRangeCircleHint();
        if (!IsWorking) return;
        RefreshUIShield(init: false);
        RefreshUIAtk(init: false);
    }

    void Disarm()
    {
        attacks.Clear();
        HSceneUtil.DestroyImmediateChilds(BagItemsAttackEffectRootTransform);
        SkillsAutoReleaseCdManager.ClearLastSkills();
    }

    // Cleared first, or an effect of yesterday would take its bonus back from today's values.
    void StartFrom(UnitData playerUnitData)
    {
        Data.Clear();
        Data.CopyFrom(playerUnitData);
    }

    // To fight with an item is to get to know it.
    void Equip(List<BackpackItemConf> items)
    {
        foreach (var item in items) BattleSkillEffectManagerCtrl.AddAttrs(item.EquipedAddAttr, Data, needRevoke: false);
        var unknown = items.FindAll(item => item.DisableUnlockInBattle == 0 && !MockDb.GetPlayersBean().HasUnlockedBackpackItem(item.Id));
        if (unknown.Count > 0) MockDb.ChangePlayer(player => unknown.ForEach(item => player.OnUnlockGuideItem(item.Id)));
    }

    void Learn(List<int> skillCodes)
    {
        var buttons = PanelOperSkillCtrl.Instance;
        foreach (var code in skillCodes)
        {
            if (SkillConfTable.Instance.GetRecord(code) is not { ExecutableTimeFrameAfterSelect: ActsInBattle } skill) continue;
            if (skill.SkillCategory == BattleSkillCategory.ManuallyOper) buttons.LoadSkill(code, initCdReady: true);
            else SkillsAutoReleaseCdManager.AddAutoReleaseSkill(UnitCtrl, code, DefaultSkillCooldown);
        }
        buttons.ShowOperSkillPanelIfNeededOnBattle();
    }
}
