namespace Zolm.Logic.Ui.Battle;

public sealed partial class BWar
{
    public const int NoBattleResult = -1;
    public const int BattleLost = 0;
    public const int BattleWon = 1;

    /// <summary>How the last battle ended, until the home screen has chosen an offer by it. Giving up counts as lost.</summary>
    public static int LastBattleResultTypeForFunctionOpenCheck { get; set; } = NoBattleResult;
}
