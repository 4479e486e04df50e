using System.Diagnostics.CodeAnalysis;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>The local server's rules refuse a request; the client is told the code.</summary>
public sealed class BusinessException : Exception
{
    readonly int code;
    readonly string reason;

    BusinessException(int code, string reason) : base($"{code}-{reason}") => (this.code, this.reason) = (code, reason);

    public static BusinessException create(int code) => build(code);

    /// <summary>A refusal whose reason is the code's text, filled with the arguments.</summary>
    public static BusinessException build(int code, params ReadOnlySpan<object?> args) => new(code, getMessage(code, args));

    /// <summary>The code's text in the player's language; empty when it has none.</summary>
    public static string getMessage(int code, params ReadOnlySpan<object?> args) =>
        LanguageTextManager.GetText(LanguageKeysConst.Error(code), args) ?? "";

    public int getCode() => code;

    public string getReason() => reason;

    internal static void RefuseIf([DoesNotReturnIf(true)] bool isRefused, int code = GameExceptionCode.INVALID_OPERATION)
    {
        if (isRefused) throw create(code);
    }
}
