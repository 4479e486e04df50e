namespace Pip.Tests;

public sealed partial class PathUtilTests : EngineTest
{
    [Fact]
    public void A_saved_record_has_the_same_bytes_everywhere_and_a_damaged_one_counts_as_missing()
    {
        var path = Path.Combine(Folder, "version.json");
        Assert.Null(PathUtil.LoadObjectFromJsonFile(typeof(Stamp), path));
        Assert.Equal("", PathUtil.GetFileMd5(path));

        PathUtil.SaveObjectToJsonFile(new Stamp { stage = "测试" }, path);
        Assert.Equal("{\n    \"stage\": \"测试\"\n}"u8.ToArray(), File.ReadAllBytes(path));
        Assert.Equal("测试", Assert.IsType<Stamp>(PathUtil.LoadObjectFromJsonFile(typeof(Stamp), path)).stage);

        File.WriteAllText(path, "{ \"sta");
        Assert.Null(PathUtil.LoadObjectFromJsonFile(typeof(Stamp), path));
        File.WriteAllText(path, "");
        Assert.Equal("D41D8CD98F00B204E9800998ECF8427E", PathUtil.GetFileMd5(path));
    }

    sealed class Stamp
    {
        public string stage = "";
    }
}
