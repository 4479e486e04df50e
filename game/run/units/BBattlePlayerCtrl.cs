using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The player's hero behind his fence. He doesn't strike himself: each item in his backpack does.</summary>
public sealed class BBattlePlayerCtrl : Component
{
    public BWarSceneCtrl WarSceneCtrl = null!;
    public BUnitCtrl UnitCtrl = null!;
    public Transform atkRangeRadiusHintTransform = null!;
    public Transform BagItemsAttackEffectRootTransform = null!;

    /// <summary>Where the items are thrown from.</summary>
    public Transform HitPointTransform = null!;

    public Transform TalkPosTransform = null!;

    /// <summary>The fence; the hero's bar stands on it.</summary>
    public Transform libaTransform = null!;

    Tween? fenceShake;

    /// <summary>The run's one offer of a revival has been taken.</summary>
    public bool UsedRevival { get; set; }

    /// <summary>He is set up for the day, and it hasn't been won yet.</summary>
    public bool IsWorking { get; private set; }

    UnitData Data => UnitCtrl.GetUnitData();

    /// <summary>At the start of a run: shows the hero, with full life.</summary>
    public void PreLoadAvatarAndHpInfo(UnitData playerUnitData, HeroConf playerHeroConf)
    {
        UnitCtrl.SetUnMovableHeroInfo(preLoadForBattleBegin: true, playerHeroConf, loadHeroAttr: true);
        StartFrom(playerUnitData);
        Data.SetAttrVal(BattleAttrHp, Data.GetHpMax());
    }

    /// <summary>A task that arms the hero for a day. Of the day before he keeps nothing but his hit points.</summary>
    public IEnumerator OnWarStart(UnitData playerUnitData, HeroConf playerHeroConf)
    {
        UnitCtrl.SetUnMovableHeroInfo(preLoadForBattleBegin: false, playerHeroConf, loadHeroAttr: false);
        UnitCtrl.Avatar.TurnAway(true);
        var keptLife = Data.GetHp();
        StartFrom(playerUnitData);
        WarSceneCtrl.InstallUnit(UnitCtrl);

        Data.SetAttrVal(BattleAttrHp, keptLife > 0 ? keptLife : Data.GetHpMax());
        Data.SetAttrVal(BattleAttrShield, 0);
        Data.SetAttrVal(BattleAttrTempAddAtk, 0);
        IsWorking = true;
        yield break;
    }

    public void OnEnterNextRound()
    {
        IsWorking = false;
        UnitCtrl.Avatar.TurnAway(false);
    }

    /// <summary>The run is over.</summary>
    public void OnWarEndExit()
    {
        OnEnterNextRound();
        UsedRevival = false;
    }

    public BUnitCtrl? FindTarget(BattleAffectTarget affectTarget, float atkRange) =>
        WarSceneCtrl.FindTarget(UnitCtrl, affectTarget, atkRange);

    /// <summary>An item's cooldown at the hero's attack speed.</summary>
    public float GetAdjustCd(float cd) => cd / Data.GetAtkSpeedFactor();

    public void ShakeLiBa()
    {
        if (fenceShake is not { IsDone: false }) fenceShake = libaTransform.ShakePosition(new Vector3(.15f), .1f);
    }

    public void RefreshAtkRangeCircleHint() => RefreshAtkRangeCircleHint(Data.GetAttackRange());

    public void RefreshAtkRangeCircleHint(float range)
    {
        if (range <= 0) return;
        atkRangeRadiusHintTransform.LocalScale = new Vector3(range);
        atkRangeRadiusHintTransform.SceneObject.SetActive(true);
    }

    protected override void OnWake()
    {
        BWar.Instance.BattlePlayerCtrl = this;
        UnitCtrl.SetAsPlayerRole();
    }

    protected override void OnUpdate()
    {
        RefreshAtkRangeCircleHint();
    }

    // Cleared first, or an effect of yesterday would take its bonus back from today's values.
    void StartFrom(UnitData playerUnitData)
    {
        Data.Clear();
        Data.CopyFrom(playerUnitData);
    }
}
