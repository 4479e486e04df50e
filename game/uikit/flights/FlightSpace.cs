namespace Zolm.Logic.Ui.Animation;

/// <summary>Flights measure in canvas units, so that they look the same and take as long in a window of any size.</summary>
static class FlightSpace
{
    /// <summary>A canvas unit in the world.</summary>
    public const float Unit = 1 / Sprite.PixelsPerUnit;

    /// <summary>A random point of the world within so many canvas units of another, at its depth.</summary>
    public static Vector3 Scattered(Vector3 point, int range) =>
        range > 0 ? point + Chance.ForLooks.InsideUnitSphere() with { Z = 0 } * range * Unit : point;
}
