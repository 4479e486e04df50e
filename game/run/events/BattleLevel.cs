namespace Zolm.Logic.Ui.Battle;

/// <summary>The level within a run, and the experience towards the next.</summary>
public sealed class BattleLevel
{
    public int Level { get; private set; } = 1;

    public long Exp { get; private set; }

    public bool IsLast => LevelBattleConfTable.Instance.GetRecord(Level + 1) == null;

    /// <summary>Answers the levels gained. On the last level, what exceeds its row is lost.</summary>
    public int Add(long exp)
    {
        var (levels, before) = (LevelBattleConfTable.Instance, Level);
        Exp += exp;
        while (levels.GetRecord(Level) is { } row && Exp >= row.Exp)
        {
            if (IsLast)
            {
                Exp = row.Exp;
                break;
            }
            (Level, Exp) = (Level + 1, Exp - row.Exp);
        }
        return Level - before;
    }
}
