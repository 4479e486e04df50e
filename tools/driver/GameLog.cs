namespace Pip.Tools;

/// <summary>All that a headless game has logged, on any thread. An error that the test doesn't account for fails it at the end.</summary>
public sealed class GameLog
{
    const int TailLength = 20;

    readonly System.Threading.Lock gate = new();
    readonly List<LogEntry> entries = [];
    readonly List<LogEntry> errors = [];
    readonly List<string> allowed = [];

    public IReadOnlyList<LogEntry> Entries
    {
        get
        {
            lock (gate) return [.. entries];
        }
    }

    public string Tail => string.Join('\n', Entries.TakeLast(TailLength).Select(entry => $"  {entry.Type}: {entry.Message}"));

    public bool Contains(string words) => Entries.Any(entry => entry.Message.Contains(words));

    /// <summary>Fails unless an error with these words has been logged, and accounts for all that have them so far.</summary>
    public void ExpectError(string words)
    {
        lock (gate)
        {
            if (errors.RemoveAll(error => error.Message.Contains(words)) == 0) throw Failure($"No error says \"{words}\".");
        }
    }

    /// <summary>Accounts for errors with these words, before or after, whether they come or not.</summary>
    public void AllowErrors(string words) => allowed.Add(words);

    /// <summary>Drops the entries so far, for a test that measures memory. Their errors still count.</summary>
    public void Forget()
    {
        lock (gate)
        {
            entries.Clear();
            entries.TrimExcess();
        }
    }

    internal void Add(LogEntry entry)
    {
        lock (gate)
        {
            entries.Add(entry);
            if (entry.IsError) errors.Add(entry);
        }
    }

    internal void FailOnUnexpectedErrors()
    {
        lock (gate)
        {
            var unexpected = errors.FindAll(error => !allowed.Exists(error.Message.Contains));
            if (unexpected is not [var first, ..]) return;
            throw Failure($"The game logged {unexpected.Count} unexpected error(s). The first: {first.Message}\n{first.StackTrace}");
        }
    }

    internal DriverException Failure(string what) => new($"{what}\nThe log ends:\n{Tail}");
}

/// <summary>The game didn't let the driver do what a test asked for.</summary>
public sealed class DriverException(string message) : Exception(message);
