namespace ScriptsGame.Util;

/// <summary>Opens the lineup editor once an <see cref="EditorEnvSetUp"/> has done its work: a first scene can hold no pictures.</summary>
public sealed class LineupEditorScene : ComponentBase
{
    public const string SceneName = "BackPackEditorZhenRong";

    /// <summary>Starts the program in this scene.</summary>
    public const string Argument = "--lineup-editor";

    public static bool IsActive => World.Current.SceneName == SceneName;

    // The run's data comes last, and would replace whatever had been arranged before.
    protected override void OnWake() => Listen<ProtoBackpackDataRes>(_ =>
    {
        if (!UIManager.IsUIOpenOrLoading<UISystemNotify>()) StartTask(Open());
    });

    static IEnumerator Open()
    {
        yield return UIManager.OpenUIAsync<UISystemNotify>();
        yield return UIManager.OpenUIAsync<UILineupEditor>();
    }
}
