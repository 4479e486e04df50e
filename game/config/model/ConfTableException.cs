namespace zolm.confapi;

/// <summary>A table that cannot be used; the message begins with the name of its file.</summary>
public sealed class ConfTableException(Type tableType, string reason) : Exception($"{tableType.Name}.json: {reason}");
