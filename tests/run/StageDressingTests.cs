namespace Pip.Tests;

/// <summary>The small components that any template of the battlefield may use.</summary>
public sealed partial class StageDressingTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.Empty();
    readonly SceneObject thing = new("Thing");

    public void Dispose() => game.Dispose();
}
