namespace Zolm.Logic.Ui.Battle;

/// <summary>What a run leaves of its computed gains, as it counts in whole numbers. Whoever promises or values one asks here.</summary>
public static class WholeGains
{
    /// <summary>A shield or a cure, raised by the hero's percentage.</summary>
    public static int Raised(float amount, float percent) => GameUtil.Whole(amount + amount * percent / 100);

    /// <summary>The life that a blow brings its striker, if he steals any at all.</summary>
    public static int Stolen(float damage, float percent) => percent > 0 ? GameUtil.Whole(Math.Max(percent / 100 * damage, 1)) : 0;

    public static int ShareOfLife(float mostLife, float percent) => GameUtil.Whole(percent * mostLife / 100);

    public static int AddedDamage(float perThrow) => (int)perThrow;

    /// <summary>Halves go to the even number; a factor below 1 takes nothing away.</summary>
    public static int Notes(int notes, float factor) => factor > 1 ? (int)MathF.Round(factor * notes) : notes;

    /// <summary>What is left after a blow, which so takes the part of a point whole.</summary>
    public static int LifeLeft(float life, float damage) => GameUtil.Whole(life - damage);
}
