namespace Pip.Tests;

public sealed class SceneLoaderTests
{
    [Fact]
    public void A_scene_waits_for_leave_replaces_what_is_not_kept_and_is_not_loaded_twice()
    {
        using var game = HeadlessGame.WithServices();
        var ready = AssetManager.Instance.StartTask(AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority));
        var (kept, lost) = (new SceneObject("Kept").AddComponent<DontDestroy>(), new SceneObject("Lost"));
        List<string> heard = [];
        game.WaitUntil(() => ready.IsDone);

        SceneLoader.LoadScene("nowhere", allowSceneActivation: true, heard.Add);
        game.WaitUntil(() => SceneLoader.hasError).Log.ExpectError("nowhere");

        SceneLoader.LoadScene("workshop", allowSceneActivation: false, heard.Add);
        Assert.False(game.Advance(1).IsShown("Bolt") || SceneLoader.Ready || SceneLoader.Progress == 1);
        kept.StartTask(SceneLoader.ActiveScene());
        Assert.True(game.WaitUntil(() => SceneLoader.Ready).IsShown("Bolt") && kept != null && lost == null);

        SceneLoader.LoadScene("workshop", allowSceneActivation: true, heard.Add);
        Assert.True(SceneLoader.Ready && SceneLoader.hasError);
        Assert.Equal(["workshop"], heard);
    }

    [Fact]
    public void Scripts_are_found_by_their_index_names()
    {
        var manifest = LuaAssetFileManifest.BuildLuaAssetFileManifest(new Dictionary<string, string> { ["a.lua"] = "lua/logic/a.lua" });
        Assert.All(["a", "a.lua"], name =>
            Assert.Equal("lua/logic/a.lua", manifest.GetLuaAssetFilePath(StringCacher.GetLuaExtFileIndex(name))));
        Assert.Null(manifest.GetLuaAssetFilePath("b.lua"));
    }
}
