namespace Pip.Tests;

/// <summary>Each test has a game of its own. It ends with the test, which fails if the game has logged an unexpected error.</summary>
public abstract class GameTest(HeadlessGame game) : IDisposable
{
    protected HeadlessGame Game { get; } = game;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }
}
