namespace Zolm.Logic.Ui;

/// <summary>What a red dot stands for.</summary>
public enum RedPointCondType
{
    /// <summary>Anything on the home page: the battle pass, the handbook, a starting weapon or the sign-in.</summary>
    HomeBattle = 0,
    HomeCard = 1,

    /// <summary>Free diamonds.</summary>
    HomeShop = 2,

    /// <summary>Never lit.</summary>
    RewardGuaJiIcon = 3,
    RewardBattlePassIcon = 4,

    /// <summary>A reward in the handbook.</summary>
    RewardTuJian = 5,
    HintBuyInitWeapon = 6,
    HintSingIn = 7,
}
