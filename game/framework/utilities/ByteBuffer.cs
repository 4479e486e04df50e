using System.Text;

namespace Velk.Util;

/// <summary>A pooled, growing run of bytes with one cursor. Integers are big-endian; past the end, bytes read as 0xFF.</summary>
public sealed partial class ByteBuffer : AbstractSimpleObjectPoolItem, IDisposable
{
    /// <summary>Counts come from the network: one that overshoots the content by more than this is refused, not padded.</summary>
    public const int MostPadding = 256;

    readonly MemoryStream stream = new();

    public long Position
    {
        get => stream.Position;
        set => stream.Position = value;
    }

    /// <summary>The bytes between the cursor and the end.</summary>
    public int Remaining => (int)Math.Max(stream.Length - stream.Position, 0);

    public void Reset() => stream.SetLength(0);
    public void SeekToBegin() => stream.Position = 0;

    /// <summary>A copy of the whole content, wherever the cursor stands.</summary>
    public byte[] ToArray() => stream.ToArray();

    public void Dispose() => stream.Dispose();

    public void Put(byte value) => stream.WriteByte(value);
    public void Put(byte[] src) => stream.Write(src, 0, src.Length);
    public void PutInt(int value) => WriteInteger(value, 4);

    /// <summary>Writes the count of the text's UTF-8 bytes, then the bytes.</summary>
    public void WriteString(string? value)
    {
        var bytes = Encoding.UTF8.GetBytes(value ?? "");
        PutInt(bytes.Length);
        Put(bytes);
    }

    public byte Get() => (byte)stream.ReadByte();
    public int GetInt() => ReadInteger(4);

    /// <exception cref="InvalidDataException">The count is negative or far beyond the end.</exception>
    public byte[] ReadBytes(int count) => ReadPadded(count, 0xFF);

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
