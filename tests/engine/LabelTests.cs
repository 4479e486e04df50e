using SkiaSharp;

namespace Pip.Tests;

public sealed class LabelTests : DrawingTest
{
    const float Size = 100;

    readonly Bundle fonts;
    readonly Label label;

    public LabelTests()
    {
        label = Show($"""<Label Name="Text" FontSize="{Size}" ShrinkToFit="false"/>""").GetComponent<Label>()!;
        Open("config"); // The fonts name the words in it.
        fonts = Open("fonts");
        label.Font = fonts.Require<Font>("Fonts/gamefont.TTF");

        Bundle Open(string name) =>
            Bundle.FromBytes(File.ReadAllBytes(Path.Combine(World.Platform.ShippedBundles, $"{name}.assetbundle")))!;
    }

    [Theory]
    [InlineData(FontFace.Heavy)]
    [InlineData(FontFace.Plain)]
    public void The_font_of_traditional_Chinese_has_all_the_shapes_that_it_draws_in_place_of_the_simplified(FontFace face)
    {
        var (simplified, traditional) = (label.Font!, fonts.Require<Font>("Fonts/fangzhengzhongyifanti.TTF"));
        Assert.Equal(simplified.GlyphOf('龍', face), traditional.GlyphOf('龙', face));
        Assert.DoesNotContain(Enumerable.Range('一', '龥' - '一'), character =>
            traditional.GlyphOf(character, face).Id == 0 && simplified.GlyphOf(character, face).Id != 0);
    }

    [Fact]
    public void Digits_stand_where_a_label_would_and_change_without_garbage()
    {
        (label.Text, label.Color) = ("-120/35%", Color.Parse("#FF0000"));
        using var labelled = SceneRenderer.Snapshot();
        label.Enabled = false;
        var digits = label.SceneObject.AddComponent<Digits>();
        (digits.FontSize, digits.Color) = (Size, label.Color);
        digits.Show(-120).Append("/").Append(35).Append("?%");
        using var drawn = SceneRenderer.Snapshot();

        var inked = labelled.Pixels.Zip(drawn.Pixels, (one, other) => (one.Red > 128, other.Red > 128)).Where(pixel => pixel != default);
        Assert.InRange(inked.Average(pixel => pixel == (true, true) ? 1 : 0), .9, 1);
        Assert.Equal(0, Allocation.Of(() => digits.Show(long.MinValue).Append("/").Append(long.MaxValue)));
    }

    [Theory]
    [InlineData("一二三四五六", "一二三四|五六")]
    [InlineData("一二三四。五", "一二三|四。五")]
    [InlineData("一二三（四）", "一二三|（四）")]
    [InlineData("一二三1234", "一二三|1234")]
    [InlineData("one two three", "one two|three")]
    [InlineData("one two\u00A0six", "one|two\u00A0six")]
    [InlineData("well-known", "well-|known")]
    [InlineData("I am on my way", "I am on|my way")]
    [InlineData("Wait 14 s", "Wait|14 s")]
    [InlineData("Wait 14 days", "Wait|14 days")]
    [InlineData("Wait a bit", "Wait|a bit")]
    [InlineData("Aim on +5", "Aim|on +5")]
    [InlineData("一二三四3秒", "一二三四|3秒")]
    [InlineData("一二三敌人四五", "一二三|敌人四五")]
    [InlineData("一二，三四+5", "一二，|三四+5")]
    [InlineData("一二，三四五六", "一二，|三四五六")]
    [InlineData("mmmmmm", "mmmm|mm")]
    [InlineData("一\r\n\n二\n", "一||二|")]
    [InlineData("一二<color=#FF0000>三四五</color>", "一二三|四五")]
    [InlineData("", "")]
    public void Lines_end_where_a_reader_expects(string text, string lines)
    {
        (label.Text, label.Wrap, label.Alignment, label.Transform.Width) = (text, true, Alignment.Left, 4.2f * Size);
        Assert.Equal(lines, string.Join('|', label.Block.Lines));
    }

    [Theory]
    [InlineData("一二三四五六", "一二三|四五六")]
    [InlineData("一。二三四", "一。|二三四")]
    [InlineData("Go! I am in", "Go!|I am in")]
    [InlineData("一。二三四五六", "一。二三|四五六")]
    [InlineData("一二+5三i", "一二+5|三i")]
    public void Lines_in_the_middle_hold_a_sentence_each_or_are_of_about_the_same_length(string text, string lines)
    {
        (label.Text, label.Wrap, label.Transform.Width) = (text, true, 4.2f * Size);
        Assert.Equal(lines, string.Join('|', label.Block.Lines));
    }

    [Theory]
    [InlineData("a<color=#FF0000>b<color=#00FF0080>c</color></color>d", true, "abcd")]
    [InlineData("1 < 2 <b> <color=red>x</color> <picture=none> <", true, "1 < 2 <b> <color=red>x</color> <picture=none> <")]
    [InlineData("<color=#FF0000>b</color>", false, "<color=#FF0000>b</color>")]
    public void Only_known_markup_is_read_and_only_when_it_is_switched_on(string text, bool richText, string shown)
    {
        (label.Text, label.RichText) = (text, richText);
        Assert.Equal(shown, Assert.Single(label.Block.Lines));
    }

    [Fact]
    public void A_label_of_its_preferred_size_neither_wraps_further_nor_shrinks()
    {
        (label.Text, label.Wrap, label.ShrinkToFit) = ("背包 Pack 123", true, true);
        label.Transform.Width = label.PreferredWidth;
        var oneLine = label.Transform.Height = label.PreferredHeight;
        Assert.Single(label.Block.Lines);
        Assert.Equal(Size, label.Block.FontSize);

        label.Transform.Width -= 10;
        Assert.Equal(oneLine + 1.5f * Size, label.PreferredHeight, .01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_long_text_shrinks_into_its_rectangle(bool wrap)
    {
        (label.Text, label.Wrap, label.ShrinkToFit) = ("English is often twice as long", wrap, true);
        label.Transform.Size = new Vector2(500, 200);
        Assert.InRange(label.Block.Size.X, 300, 500.5f);
        Assert.InRange(label.Block.Size.Y, 0, 200.5f);
        Assert.Equal(wrap, label.Block.Lines.Count() > 1);
    }

    [Fact]
    public void Carets_and_points_lead_to_each_other()
    {
        (label.Text, label.Alignment, label.Transform.Size) = ("一二 \n三", Alignment.TopLeft, new Vector2(600, 400));
        Assert.Equal(-300 + 2 * Size, label.CaretAt(2).X, .01f);
        Assert.All(Enumerable.Range(0, 6), index => Assert.Equal(index, label.IndexAt(label.CaretAt(index))));
    }

    [Fact]
    public void Letters_are_drawn_in_their_colours_with_outline_and_pictures()
    {
        var coin = Picture(10, (_, _) => SKColors.Yellow);
        coin.Name = "coin";
        (label.Text, label.Pictures, label.OutlineColor) = ("■<picture=coin><color=#FF0000>■</color>", [coin], Color.Black);

        Assert.Equal([SKColors.White, SKColors.Yellow, SKColors.Red, SKColors.Black], ColorsAt((-110, 0), (0, 0), (110, 0), (110, -48)));
    }

    [Fact]
    public void A_text_that_moves_fades_and_breathes_allocates_nothing_but_a_changed_one_is_drawn_anew()
    {
        (label.Text, label.OutlineColor, label.ShrinkToFit) = ("■", Color.Black, true);
        using var bitmap = new SKBitmap(1080, 1920);
        using var surface = SKSurface.Create(bitmap.Info, bitmap.GetPixels());
        using var renderer = new SceneRenderer();
        Frame(0);
        Frame(1);

        var next = 2;
        Assert.Equal(0, Allocation.Of(() =>
        {
            for (var i = 0; i < 10; i++) Frame(next++);
        }));

        label.Color = new Color(0, 0, 1);
        Frame(0);
        Assert.Equal(SKColors.Blue, bitmap.GetPixel(540, 960));

        void Frame(int number)
        {
            // Each size holds for two frames, as at the end of a swing.
            label.Transform.LocalScale = new Vector3(1 + .03f * MathF.Sin(number / 2));
            label.Transform.AnchoredPosition = new Vector2(number * 1.3f);
            label.Transform.Width = 300 + number;
            label.Alpha = 1 - number / 100f;
            renderer.Draw(surface, Vector2.Zero);
        }
    }
}
