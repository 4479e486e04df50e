namespace Velk.Util;

/// <summary>For a developer's test scene: logs the contacts of its object.</summary>
public sealed class ColloderTest : Component, IContactHandler
{
    public void OnContactBegin(SceneObject other) => Log("开始接触", other);

    public void OnContactStay(SceneObject other) => Log("接触持续中", other);

    public void OnContactEnd(SceneObject other) => Log("接触结束", other);

    static void Log(string what, SceneObject other)
    {
        EngineLog.Info(what);
        EngineLog.Info(other.Name);
    }
}
