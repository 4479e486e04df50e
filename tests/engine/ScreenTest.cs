namespace Pip.Tests;

/// <summary>An empty headless game, for tests that put a few screen elements on its canvas and play with them.</summary>
public abstract class ScreenTest() : GameTest(HeadlessGame.Empty())
{
    /// <summary>The screen point of a place on the canvas, seen from its middle.</summary>
    protected static Vector2 Point(float x, float y) => new Vector2(x, y) * Screen.PixelsPerCanvasUnit + Screen.Size / 2;

    protected void Show(string objects) => Game.Show($"""<Object Name="Screen" Margin="0">{objects}</Object>""");

    /// <summary>The names of the buttons that are clicked from now on.</summary>
    protected List<string> Clicks()
    {
        List<string> clicks = [];
        foreach (var button in Game.FindAll<Button>()) button.Clicked.Add(() => clicks.Add(button.Name));
        return clicks;
    }
}
