/*
 * Covers the way from template text to living objects. Template expands pieces, fills in
 * parameters and sets fields, and throws at the first fault; CopyTo makes the copies that wake and
 * are used. The same text loaded from a Bundle in play is treated more mildly: a fault is logged
 * and the rest is still delivered. Sample is a component with one field of each kind that a
 * template has to fill or a copy has to duplicate.
 */
namespace Pip.Tests;

public sealed class TemplateTests : EngineTest
{
    /// <summary>
    /// Attributes of a Piece are parameters with their defaults, Slot marks where the children of
    /// its user go, and If drops an object. Dialog is itself built from Frame, so its own Slot lies
    /// within what it puts into Frame's. Endless is there to be refused.
    /// </summary>
    const string Pieces = """
        <Style Name="Faint" Alpha="0.25" TakesPointer="false"/>
        <Piece Name="Frame" Width="100" Closable="true">
          <CanvasGroup Size="{Width} 50" Style="Faint">
            <Object Name="Inside" Margin="4"><Slot/></Object>
            <Object Name="ButtonClose" If="{Closable}"/>
          </CanvasGroup>
        </Piece>
        <Piece Name="Dialog"><Frame Width="300"><Object Name="Head"/><Object Name="Body"><Slot/></Object></Frame></Piece>
        <Piece Name="Endless"><Endless/></Piece>
        """;

    /// <summary>
    /// A template can name only registered component types.
    /// </summary>
    public TemplateTests() => ComponentType.Register(typeof(Sample));

    [Fact]
    public void Pieces_take_parameters_children_and_changes()
    {
        var dialog = Template("""
            <Dialog Name="Shop" At="0 5">
              <CanvasGroup Alpha="0.5"/>
              <Change Of="Head" Active="false"><Object Name="Title"/></Change>
              <Change Of="Body" Tag="changed"/>
              <Frame Name="Row" Closable="false"/>
              <Object Name="Last"/>
            </Dialog>
            """, Pieces);

        // The first four letters of each path are the root's name, Shop.
        var paths = dialog.GetComponentsInChildren<Transform>(includeInactive: true).Select(part => part.SceneObject.Path[4..]);
        // Row and Last land in Body, the Slot of Dialog, while Head and Body fill the one of
        // Frame. Row has no ButtonClose because it sets Closable to false; the dialog's own comes
        // from the default.
        Assert.Equal(
            ["", "/Inside", "/Inside/Head", "/Inside/Head/Title", "/Inside/Body", "/Inside/Body/Row",
                "/Inside/Body/Row/Inside", "/Inside/Body/Last", "/ButtonClose"],
            paths);
        Assert.Equal((300f, 5f), (dialog.Transform.Width, dialog.Transform.AnchoredPosition.Y));
        // The CanvasGroup in the dialog changes the one that Frame has instead of adding a second.
        // Its .5 wins over the .25 of the style, whose TakesPointer stays.
        Assert.Equal((.5f, false), dialog.GetComponents<CanvasGroup>().Select(group => (group.Alpha, group.TakesPointer)).Single());
        Assert.False(dialog.Transform.Find("Inside/Head")!.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_copy_has_the_values_before_it_wakes_and_its_references_point_into_itself()
    {
        var template = Template("""
            <Frame>
              <Sample Tint="{Gold}80" Counts="1, 2" Rows="B, A" Key="known_text"/>
              <Object Name="A"/><Object Name="B"/>
            </Frame>
            """, Pieces);
        // Both copies exist before the first is changed, so a collection shared between them would
        // show in the second.
        var (first, second) = (template.CopyTo(null).GetComponent<Sample>()!, template.CopyTo(null).GetComponent<Sample>()!);
        first.Counts.Clear();
        first.Contacts[1] = first.SceneObject;
        first.Seen.Add(1);

        // The 80 written after {Gold} is the alpha, added to the digits of the named colour.
        Assert.Equal(Color.Parse("#FFC93C80"), second.TintAtWake);
        Assert.Equal([1, 2], second.Counts);
        // The template doesn't mention ButtonClose: a reference that is left out is filled with
        // the object of the same name.
        Assert.Same(second.Transform.Find("ButtonClose")!.SceneObject, second.ButtonClose);
        Assert.Equal([second.Transform.Find("Inside/B"), second.Transform.Find("Inside/A")], second.Rows);
        Assert.Equal((0, 0), (second.Contacts.Count, second.Seen.Count));
        Assert.Null(second.Optional);
        // The template itself stays inactive, so only copies wake.
        Assert.False(template.ActiveInHierarchy);
    }

    [Theory]
    [InlineData("<Sampel/>", "Sampel: there is no such component or piece")]
    [InlineData("<Object Sise='1'/>", "Sise: an object has no such attribute")]
    [InlineData("<Object Size='1 2 3'/>", "Size: \"1 2 3\" should be 2 numbers")]
    [InlineData("<Sample Tnit='#FFFFFF'/>", "Sample.Tnit: there is no such field")]
    [InlineData("<Sample Tint='{Glod}'/>", "nothing is called {Glod}")]
    [InlineData("<Sample Key='unknown_text'/>", "Sample.Key: there is no text \"unknown_text\"")]
    [InlineData("<Sample Picture='a.png'/>", "Sample.Picture: there is no asset \"a.png\"")]
    [InlineData("<Sample Rows='Nowhere'/>", "Sample.Rows: there is no object \"Nowhere\"")]
    [InlineData("<Sample Optional='Inside'/>", "has no CanvasGroup")]
    [InlineData("<Sample Name='Alone'/>", "Sample.ButtonClose: is not set")]
    [InlineData("<Sample/><Frame/>", "Sample.ButtonClose: say which is meant")]
    [InlineData("<Endless/>", "a piece contains itself")]
    [InlineData("<Object></Objet>", "does not match")]
    public void A_wrong_template_is_refused_with_file_and_line(string line, string fault)
    {
        // The faulty line is put second, between the tags of a Frame, hence the (2). A nameless
        // Sample sits on that Frame and finds its ButtonClose. One with a Name is an object of its
        // own with none below it, and a second Frame inside makes two to choose from.
        var message = Assert.Throws<InvalidDataException>(() => Template($"<Frame>\n{line}\n</Frame>", Pieces)).Message;
        Assert.StartsWith("test.xml(2)", message);
        Assert.Contains(fault, message);
    }

    [Fact]
    public void A_parameter_that_its_piece_never_uses_is_refused()
    {
        const string Piece = "<Piece Name='Wall' Width='4'><Object/></Piece>";
        var fault = Assert.Throws<InvalidDataException>(() => Template("<Wall/>", Piece));
        Assert.EndsWith("Wall never uses its Width", fault.Message);
    }

    [Fact]
    public void In_play_a_broken_asset_is_logged_once_and_the_rest_of_its_bundle_serves()
    {
        var texts = Bundle.FromBytes(Bundle.Pack([("Texts/Hello.txt", "你好"u8.ToArray())]))!;
        // Names are found in any case, with or without the asset root, and a template may use
        // assets of another bundle, as Panel does with the text.
        var bundle = Bundle.FromBytes(Bundle.Pack(
        [
            ("ui/Torn.png", [1, 2, 3]),
            ("ui/Panel", """<Object><Sample Tint="red" Note="texts/hello.txt"/><Object Name="ButtonClose"/></Object>"""u8.ToArray()),
        ]))!;

        Assert.Null(bundle.Load("ui/torn.png"));
        // The second attempt fails in silence; the Log below has one entry for the picture.
        Assert.Null(bundle.Load("ui/torn.png"));
        // Tint=\"red\" is no colour. That field is logged and skipped, and the Note after it is
        // still set.
        var note = ((SceneObject)bundle.Load(Bundle.AssetRoot + "ui/panel")!).GetComponent<Sample>()!.Note!;
        Assert.Equal("你好", note.Text);
        Assert.Collection(Log, entry => Assert.StartsWith("ui/torn.png", entry.Message),
            entry => Assert.StartsWith("ui/panel: Sample.Tint", entry.Message));

        texts.Unload();
        // Unloading destroys the text. The variable still refers to it, so this relies on the
        // type's own ==, which Assert.Null would not use.
        Assert.True(note == null);
        Assert.Null(Bundle.FromBytes([1, 2, 3]));
    }

    /// <summary>
    /// Whether a reference may be missing follows from its type: Optional stays null without
    /// complaint, while an unset ButtonClose is a fault.
    /// </summary>
    public sealed class Sample : Component
    {
        public SceneObject ButtonClose = null!;
        public CanvasGroup? Optional;
        public Transform?[] Rows = [];
        public List<int> Counts = [];
        public Dictionary<int, SceneObject> Contacts = [];
        public HashSet<int> Seen = [];
        public Color Tint;
        public Sprite? Picture;
        public TextAsset? Note;
        [TextKey] public string Key = "";

        public Color TintAtWake { get; private set; }

        /// <summary>
        /// Keeps what the field held on waking, to show that values are set before OnWake and not
        /// after it.
        /// </summary>
        protected override void OnWake() => TintAtWake = Tint;
    }
}
