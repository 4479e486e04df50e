namespace zolm.confapi;

/// <summary>The broad families of items.</summary>
public enum BattleItemCategory
{
    Weapon = 0,
    Armor = 1,
    Food = 2,
    Pet = 3,
    Other = 99,
}
