namespace Zolm.Logic.Ui.Battle;

/// <summary>The two sides of a battle.</summary>
public enum UnitLegion
{
    Own = 0,
    Enemy = 1,
}

/// <summary>What a unit is about. Death is a state among its attributes, so none gets as far as <see cref="Die"/>.</summary>
public enum AvatarState
{
    Idle = 0,
    Moving = 1,
    Attacking = 2,
    Die = 3,
}
