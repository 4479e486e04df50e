using System.Buffers.Binary;
using System.Text;

namespace Velk.Util;

/// <summary>A pooled, growing run of bytes with one cursor. Integers are big-endian; past the end, bytes read as 0xFF.</summary>
public sealed class ByteBuffer : AbstractSimpleObjectPoolItem, IDisposable
{
    /// <summary>Counts come from the network: one that overshoots the content by more than this is refused, not padded.</summary>
    public const int MostPadding = 256;

    readonly MemoryStream stream = new();

    public int Capacity => stream.Capacity;

    public int Length
    {
        get => (int)stream.Length;
        set => stream.SetLength(value);
    }

    public long Position
    {
        get => stream.Position;
        set => stream.Position = value;
    }

    /// <summary>The bytes between the cursor and the end.</summary>
    public int Remaining => (int)Math.Max(stream.Length - stream.Position, 0);

    [Offered] public static string ByteToHexStr(byte[]? bytes) => Convert.ToHexString(bytes ?? []);

    public void Reset() => stream.SetLength(0);
    public void SeekToBegin() => stream.Position = 0;
    [Offered] public long Seek(long offset, SeekOrigin origin) => stream.Seek(offset, origin);

    /// <summary>A copy of the whole content, wherever the cursor stands.</summary>
    public byte[] ToArray() => stream.ToArray();

    public void Dispose() => stream.Dispose();

    public void Put(byte value) => stream.WriteByte(value);
    public void Put(byte[] src) => stream.Write(src, 0, src.Length);
    public void Put(byte[] src, int offset, int length) => stream.Write(src, offset, length);
    [Offered] public void WriteByte(byte value) => Put(value);
    [Offered] public void Write(byte[] buffer, int offset, int count) => Put(buffer, offset, count);
    [Offered] public void PutShort(short value) => WriteInteger(value, 2);
    [Offered] public void WriteMediumInt(int value) => WriteInteger(value, 3);
    public void PutInt(int value) => WriteInteger(value, 4);
    [Offered] public void WriteReverseInt(int value) => PutInt(BinaryPrimitives.ReverseEndianness(value));

    /// <summary>Writes the bytes from the last to the first.</summary>
    [Offered] public void WriteBigEndian(byte[] bytes) => Put([.. Enumerable.Reverse(bytes)]);

    /// <summary>Writes the count of the text's UTF-8 bytes, then the bytes.</summary>
    public void WriteString(string? value)
    {
        var bytes = Encoding.UTF8.GetBytes(value ?? "");
        PutInt(bytes.Length);
        Put(bytes);
    }

    public byte Get() => (byte)stream.ReadByte();

    /// <summary>−1 at the end.</summary>
    [Offered] public int ReadByte() => stream.ReadByte();

    [Offered] public int Read(byte[] buffer) => stream.Read(buffer);
    [Offered] public int Read(byte[] buffer, int offset, int count) => stream.Read(buffer, offset, count);
    [Offered] public short GetShort() => (short)ReadInteger(2);
    [Offered] public int ReadUInt24() => ReadInteger(3);
    public int GetInt() => ReadInteger(4);
    [Offered] public int ReadReverseInt() => BinaryPrimitives.ReverseEndianness(GetInt());

    /// <exception cref="InvalidDataException">The count is negative or far beyond the end.</exception>
    public byte[] ReadBytes(int count) => ReadPadded(count, 0xFF);

    /// <summary>An empty text reads back as null.</summary>
    /// <exception cref="InvalidDataException">The text's count is negative or far beyond the end.</exception>
    [Offered] public string? ReadString() => GetInt() is not 0 and var count ? Encoding.UTF8.GetString(ReadPadded(count, 0)) : null;

    public override void OnGetFromPool() => Reset();
    public override void OnBackToPool() => Reset();
    public override void OnPoolDestroy() => Dispose();

    void WriteInteger(int value, int width)
    {
        for (var i = width - 1; i >= 0; i--) Put((byte)(value >> 8 * i));
    }

    int ReadInteger(int width)
    {
        var value = 0;
        for (var i = 0; i < width; i++) value = value << 8 | Get();
        return value;
    }

    byte[] ReadPadded(int count, byte padding)
    {
        if (count < 0 || count - Remaining > MostPadding)
            throw new InvalidDataException($"Can't read {count} bytes: {Remaining} are left.");
        var bytes = new byte[count];
        bytes.AsSpan(stream.Read(bytes)).Fill(padding);
        return bytes;
    }
}
