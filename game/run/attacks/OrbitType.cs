namespace Zolm.Logic.Ui.Battle;

/// <summary>The shape of a flight.</summary>
public enum OrbitType
{
    Line = 0,
    Parabolic = 1,
}
