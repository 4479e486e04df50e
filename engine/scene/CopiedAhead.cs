namespace Pip.Engine;

/// <summary>Marks the inactive pattern of a list's entries. Where its screen is read ahead, so many entries are made ahead, too.</summary>
public sealed class CopiedAhead : Component
{
    public int Times { get; set; }
}
