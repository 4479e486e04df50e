namespace Pip.Tools;

/// <summary>Tapping, dragging and typing. All of it goes through the input queue, so what a player can't reach, a test can't.</summary>
public static class Gestures
{
    const int DragFrames = 10;
    const double RestSeconds = .4;
    const double QuickClickSeconds = .1;

    extension(HeadlessGame game)
    {
        /// <summary>Taps the first object of that path that a finger can reach; if there is none, it names what is in the way.</summary>
        public HeadlessGame Tap(string path) => game.TapAt(game.AimAt(path));

        public HeadlessGame Tap(SceneObject target) => game.TapAt(game.AimAt(() => [target]));

        public HeadlessGame Tap(Component target) => game.Tap(target.SceneObject);

        /// <summary>Taps a screen point, whatever is there.</summary>
        public HeadlessGame TapAt(Vector2 screen) => game.PressAt(screen).Release();

        /// <summary>Clicks a screen point again and again, as in a double click.</summary>
        public HeadlessGame Click(Vector2 screen, int times)
        {
            for (var click = 0; click < times; click++) game.TapAt(screen).Advance(QuickClickSeconds);
            return game;
        }

        /// <summary>Clicks on in one place, at a pace and for a time. Between two clicks the hand trembles.</summary>
        public HeadlessGame ClickOn(Vector2 screen, int milliseconds, double seconds)
        {
            var tremble = new Vector2(30, 0) * Screen.PixelsPerCanvasUnit;
            for (var end = Time.SeenTime + seconds; Time.SeenTime < end; tremble = -tremble)
                game.TapAt(screen + tremble).Step(milliseconds * 60 / 1000 - 2);
            return game;
        }

        /// <summary>Puts the finger down and leaves it there.</summary>
        public HeadlessGame Press(string path) => game.PressAt(game.AimAt(path));

        public HeadlessGame PressAt(Vector2 screen) => game.Feed(input => input.PressPointer(screen));

        /// <summary>Moves the pointer to a screen point over a few frames, held or not.</summary>
        public HeadlessGame MoveTo(Vector2 screen)
        {
            var from = Pointer.Position;
            for (var frame = 1; frame <= DragFrames; frame++)
                game.Feed(input => input.MovePointer(Vector2.Lerp(from, screen, (float)frame / DragFrames)));
            return game;
        }

        public HeadlessGame Release() => game.Feed(input => input.ReleasePointer(Pointer.Position));

        /// <summary>Drags by canvas units, y up. The finger rests before it lifts, so nothing is flung.</summary>
        public HeadlessGame Drag(string path, Vector2 by) =>
            game.Press(path).MoveTo(Pointer.Position + by * Screen.PixelsPerCanvasUnit).Advance(RestSeconds).Release();

        /// <summary>Turns the wheel over an object; positive notches scroll up.</summary>
        public HeadlessGame TurnWheel(string path, float notches) =>
            game.MoveTo(game.PlaceOf(path)).Feed(input => input.TurnWheel(new Vector2(0, notches)));

        /// <summary>Taps an input field and types over all that it holds.</summary>
        public HeadlessGame Type(string path, string text) =>
            game.Tap(path).PressKey(Key.A, KeyModifiers.Command).PressKey(Key.Backspace).Type(text);

        /// <summary>Types into whatever has the focus.</summary>
        public HeadlessGame Type(string text) => game.Feed(input => input.Type(text));

        public HeadlessGame PressKey(Key key, KeyModifiers modifiers = KeyModifiers.None) =>
            game.Feed(input => input.PressKey(key, modifiers));

        HeadlessGame Feed(Action<InputQueue> feed)
        {
            feed(game.World.Input);
            return game.Step();
        }
    }
}
