namespace Pip.Content;

/// <summary>Looks over all finished assets before they are packed. The packer finds every check by itself.</summary>
public abstract class ContentCheck
{
    /// <summary>Its faults are matters of form, which the player never meets: they warn, and stop only the build of a release.</summary>
    public virtual bool IsOfForm => false;

    /// <summary>It looks at the tables alone, and runs before the makers: one that draws from a wrong row would stumble over it.</summary>
    public virtual bool ReadsOnlyTables => false;

    /// <summary>One line a fault, each naming its file and the place in it.</summary>
    public abstract IEnumerable<string> FindFaults(AssetSet assets);
}

/// <summary>Wrong content; the message names the file and the place in it.</summary>
public sealed class ContentException(string message) : Exception(message);
