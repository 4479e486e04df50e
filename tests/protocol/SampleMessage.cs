/*
 * Fills messages by reflection for tests that run over all types. Of walks the fields of a
 * descriptor and ValueFor supplies each value, calling Of again for nested messages, so a type
 * that contained itself would never end.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Pip.Tests;

/// <summary>Makes a message of any type with every field set, all the way down.</summary>
static class SampleMessage
{
    public static IMessage Of(MessageDescriptor type)
    {
        var message = type.Parser.ParseFrom(ByteString.Empty);
        foreach (var field in type.Fields.InDeclarationOrder())
        {
            switch (field.Accessor.GetValue(message))
            {
                case IDictionary map:
                    map.Add("key", "值");
                    break;
                // Two entries show whether a list keeps more than its last one.
                case IList list:
                    list.Add(ValueFor(field));
                    list.Add(ValueFor(field));
                    break;
                default:
                    field.Accessor.SetValue(message, ValueFor(field));
                    break;
            }
        }

        return message;
    }

    /// <summary>
    /// Values depend on the field's number or name, so that mixed-up fields of one type show.
    /// Negative numbers and non-ASCII text exercise the longer encodings.
    /// </summary>
    static object ValueFor(FieldDescriptor field) => field.FieldType switch
    {
        FieldType.Int32 => -field.FieldNumber,
        FieldType.Int64 => long.MaxValue - field.FieldNumber,
        FieldType.Bool => true,
        FieldType.String => $"背包🎒{field.Name}",
        _ => Of(field.MessageType),
    };
}
