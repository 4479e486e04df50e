namespace Zolm.Logic;

/// <summary>Marks a scene as a set-up for editing stages: the launch loads everything and logs nobody in.</summary>
public sealed class AppStageEditor : Component
{
    public bool enableEdit = true;

    public static AppStageEditor? Instance
    {
        get => field.OrNull();
        private set;
    }

    public static bool IsEnableStageEditor() => Instance is { enableEdit: true };

    protected override void OnWake()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
    }
}
