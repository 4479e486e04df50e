using Google.Protobuf;
using Zolm.Protobuf.Message;

namespace Pip.Protocol;

/// <summary>Messages in log lines. A message's own <c>ToString</c> shows secrets and can throw, so the log goes through here.</summary>
public static class MessageText
{
    const int LongestName = 100;

    /// <summary>"Name => { fields }" on one line, or the name alone for a message with an access token or a gift code.</summary>
    public static string Describe(IMessage message)
    {
        var name = message.GetType().Name;
        if (message is AuthenticateReq or ProtoDoGiftExchangeCodeReq) return name;

        try
        {
            return $"{name} => {message}";
        }
        catch (ArgumentException)
        {
            // The formatter refuses half a surrogate pair, such as a typed name cut in the middle of an emoji.
            return $"{name} => (holds broken text)";
        }
    }

    /// <summary>A type name from the network, cut short and with "?" for whatever could break or forge a log line.</summary>
    public static string SafeName(string receivedName)
    {
        var shown = string.Concat(receivedName.Take(LongestName).Select(letter => letter is >= ' ' and <= '~' ? letter : '?'));
        return receivedName.Length > LongestName ? shown + "..." : shown;
    }
}
