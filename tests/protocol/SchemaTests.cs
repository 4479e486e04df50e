/*
 * Guards the message schema as a whole, working from the descriptors and not from single messages.
 * Some tests pin counts, numbering and positions; others take every type, fill it with
 * SampleMessage and send it through bytes and back. The rest cover MessageTypes, which finds a
 * parser by a type's short name.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Pip.Protocol;

namespace Pip.Tests;

public class SchemaTests
{
    /// <summary>
    /// Top-level types in the order of their declaration, which the index-based tests rely on.
    /// Nested types such as map entries are not among them.
    /// </summary>
    static IList<MessageDescriptor> Types => MessageReflection.Descriptor.MessageTypes;

    [Fact]
    public void No_type_or_field_is_missing()
    {
        // These are lower limits for each kind of field. A kind that vanished altogether fails
        // too, because the lookup in kinds then throws.
        Dictionary<string, int> expected = new()
        {
            ["Int32"] = 494,
            ["String"] = 154,
            ["Message"] = 139,
            ["Int64"] = 117,
            ["Bool"] = 97,
            ["repeated Message"] = 58,
            ["repeated String"] = 29,
            ["repeated Int32"] = 5,
            ["map"] = 1,
        };
        // Only the first 415 are counted, so types appended later cannot make up for a field lost
        // here.
        var first = Types.Take(415).ToList();
        var kinds = first.SelectMany(type => type.Fields.InDeclarationOrder())
            .CountBy(field => field.IsMap ? "map" : field.IsRepeated ? $"repeated {field.FieldType}" : $"{field.FieldType}")
            .ToDictionary();

        // Types and fields may be added, and none may go.
        Assert.Equal(415, first.Count);
        // A type that loses its last field pushes the number of empty types above 53.
        Assert.InRange(first.Count(type => type.Fields.InDeclarationOrder().Count == 0), 0, 53);
        Assert.All(expected, kind => Assert.InRange(kinds[kind.Key], kind.Value, int.MaxValue));
    }

    [Fact]
    public void Fields_are_numbered_from_one_without_gaps() => Assert.All(Types, type =>
    {
        var fields = type.Fields.InDeclarationOrder();
        Assert.Equal(Enumerable.Range(1, fields.Count), fields.Select(field => field.FieldNumber));
    });

    /// <summary>
    /// Index 414 is the last of the 415 counted types, so an insertion anywhere before it moves at
    /// least that one.
    /// </summary>
    [Theory]
    [InlineData(0, "ProtoTipInfoNotifyRes")]
    [InlineData(3, "ProtoServerErrorNotifyRes")]
    [InlineData(24, "AuthenticateReq")]
    [InlineData(80, "ProtoWorldMapInfo")]
    [InlineData(193, "PortoMarketQuotaData")]
    [InlineData(349, "ProtoBackpackData")]
    [InlineData(414, "ProtoNotifyPVEStageRewardInfoUpdatedReq")]
    public void Types_keep_their_places(int index, string name) => Assert.Equal(name, Types[index].Name);

    [Fact]
    public void Every_type_is_found_by_name_and_survives_the_wire_and_a_clone() => Assert.All(Types, type =>
    {
        var sent = SampleMessage.Of(type);
        var parser = MessageTypes.FindParser(type.Name);
        Assert.NotNull(parser);

        var received = parser.ParseFrom(sent.ToByteArray());
        Assert.Equal($"Zolm.Protobuf.Message.{type.Name}", received.GetType().FullName);
        Assert.Equal(sent, received);
        Assert.Equal(sent.GetHashCode(), received.GetHashCode());
        // Clone is called by reflection because the plain IMessage interface does not offer it.
        Assert.Equal(sent, type.ClrType.GetMethod("Clone")!.Invoke(sent, null));
    });

    [Fact]
    public void Every_type_drops_unknown_fields() => Assert.All(Types, type =>
    {
        var sent = SampleMessage.Of(type);

        // Field 30 in each wire type: a number, eight bytes, a text, a group, four bytes.
        var unknown = Convert.FromHexString("F00107" + "F1010102030405060708" + "F2010161" + "F3010801F401" + "F50101020304");
        // Unknown data stands on both sides, so the parser must resume correctly after skipping
        // it. This holds only while no type has a field 30.
        var received = type.Parser.ParseFrom([.. unknown, .. sent.ToByteArray(), .. unknown]);

        Assert.Equal(sent, received);
        // The bytes would reveal unknown fields that were kept but left out of the comparison.
        Assert.Equal(sent.ToByteArray(), received.ToByteArray());
    });

    /// <summary>
    /// Refused are another case, qualified names, a class that is no message and the nested entry
    /// type of the Info map.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("pingreq")]
    [InlineData("Zolm.Protobuf.Message.PingReq")]
    [InlineData("PingReq, Pip.Protocol")]
    [InlineData("MessageReflection")]
    [InlineData("InfoEntry")]
    public void Only_the_exact_short_name_of_a_message_finds_a_parser(string name) => Assert.Null(MessageTypes.FindParser(name));

    [Fact]
    public async Task A_name_can_be_looked_up_while_the_table_warms()
    {
        // The task is awaited only after the lookup, so the two may overlap; the later await
        // brings out any failure of the warming itself.
        var warming = MessageTypes.WarmUpAsync();
        Assert.Same(Pong.Parser, MessageTypes.FindParser("Pong"));
        await warming;
    }
}
