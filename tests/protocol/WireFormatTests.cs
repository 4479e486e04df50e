/*
 * Fixes the binary format byte by byte. Encodings pairs messages with their exact bytes and is
 * checked in both directions, while OtherSpellings holds input that is valid but written
 * differently and must be read to the same result. The last tests feed broken input and expect
 * InvalidProtocolBufferException. All hex goes through Bytes.
 */
using Google.Protobuf;
using Pip.Protocol;

namespace Pip.Tests;

public class WireFormatTests
{
    /// <summary>
    /// A negative number is sign-extended to 64 bits, and at seven bits a byte that takes ten
    /// bytes, for an Int32 as well.
    /// </summary>
    const string MinusOne = "FF FF FF FF FF FF FF FF FF 01";

    /// <summary>
    /// A tag is the field number times 8 plus the wire type: 2A is field 5 with a length, and 82 01
    /// is 130, field 16 with a length. In BF 84 3D the low seven bits come first: 63 + 4 * 128 + 61
    /// * 16384 = 999999. Single fields at their default are left out, but list entries and present
    /// empty messages are written. Map entries keep insertion order.
    /// </summary>
    public static TheoryData<IMessage, string> Encodings => new()
    {
        { new PingReq(), "" },
        { new ProtoViewPlayerDetailReq { PlayerId = 0, CrossRankFlag = false }, "" },
        { new ProtoViewPlayerDetailReq { PlayerId = 1, CrossRankFlag = true }, "08 01 10 01" },
        { new ProtoViewPlayerDetailReq { PlayerId = -1 }, $"08 {MinusOne}" },
        { new ProtoServerErrorNotifyRes { Code = 999999, Argument = { "a" } }, "08 BF 84 3D 2A 01 61" },
        { new ProtoServerErrorNotifyRes { Msg = "", Argument = { "" } }, "2A 00" },
        { new ProtoWorldMapInfo { Code = 3, Accepted = { "a" } }, "08 03 12 01 61" },
        { new ProtoClaimWorldMapRewardReq { Code = 2, RewardStepCount = 3 }, "08 02 10 03" },
        { new ProtoBackpackShopBuyItemReq { ObjectId = 7, SpaceIndex = -1 }, $"08 07 18 {MinusOne}" },
        { new ProtoBackpackShopBuyItemReq { ObjectId = 7, SpaceIndex = -1, Adv = true }, $"08 07 18 {MinusOne} 20 01" },
        { new ProtoBackpackShopRefreshReq { NeedItemId = { 3, 5 } }, "12 02 03 05" },
        { new ProtoGetBattleArenaDataRes { ArenaData = new() }, "0A 00" },
        { new ProtoBackpackData { SelectedEvents = new() }, "82 01 00" },
        { new ProtoGetAllWorldMapInfoRes { WorldMap = { new ProtoWorldMapInfo(), new ProtoWorldMapInfo() } }, "0A 00 0A 00" },
        { new ProtoTipInfoNotifyRes { Info = { ["b"] = "1", ["a"] = "2" } }, "12 06 0A 01 62 12 01 31 12 06 0A 01 61 12 01 32" },
        { new ProtoTipInfoNotifyRes { Info = { [""] = "" } }, "12 00" },
    };

    /// <summary>
    /// In the first row each number has its own tag 10 instead of sharing one length. In the fifth,
    /// 78 01 is field 15, which is skipped inside the nested message before Code is read.
    /// </summary>
    public static TheoryData<string, IMessage> OtherSpellings => new()
    {
        { "10 03 10 05", new ProtoBackpackShopRefreshReq { NeedItemId = { 3, 5 } } }, // unpacked
        { "08 05 08 00", new ProtoWorldMapInfo() }, // the last value wins, also a default
        { "0A 01 61", new ProtoWorldMapInfo() }, // a known number with another wire type
        { "0A 02 08 01 0A 02 10 02", new ProtoGetCurrentDungeonMapDataRes { Map = new() { Code = 1, StageLevel = 2 } } }, // merged
        { "0A 04 78 01 08 01", new ProtoGetCurrentDungeonMapDataRes { Map = new() { Code = 1 } } }, // unknown inside a record
        { "12 03 12 01 31 12 03 12 01 32", new ProtoTipInfoNotifyRes { Info = { [""] = "2" } } }, // no key, twice
    };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void A_message_has_the_bytes_that_peers_expect(IMessage message, string hex)
    {
        Assert.Equal(Bytes(hex), message.ToByteArray());
        Assert.Equal(message, message.Descriptor.Parser.ParseFrom(Bytes(hex)));
    }

    [Theory]
    [MemberData(nameof(OtherSpellings))]
    public void Other_valid_encodings_are_read_as_the_plain_one(string hex, IMessage expected) =>
        Assert.Equal(expected.ToByteArray(), expected.Descriptor.Parser.ParseFrom(Bytes(hex)).ToByteArray());

    /// <summary>
    /// The rows fit ProtoServerErrorNotifyRes: field 1 is a number, field 2 a text, and field 15 is
    /// unknown to it.
    /// </summary>
    [Theory]
    [InlineData("08 80")] // a number cut short
    [InlineData("12 05 61")] // a length beyond the end
    [InlineData("7A 05 61")] // the same in an unknown field
    [InlineData($"08 FF {MinusOne}")] // a number of eleven bytes
    [InlineData("08 01 00")] // tag 0
    [InlineData("0C")] // the end of a group that never began
    [InlineData("7B 08 01")] // a group that never ends
    [InlineData("0F")] // wire type 7
    [InlineData("12 01 FF")] // not UTF-8
    public void Malformed_input_gives_no_message(string hex) =>
        Assert.Throws<InvalidProtocolBufferException>(() => MessageTypes.FindParser("ProtoServerErrorNotifyRes")!.ParseFrom(Bytes(hex)));

    /// <summary>
    /// 7B opens a group for field 15, here a million deep. A stack overflow cannot be caught in
    /// .NET and would end the whole test process, so the parser has to stop by a depth limit.
    /// </summary>
    [Fact]
    public void Endlessly_nested_unknown_groups_are_refused_before_the_stack_runs_out() =>
        Assert.Throws<InvalidProtocolBufferException>(() => PingReq.Parser.ParseFrom(Enumerable.Repeat<byte>(0x7B, 1_000_000).ToArray()));

    /// <summary>
    /// Convert.FromHexString accepts no spaces, so they are taken out first.
    /// </summary>
    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
