namespace Pip.Tests;

public sealed partial class PathUtilTests
{
    [Theory]
    [InlineData("list.csv", "list.bin")]
    [InlineData("a/b.c/d", "a/b.c/d.bin")]
    [InlineData(@"a\b.c/d.txt", @"a\b.c\d.bin")]
    public void Only_the_files_own_extension_is_changed(string path, string changed) =>
        Assert.Equal(changed, PathUtil.ChangeExtension(path, ".bin"));

    [Fact]
    public void Walks_over_folders_pick_by_extension_and_by_folder_and_a_filter_skips_what_is_hidden()
    {
        foreach (var file in (string[])["a.TXT", "b.png", ".DS_Store", ".hid/c.txt", "Art/.d.txt", "Art/Art/e.txt"])
        {
            PathUtil.CheckPathLinuxStyle($"{Folder}/walk/{file}", isFile: true);
            File.WriteAllText($"{Folder}/walk/{file}", "");
        }
        List<string> all = [], filtered = [];
        PathUtil.RecursiveFile($"{Folder}/walk", all);
        PathUtil.RecursiveFileFilter($"{Folder}/walk", filtered, [".txt"], ["art"]);

        static string Names(List<string> files) => string.Join(' ', files.Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.Equal(".d.txt a.TXT b.png c.txt e.txt", Names(all));
        Assert.Equal("b.png", Names(filtered));
        Assert.Equal(".d.txt e.txt", Names(PathUtil.GetAllFolderFiels($"{Folder}/walk", "Art", [".txt"])));
    }
}
