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

    /// <summary>The patch was given up and the old release is untouched: check again, or go on.</summary>
    PatchFailed,
}
