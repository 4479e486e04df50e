namespace Pip.Tests;

public sealed partial class StringUtilsTests
{
    [Theory]
    [InlineData(null, 0)]
    [InlineData("", 0)]
    [InlineData(" +12 ", 12)]
    [InlineData("-7", -7)]
    public void A_number_is_read_and_a_missing_one_is_zero(string? text, int number) => Assert.Equal(number, StringUtils.ToInt32(text));

    [Theory]
    [InlineData(" ", typeof(FormatException))]
    [InlineData("1.0", typeof(FormatException))]
    [InlineData("1,000", typeof(FormatException))]
    [InlineData("2147483648", typeof(OverflowException))]
    public void Any_other_text_is_no_number(string text, Type failure) => Assert.Throws(failure, () => StringUtils.ToInt32(text));
}
