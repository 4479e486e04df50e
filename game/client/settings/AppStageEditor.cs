namespace Zolm.Logic;

/// <summary>Marks a scene as a set-up for editing stages: the launch loads everything and logs nobody in.</summary>
public sealed class AppStageEditor : Component
{
    static readonly PerWorld<AppStageEditor?> instance = new();

    public bool enableEdit = true;

    public static AppStageEditor? Instance
    {
        get => instance.Value.OrNull();
        private set => instance.Value = value;
    }

    public static bool IsEnableStageEditor() => Instance is { enableEdit: true };

    protected override void OnWake()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
    }
}
