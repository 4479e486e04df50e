/*
 * Checks the text that MessageText makes for logs. Describe gives a type name and its set fields
 * as JSON, or the bare name for types that carry a secret, and SafeName cleans a name that came
 * from outside. One test also sends a broken name over the wire.
 */
using Google.Protobuf;
using Pip.Protocol;

namespace Pip.Tests;

public class MessageTextTests
{
    /// <summary>
    /// PlayerId is quoted because protobuf JSON writes 64-bit numbers as strings. The raw literals
    /// hold a backslash and an n, so a line break must come out escaped.
    /// </summary>
    public static TheoryData<IMessage, string> Lines => new()
    {
        { new PingReq(), "PingReq => { }" },
        { new ProtoViewPlayerDetailReq { PlayerId = 5 }, """ProtoViewPlayerDetailReq => { "playerId": "5" }""" },
        { new ProtoWorldMapInfo { Code = 5, Accepted = { "a\nb" } }, """ProtoWorldMapInfo => { "code": 5, "accepted": [ "a\nb" ] }""" },
        { new AuthenticateReq { ObjectId = "7", Token = "secret" }, "AuthenticateReq" },
        { new ProtoDoGiftExchangeCodeReq { Code = "secret" }, "ProtoDoGiftExchangeCodeReq" },
    };

    [Theory]
    [MemberData(nameof(Lines))]
    public void A_log_line_shows_the_set_fields_unless_one_is_a_secret(IMessage message, string line) =>
        Assert.Equal(line, MessageText.Describe(message));

    [Fact]
    public void A_name_cut_inside_an_emoji_can_still_be_logged_and_sent()
    {
        // The emoji is two UTF-16 chars, so each pass gets one lone surrogate, which UTF-8 can
        // only carry as U+FFFD.
        foreach (var half in "🎒")
        {
            var request = new ProtoChangePlayerNameReq { Name = $"Pip{half}" };
            Assert.StartsWith("ProtoChangePlayerNameReq", MessageText.Describe(request));
            Assert.Equal("Pip\uFFFD", ProtoChangePlayerNameReq.Parser.ParseFrom(request.ToByteArray()).Name);
        }
    }

    [Fact]
    public void A_received_name_cannot_forge_or_flood_the_log()
    {
        // CR, LF and U+2028 each become one question mark.
        Assert.Equal("Pong??ERROR?", MessageText.SafeName("Pong\r\nERROR\u2028"));
        Assert.Equal(new string('x', 100) + "...", MessageText.SafeName(new string('x', 60_000)));
    }
}
