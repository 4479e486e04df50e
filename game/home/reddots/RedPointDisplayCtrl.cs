namespace Zolm.Logic.Ui;

/// <summary>Lights a red dot while something waits for the player. It asks anew each frame, so nobody has to tell it of a change.</summary>
public sealed class RedPointDisplayCtrl : Component
{
    public SceneObject? redpointGo;
    public RedPointCondType CondType;

    protected override void OnUpdate()
    {
        if (redpointGo != null && Enum.IsDefined(CondType)) redpointGo.SetActive(IsLit(CondType));
    }

    static bool IsLit(RedPointCondType type) => type switch
    {
        RedPointCondType.HomeBattle => IsLit(RedPointCondType.RewardBattlePassIcon) || IsLit(RedPointCondType.RewardTuJian)
            || IsLit(RedPointCondType.HintBuyInitWeapon) || IsLit(RedPointCondType.HintSingIn),
        RedPointCondType.HomeCard => PanelHomeCardPanelCtrl.HasRedPointHintForCardFunc(),
        RedPointCondType.HomeShop => PlayerDataService.HasFreeDiamondToClaim(),
        RedPointCondType.RewardBattlePassIcon => WaitingRewards.InBattlePass(),
        RedPointCondType.RewardTuJian => WaitingRewards.InHandbook(),
        RedPointCondType.HintBuyInitWeapon => WaitingRewards.AmongStartingWeapons(),
        RedPointCondType.HintSingIn => WaitingRewards.InSignIn(),
        _ => false,
    };
}
