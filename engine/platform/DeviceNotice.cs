namespace Pip.Engine;

public enum DeviceTrouble
{
    /// <summary>What the player does now will be lost.</summary>
    CannotSave,

    /// <summary>The save was damaged, and the one before it serves.</summary>
    OlderSave,

    /// <summary>The save was damaged, there was no other, and what could still be read of it serves.</summary>
    SalvagedSave,

    /// <summary>The save was damaged, and there was no other.</summary>
    LostSave,
    DamagedAsset,
    NoMemory,
    NoGraphicsCard,
}

/// <summary>Something that the player must be told, and not only the log.</summary>
/// <param name="Trouble">The game has the words for it.</param>
/// <param name="Detail">The file, or the system's own words.</param>
public sealed record DeviceNotice(DeviceTrouble Trouble, string Detail);
