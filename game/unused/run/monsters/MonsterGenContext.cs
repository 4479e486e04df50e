/*
 * Reads the context's own collections; GetGenSpecialMonsters hands out specialMonsters itself, not
 * a copy.
 */
namespace Zolm.Logic.Ui.Battle;

public sealed partial class MonsterGenContext
{
    public bool HasMonsterLevelSet(int monsterId) => monsterLevelsDict.ContainsKey(monsterId);

    public OrderedDictionary<int, int>? GetGenSpecialMonsters() => specialMonsters;
}
