using System.Buffers.Binary;
using System.Text;

namespace Pip.Tests;

/// <summary>The boot scene's services over the shipped assets, to which a test adds stand-ins.</summary>
public abstract class ServicesTest : GameTest
{
    protected ServicesTest() : base(HeadlessGame.WithServices()) => InitializeAssets();

    protected void InitializeAssets() => Run(AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority));

    protected SceneObject Spawn(string template)
    {
        SceneObject? spawned = null;
        WorldSceneObjectPool.Instance.pool.SpawnOrFail(template, made => spawned = made);
        Game.WaitUntil(() => spawned is not null, seconds: 1);
        return spawned!;
    }

    protected void Run(IEnumerator task) => Await(UIManager.Instance.StartTask(task));

    protected void Await(IWaitable work) => Game.WaitUntil(() => work.IsDone, seconds: 1);

    /// <summary>Adds an asset, in place of a shipped one of that path.</summary>
    public static void Supply(string path, string text) => Supply(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Adds sounds that are all header: they last a minute and hold nothing to hear.</summary>
    protected static void SupplySounds(params string[] names)
    {
        var ogg = new byte[44];
        "OggS"u8.CopyTo(ogg);
        BinaryPrimitives.WriteInt64LittleEndian(ogg.AsSpan(6), 60 * 44100);
        "vorbis"u8.CopyTo(ogg.AsSpan(29));
        ogg[39] = 1;
        BinaryPrimitives.WriteInt32LittleEndian(ogg.AsSpan(40), 44100);
        foreach (var name in names) Supply($"sound/{name}.mp3", ogg);
    }

    static void Supply(string path, byte[] bytes)
    {
        var bundle = $"{Guid.NewGuid()}.assetbundle";
        SafeFile.Write(AssetManager.GetPersistentAssetAbsoluteFilePath(bundle), Bundle.Pack([(path, bytes)]));
        AssetManager.SetAssetLoadBundleInfo(path.ToLowerInvariant(), bundle);
    }
}
