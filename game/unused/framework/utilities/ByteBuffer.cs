using System.Buffers.Binary;
using System.Text;

namespace Velk.Util;

public sealed partial class ByteBuffer
{
    public int Capacity => stream.Capacity;

    public int Length
    {
        get => (int)stream.Length;
        set => stream.SetLength(value);
    }

    public static string ByteToHexStr(byte[]? bytes) => Convert.ToHexString(bytes ?? []);

    public long Seek(long offset, SeekOrigin origin) => stream.Seek(offset, origin);

    public void Put(byte[] src, int offset, int length) => stream.Write(src, offset, length);

    public void WriteByte(byte value) => Put(value);

    public void Write(byte[] buffer, int offset, int count) => Put(buffer, offset, count);

    public void PutShort(short value) => WriteInteger(value, 2);

    public void WriteMediumInt(int value) => WriteInteger(value, 3);

    public void WriteReverseInt(int value) => PutInt(BinaryPrimitives.ReverseEndianness(value));

    /// <summary>Writes the bytes from the last to the first.</summary>
    public void WriteBigEndian(byte[] bytes) => Put([.. Enumerable.Reverse(bytes)]);

    /// <summary>−1 at the end.</summary>
    public int ReadByte() => stream.ReadByte();

    public int Read(byte[] buffer) => stream.Read(buffer);

    public int Read(byte[] buffer, int offset, int count) => stream.Read(buffer, offset, count);

    public short GetShort() => (short)ReadInteger(2);

    public int ReadUInt24() => ReadInteger(3);

    public int ReadReverseInt() => BinaryPrimitives.ReverseEndianness(GetInt());

    /// <summary>An empty text reads back as null.</summary>
    /// <exception cref="InvalidDataException">The text's count is negative or far beyond the end.</exception>
    public string? ReadString() => GetInt() is not 0 and var count ? Encoding.UTF8.GetString(ReadPadded(count, 0)) : null;
}
