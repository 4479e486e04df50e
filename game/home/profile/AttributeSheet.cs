using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>A panel with the player's twenty attributes in three groups.</summary>
public abstract class AttributeSheet : UIPanelLogic
{
    public Transform RootTransform = null!;
    public Button ButtonClose = null!;
    public Image ImageHead = null!;
    public Transform AtkParentTransform = null!;
    public Transform DefenseParentTransform = null!;
    public Transform UtilParentTransform = null!;
    public PlayerProfileBattleAttrCtrl PlayerAttrTemplateGo = null!;
    public BattleAttrIconContainerCtrl AttrIconContainerCtrl = null!;

    static ReadOnlySpan<BattleAttr> Attack =>
    [
        BattleAttrPowerFactor, BattleAttrAtkSpeedFactor,
        BattleAttrCriticalChanceRate, BattleAttrCriticalDamage,
        BattleAttrRange, BattleAttrDistanceDamageFactor,
        BattleAttrBlastRadius, BattleAttrKnockbackRate,
    ];

    static ReadOnlySpan<BattleAttr> Defence =>
    [
        BattleAttrHPRegenFactor, BattleAttrMaxHP,
        BattleAttrDefense, BattleAttrReflectDMGFactor,
        BattleAttrLifestealPercentageFactor, BattleAttrShieldGainFactor,
    ];

    // Not by code: each kind of money has a line of its own.
    static ReadOnlySpan<BattleAttr> Utility =>
    [
        BattleAttrCoinGainFactor, BattleAttrNightIncome,
        BattleAttrCapsRate, BattleAttrEarnsCapNightly,
        BattleAttrLuck, BattleAttrBagExpansion,
    ];

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIEnable() => PopIn(RootTransform);

    public override void OnUIStart() => LoadContents();

    /// <summary>Works the attributes out anew.</summary>
    public virtual void LoadContents()
    {
        var player = Attributes();
        UiUtil.ShowPlayersHead(ImageHead, Role.MyRole.head);
        LoadAttrsAtk(player);
        LoadAttrsDefense(player);
        LoadAttrsUtil(player);
    }

    public void LoadAttrsAtk(UnitData unitData) => LoadGroup(Attack, AtkParentTransform, unitData);

    public void LoadAttrsDefense(UnitData unitData) => LoadGroup(Defence, DefenseParentTransform, unitData);

    public void LoadAttrsUtil(UnitData unitData) => LoadGroup(Utility, UtilParentTransform, unitData);

    /// <summary>Adds a row with the value that is in effect.</summary>
    public void LoadPlayerAttr(BattleAttr battleAttr, Transform parentTransform, UnitData unitData)
    {
        var row = PlayerAttrTemplateGo.CopyTo(parentTransform);
        row.RefreshContent(
            AttrIconContainerCtrl.GetBattleAttrSprite(battleAttr),
            BattleAttrIconContainerCtrl.GetBattleAttrName(battleAttr),
            BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(battleAttr, unitData.GetAttrFixUpVal(battleAttr)));
        row.SceneObject.SetActive(true);
    }

    /// <summary>Those of the stored player: the hero's own, with its levels and stars, cards and training on top.</summary>
    protected virtual UnitData Attributes()
    {
        var backpacks = MockBackpackService.backpackService;
        return backpacks.calculatePlayerAttrs(MockDb.GetPlayersBean(), backpacks.getPlayerBackpackData(), new UnitData());
    }

    void LoadGroup(ReadOnlySpan<BattleAttr> attributes, Transform parent, UnitData player)
    {
        UiUtil.RemoveAllChildren(parent, true);
        foreach (var attribute in attributes) LoadPlayerAttr(attribute, parent, player);
    }
}
