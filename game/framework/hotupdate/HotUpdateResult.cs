namespace Zolm.AssetPatch;

/// <summary>How a check ended, and so what start-up does next. Whichever it is, the bundles in place are one whole release.</summary>
public enum HotUpdateResult
{
    /// <summary>No usable address, version files or answer: go on.</summary>
    Undecided,

    /// <summary>Nothing to do: go on.</summary>
    UpToDate,

    /// <summary>The server's release is for a newer program, whose address has been opened: stop.</summary>
    NeedsWholePackage,

    /// <summary>The new release is in place: relaunch before loading anything else.</summary>
    Patched,

    /// <summary>The connection kept breaking, and the old release is untouched: check again.</summary>
    PatchFailed,

    /// <summary>The patch can't succeed for now, and the old release is untouched: go on.</summary>
    PatchGivenUp,
}
