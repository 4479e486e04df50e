namespace Velk.Pool;

/// <summary>The pool for parts of screens.</summary>
public sealed class UIPanelObjectPool : Singleton<UIPanelObjectPool>
{
    public const string UIPanelObjectPrefix = "templates/panels";

    public SceneObjectPool pool { get; } = new(nameof(UIPanelObjectPool));
}
