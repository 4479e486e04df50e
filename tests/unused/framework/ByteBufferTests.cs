namespace Pip.Tests;

public sealed class ByteBufferTests
{
    [Fact]
    public void What_is_written_has_the_wires_byte_order_and_reads_back()
    {
        var buffer = new ByteBuffer();
        buffer.PutInt(-2);
        buffer.PutShort(0x1234);
        buffer.WriteMediumInt(0x0A0B0C);
        buffer.WriteReverseInt(0x01020304);
        buffer.WriteString("a物");
        buffer.WriteString("");

        Assert.Equal("FFFFFFFE 1234 0A0B0C 04030201 0000000461E789A9 00000000".Replace(" ", ""), ByteBuffer.ByteToHexStr(buffer.ToArray()));
        buffer.SeekToBegin();
        int[] read = [buffer.GetInt(), buffer.GetShort(), buffer.ReadUInt24(), buffer.ReadReverseInt()];
        Assert.Equal([-2, 0x1234, 0x0A0B0C, 0x01020304], read);
        Assert.Equal("a物", buffer.ReadString());
        Assert.Null(buffer.ReadString());
        Assert.Equal(-1, buffer.GetInt());

        buffer.Reset();
        Assert.Equal((0, 0), (buffer.Length, buffer.Position));
    }

    [Fact]
    public void A_small_shortfall_is_padded()
    {
        Assert.Equal([7, 0xFF, 0xFF], Holding("07").ReadBytes(3));
        Assert.Equal("a\0\0", Holding("0000000361").ReadString());
    }

    [Theory]
    [InlineData("7FFFFFFF61")]
    [InlineData("8000000061")]
    public void A_wild_count_is_refused_before_memory_is_taken_for_it(string frame)
    {
        Assert.Throws<InvalidDataException>(() => Holding(frame).ReadString());
        var buffer = Holding(frame);
        Assert.Throws<InvalidDataException>(() => buffer.ReadBytes(buffer.GetInt()));
    }

    static ByteBuffer Holding(string hex)
    {
        var buffer = new ByteBuffer();
        buffer.Put(Convert.FromHexString(hex));
        buffer.SeekToBegin();
        return buffer;
    }
}
