using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace zolm.confapi;

/// <summary>A field of a row class, under the name that it has in the file.</summary>
sealed record Column(byte[] Name, FieldInfo Field, Type Type, Column? NextInBucket);

/// <summary>The columns of a row class, found by their UTF-8 names without making a text of each: a small hash table.</summary>
sealed class Columns
{
    static readonly ConcurrentDictionary<Type, Columns> ByRowType = [];

    readonly Column?[] buckets = new Column[128];

    Columns(Type rowType)
    {
        foreach (var field in rowType.GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            var name = Encoding.UTF8.GetBytes(field.Name);
            ref var bucket = ref BucketOf(name);
            bucket = new Column(name, field, field.FieldType, bucket);
        }
    }

    public static Columns Of(Type rowType) => ByRowType.GetOrAdd(rowType, type => new Columns(type));

    public Column? Find(ReadOnlySpan<byte> name)
    {
        var column = name.IsEmpty ? null : BucketOf(name);
        while (column is not null && !name.SequenceEqual(column.Name)) column = column.NextInBucket;
        return column;
    }

    ref Column? BucketOf(ReadOnlySpan<byte> name) => ref buckets[(name.Length * 17 + name[0] * 5 + name[^1]) & (buckets.Length - 1)];
}
