namespace Pip.Engine;

/// <summary>Where in its emitter's rectangle a particle is born.</summary>
public enum EmitterShape
{
    /// <summary>Anywhere in it; without a size, that is one point.</summary>
    Box,

    /// <summary>Anywhere in the oval that fits into it.</summary>
    Disc,

    /// <summary>On the edge of that oval.</summary>
    Ring,
}
