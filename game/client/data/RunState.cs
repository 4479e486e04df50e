namespace ScriptsGame.DataService;

/// <summary>How the player stands to the run on record.</summary>
public enum RunState
{
    None,

    /// <summary>It is paid for, so it must begin, however late the answer or on however new a home screen.</summary>
    AskedFor,

    /// <summary>Its screen is still to come.</summary>
    Begun,

    Played,

    /// <summary>A server holds it, and nobody plays it: it is to be given up.</summary>
    Left,
}
