/*
 * Checks how table files are read: keys, odd but valid JSON, broken files and missing constants.
 * Most tests pass a small JSON text to Register, which builds a table and makes it the shared
 * Instance, and then query that. One test instead reads all shipped tables and compares them with
 * what System.Text.Json makes of the same files.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pip.Tests;

public sealed class ConfTableTests() : GameTest(HeadlessGame.Empty())
{
    [Fact]
    public void A_key_of_two_fields_has_the_fixed_hash_and_reads_as_JSON()
    {
        // The hash is spelled out, 16337 + 62 + 5 = 16404, so that a change of the formula or of
        // the field order shows.
        Assert.Equal(16337 + 31 * 2 + 5, new HeroStarLevelConfKey(2, 5).GetHashCode());
        Assert.Equal("""{"GroupCode":"1001","GroupStep":2}""", new GuideConfKey("1001", 2).ToString());
    }

    [Fact]
    public void Every_shipped_value_is_read_as_a_general_JSON_reader_sees_it()
    {
        var assets = new AssetCopy();
        var tables = AllTables.Load(path => assets[path]);

        var declared = typeof(ConfTable).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ConfTable)) && !type.IsAbstract);
        // A table class missing from the load list would escape the comparison below, so none may
        // be missing.
        Assert.Empty(declared.Except(ConfTableRegistry.LoadList));
        foreach (var table in tables)
        {
            var written = JsonNode.Parse(assets[ConfTable.AssetPath(table.GetType())])!["List"]!.AsArray();
            // Of all lists of bonuses, only this is one text in the file.
            foreach (var row in written.Where(row => row!["ChangeAttrs"] is JsonValue))
                row!["ChangeAttrs"] = new JsonArray([.. $"{row["ChangeAttrs"]}".Split('|').Select(entry => JsonValue.Create(entry))]);
            // Rows are compared by their text, which also makes a difference readable when the
            // test fails.
            var expected = written.Select(row => row.Deserialize(table.RowType, ConfJson.Writing.Options)!.ToString());
            Assert.Equal(expected, table.Rows.Select(row => row.ToString()));
        }
    }

    [Fact]
    public void Unknown_members_are_skipped_and_missing_ones_are_empty()
    {
        Register<HeroConfTable>("\uFEFF" + """
            {"Note": {"List": [1]}, "List": [
              {"Old": {"Code": [9]}, "Code": 2, "InitHp": 5, "Name": null, "InitItems": null},
              {"InitHp": 7, "\u0043ode": 1, "code": 3, "Name": "皮普"}]}
            """);

        var rows = HeroConfTable.Instance.List;
        Assert.Equal([(2, 5, ""), (1, 7, "皮普")], rows.Select(row => (row.Code, row.InitHp, row.Name)));
        Assert.Empty(rows[0].InitItems);
        Assert.Same(rows[1], HeroConfTable.Instance.GetRecord(1));
        Assert.Null(HeroConfTable.Instance.GetRecord(3));
    }

    [Fact]
    public void Keys_mind_the_order_of_their_fields_and_the_case_of_their_letters()
    {
        // The key fields have different values, so a lookup with swapped arguments cannot match by
        // chance.
        Register<HeroStarLevelConfTable>("""{"List": [{"HeroCode": 3, "StarLevel": 5}]}""");
        Register<GuideConfTable>("""{"List": [{"GroupCode": "first", "GroupStep": 1}]}""");

        Assert.NotNull(HeroStarLevelConfTable.Instance.GetRecord(3, 5));
        Assert.Null(HeroStarLevelConfTable.Instance.GetRecord(5, 3));
        Assert.NotNull(GuideConfTable.Instance.GetRecord("first", 1));
        Assert.Null(GuideConfTable.Instance.GetRecord("First", 1));
    }

    /// <summary>
    /// A reason is given for a repeated key, quoting the second row, and for a value of the wrong
    /// type, naming row and field. The other rows, JSON that breaks off, text after the end, a list
    /// at the top and an empty file, only have to name the table.
    /// </summary>
    [Theory]
    [InlineData("""{"List": [{"Level": 1}, {"Level": 1, "Exp": 7}]}""", "Add duplicated conf data: {\"Level\":1,\"Exp\":7")]
    [InlineData("""{"List": [{"Level": 1}, {"Level": 1.5}]}""", "row number 2, Level: ")]
    [InlineData("""{"List": [{"AddPlayerAttrs": "1:2"}]}""", "row number 1, AddPlayerAttrs: ")]
    [InlineData("""{"List": [{"Level": 1}""", "")]
    [InlineData("""{"List": []} {}""", "")]
    [InlineData("[]", "")]
    [InlineData("", "")]
    public void A_broken_table_is_refused_by_name(string json, string reason)
    {
        var failure = Assert.Throws<ConfTableException>(() => Register<LevelConfTable>(json));

        Assert.StartsWith($"LevelConfTable.json: {reason}", failure.Message);
        Assert.False(LevelConfTable.IsLoaded);
    }

    [Fact]
    public void A_missing_constant_reads_as_its_fallback_and_is_logged_once()
    {
        Register<ConstConfTable>("""{"List": [{"Name": "EventLuckyTypeRates", "StringArrayValue": ["4", "", "-2"]}]}""");
        // An empty entry reads as 0 and keeps its place, so the later values do not move up.
        Assert.Equal([4, 0, -2], ConstConfTable.GetInts(ConstConf.EventLuckyTypeRates));
        Assert.Equal(60, ConstConfTable.GetInt(ConstConf.MaxTiLi, 60));
        Assert.Equal(0, ConstConfTable.GetInt(ConstConf.MaxTiLi));
        // MaxTiLi was asked for twice, with and without a fallback, but only one entry is logged.
        Assert.Contains("MaxTiLi", Assert.Single(Game.Log.Entries).Message);
        Game.Log.AllowErrors("MaxTiLi");
    }

    /// <summary>
    /// The table is built before RegisterTableData is called, so a failure in Build registers
    /// nothing.
    /// </summary>
    static void Register<TTable>(string json) =>
        ConfTableRegistry.RegisterTableData(typeof(TTable), ConfTableRegistry.Build(typeof(TTable), Encoding.UTF8.GetBytes(json)));
}
