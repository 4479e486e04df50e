using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>The twenty attributes that the player sets out with: the hero's own, with cards and training on top.</summary>
public sealed class UIPlayerProfile : UIPanelLogic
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

    /// <summary>Works the attributes out anew from the stored player.</summary>
    public void LoadContents()
    {
        var backpacks = MockBackpackService.backpackService;
        var player = backpacks.calculatePlayerAttrs(MockDb.GetPlayersBean(), backpacks.getPlayerBackpackData(), new UnitData());
        UiUtil.RefreshUIHeadIcon(ImageHead, Role.MyRole.head);
        LoadGroup(Attack, AtkParentTransform, player);
        LoadGroup(Defence, DefenseParentTransform, player);
        LoadGroup(Utility, UtilParentTransform, player);
    }

    void LoadGroup(ReadOnlySpan<BattleAttr> attributes, Transform parent, UnitData player)
    {
        UiUtil.RemoveAllChildren(parent, true);
        foreach (var attribute in attributes)
        {
            var row = PlayerAttrTemplateGo.CopyTo(parent);
            row.RefreshContent(
                AttrIconContainerCtrl.GetBattleAttrSprite(attribute),
                BattleAttrIconContainerCtrl.GetBattleAttrName(attribute),
                BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(attribute, player.GetAttrFixUpVal(attribute)));
            row.SceneObject.SetActive(true);
        }
    }
}
