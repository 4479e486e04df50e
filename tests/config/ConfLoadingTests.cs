/*
 * Checks the loading of the configuration tables and app properties from packed assets. Each test
 * edits files, which maps a table type to its JSON, then calls Ship to pack them and set up the
 * assets anew, and only then starts a load and waits for it. Changes to files have no effect on a
 * load until Ship has run again.
 */
namespace Pip.Tests;

public sealed class ConfLoadingTests : BundleTest
{
    /// <summary>
    /// An empty object is a valid table without rows, so a test only has to write the tables it is
    /// about.
    /// </summary>
    readonly Dictionary<Type, string> files = ConfTableRegistry.LoadList.ToDictionary(type => type, _ => "{}");
    readonly List<float> progress = [];

    static ConfApiManager Manager => ConfApiManager.Instance;

    [Fact]
    public void All_tables_load_side_by_side_and_each_is_counted_once()
    {
        files[typeof(LevelConfTable)] = """{"List": [{"Level": 1, "Exp": 30}]}""";
        Ship();

        Manager.ParallelInit(progress.Add);
        // A second call during the load must not start another: progress below still holds each
        // step once.
        Manager.ParallelInit(progress.Add);
        Await(new WaitUntil(() => ConfApiManager.hasInit));

        // Each table adds one 74th, so the shares run from 1/74 to 1 in order.
        Assert.Equal(Enumerable.Range(1, 74).Select(count => count / 74f), progress);
        Assert.Equal(30, LevelConfTable.Instance.GetRecord(1)!.Exp);
        Assert.All(files.Keys, type => Assert.Equal(1, AssetLoader.LoadAsync(PathOf(type))!.RefCount));
        Assert.Empty(Errors);

        progress.Clear();
        // Once everything is loaded, a further call reports only the finished share of 1.
        Manager.ParallelInit(progress.Add);
        Step(10);
        Assert.Equal([1f], progress);
    }

    /// <summary>
    /// The three cases are a file that is not there, JSON that breaks off, and two rows with the
    /// same key.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("""{"List": [""")]
    [InlineData("""{"List": [{"Code": 1}, {"Code": 1}]}""")]
    public void A_missing_or_broken_table_ends_the_load_by_name_and_can_be_tried_again(string? json)
    {
        if (json is null) files.Remove(typeof(HeroConfTable));
        else files[typeof(HeroConfTable)] = json;
        Ship();

        Manager.ParallelInit(progress.Add);
        Await(new WaitUntil(() => Manager.InitError is not null));

        Assert.StartsWith("HeroConfTable.json: ", Manager.InitError);
        Assert.Contains(Manager.InitError, Errors);
        // The other tables still finish, so progress stops at 73 of 74 and hasInit stays false.
        Assert.Equal((false, false, 73 / 74f), (ConfApiManager.hasInit, HeroConfTable.IsLoaded, progress[^1]));

        files[typeof(HeroConfTable)] = "{}";
        Ship();
        // The new attempt clears the old error at once, before any table has loaded.
        Manager.ParallelInit(progress.Add);
        Assert.Null(Manager.InitError);
        Await(new WaitUntil(() => ConfApiManager.hasInit));
        Assert.Equal(1, progress[^1]);
    }

    [Fact]
    public void A_failing_progress_callback_does_not_hold_up_the_start()
    {
        Ship();

        // Throws only at the last share, so exactly one error is logged and the load must still
        // complete.
        Manager.ParallelInit(share => _ = share < 1 ? 0 : throw new InvalidOperationException("slip"));
        Await(new WaitUntil(() => ConfApiManager.hasInit));

        Assert.Contains("slip", Assert.Single(Errors));
    }

    [Fact]
    public void The_builds_channel_replaces_whole_properties_of_the_official_one()
    {
        files[typeof(GameChannelPropertyCenterConfTable)] = """
            {"List": [{"Name": "LoginServerURL", "StringValue": "login"}, {"Name": "SubChannel", "StringValue": "a", "IntValue": 4}]}
            """;
        // Of two rows with one name the later wins, and it replaces the official row as a whole.
        // SubChannel thus has only its 0.5: the text reads as empty and the number as 0, neither
        // the official "a" and 4 nor the fallbacks "center" and 9. LoginServerURL, absent here,
        // keeps its official value.
        files[typeof(GameChannelPropertyQuickSdkConfTable)] = """
            {"List": [{"Name": "SubChannel", "StringValue": "b"}, {"Name": "SubChannel", "FloatValue": 0.5}]}
            """;
        Ship();

        LoadProperties();

        Assert.True(AppProperty.Ready);
        Assert.Equal("login", AppProperty.GetString("LoginServerURL"));
        Assert.Equal("", AppProperty.GetString("SubChannel", "center"));
        Assert.Equal((0, 0.5f), (AppProperty.GetInt("SubChannel", 9), AppProperty.GetPropertyObject("SubChannel")!.FloatValue));
        // No channel has this property, so here the fallback does apply.
        Assert.Equal(1, AppProperty.GetInt("EnablePureIAA", 1));
    }

    [Fact]
    public void Properties_that_cannot_be_loaded_are_reported_and_asked_for_again()
    {
        files.Remove(typeof(GameChannelPropertyCenterConfTable));
        files[typeof(GameChannelPropertyQuickSdkConfTable)] = "{";
        Ship();

        LoadProperties();

        Assert.False(AppProperty.Ready);
        Assert.Contains(Errors, error => error.StartsWith("No app properties"));

        // The property exists without a value and so reads as 0. The fallback of 1 would show that
        // the second load had not happened.
        files[typeof(GameChannelPropertyCenterConfTable)] = """{"List": [{"Name": "EnablePureIAA"}]}""";
        Ship();
        LoadProperties();
        Assert.Equal(0, AppProperty.GetInt("EnablePureIAA", 1));
    }

    static string PathOf(Type tableType) => ConfTable.AssetPath(tableType).ToLowerInvariant();

    void Ship()
    {
        // Each packed entry is written as path=content, under the lower-case path that PathOf
        // gives.
        Pack(Shipped, [.. files.Select(file => $"{PathOf(file.Key)}={file.Value}")]);
        Initialize();
    }

    void LoadProperties() => Await(AppPropertyProvider.Instance.StartTask(AppPropertyProvider.Instance.Init()));
}
