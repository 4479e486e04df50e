using System.Globalization;

namespace Pip.Tests;

public sealed partial class StringUtilsTests
{
    [Fact]
    public void A_list_skips_malformed_parts_but_not_those_that_are_too_large()
    {
        Assert.Equal([1, 2, 3], StringUtils.ToInt32List("1, 2,,x,3"));
        Assert.Empty(StringUtils.ToInt32List(""));
        Assert.Throws<OverflowException>(() => StringUtils.ToInt32List("1,2147483648"));
    }

    [Fact]
    public void Fractions_read_the_same_on_a_desktop_that_writes_a_decimal_comma()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        try
        {
            Assert.Equal(new Vector3(.5f, -2, 0), StringUtils.ToVector3("0.5,-2"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Theory]
    [InlineData(10, 1, "一十")]
    [InlineData(105, 1, "一百零五")]
    [InlineData(100, 1, "一百零零")]
    [InlineData(21, 2, "贰拾壹")]
    [InlineData(1000, 1, "Error")]
    public void Numbers_are_written_in_Chinese_numerals(int number, int type, string text) =>
        Assert.Equal(text, StringUtils.ArabicToChinese(number, type));

    [Fact]
    public void Formats_count_in_capitals() => Assert.Equal("物品 FF 7", StringUtils.Format("{0:item} {1:x} {0}", 7, 255));
}
