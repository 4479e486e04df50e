namespace Zolm.Logic.Ui;

/// <summary>Lights a red dot while something waits for the player. It asks anew each frame, so nobody has to tell it of a change.</summary>
public sealed class RedPointDisplayCtrl : Component
{
    public SceneObject? redpointGo;
    public RedPointCondType CondType;

    /// <summary>Covers the red while all that waits takes the golden pass.</summary>
    public SceneObject? NeedsPassGo;

    protected override void OnUpdate()
    {
        if (redpointGo == null || !Enum.IsDefined(CondType)) return;
        redpointGo.SetActive(IsLit(CondType, hasPass: true));
        NeedsPassGo?.SetActive(!IsLit(CondType, GoldenPass.IsOwned));
    }

    static bool IsLit(RedPointCondType type, bool hasPass) => type switch
    {
        RedPointCondType.HomeBattle => WaitingRewards.InBattlePass(hasPass) || WaitingRewards.InHandbook()
            || WaitingRewards.AmongStartingWeapons() || WaitingRewards.InSignIn(),
        RedPointCondType.HomeCard => PanelHomeCardPanelCtrl.HasRedPointHintForCardFunc(),
        RedPointCondType.HomeShop => PlayerDataService.HasFreeDiamondToClaim(),
        RedPointCondType.RewardBattlePassIcon => WaitingRewards.InBattlePass(hasPass),
        RedPointCondType.RewardTuJian => WaitingRewards.InHandbook(),
        RedPointCondType.HintBuyInitWeapon => WaitingRewards.AmongStartingWeapons(),
        RedPointCondType.HintSingIn => WaitingRewards.InSignIn(),
        _ => false,
    };
}
