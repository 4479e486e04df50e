namespace zolm.confapi;

/// <summary>What effects can react to in a fight between two backpacks.</summary>
public enum BackpackBattleEventType
{
    BattleStart = 1,
    HitTarget = 2,
    MissTarget = 3,
    AttackDamage = 4,
    Reincarnate = 7,
    StaminaCostOver = 8,
    PiBeiStart = 9,
    AttrAdd = 10,
    AttrSub = 11,
    ItemActivate = 12,
    PlayingCardOpen = 13,
    PotionUsed = 14,
    EnterBattleRage = 15,
    ExitBattleRage = 16,
    AttackDamageTotalWithVampirism = 17,
}
