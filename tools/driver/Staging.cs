namespace Pip.Tools;

/// <summary>Showing one template by itself, without the game's start-up.</summary>
public static class Staging
{
    extension(HeadlessGame game)
    {
        /// <summary>The top of the screen elements. An empty world gets a canvas and a camera when this is first asked for.</summary>
        public Transform Canvas => (SceneObject.Find("Canvas") ?? MakeCanvas()).Transform;

        /// <summary>A shipped asset, or none.</summary>
        public T? Load<T>(string path) where T : EngineObject => game.Assets.Load(path) as T;

        /// <summary>Puts a copy of a template on the canvas, and runs a frame.</summary>
        public SceneObject Show(SceneObject template)
        {
            var shown = template.CopyTo(game.Canvas);
            shown.SetActive(true);
            game.Step();
            return shown;
        }

        /// <summary>Shows a template that is written out in a test. It can name assets, but no pieces.</summary>
        public SceneObject Show(string xml)
        {
            var assets = game.Assets;
            var expanded = new TemplateExpander(new Dictionary<string, string>()).Expand(TemplateExpander.Parse(xml, "test"));
            return game.Show(TemplateReader.Read(expanded, "Shown", assets));
        }
    }

    static SceneObject MakeCanvas()
    {
        var camera = new SceneObject("MainCamera") { Tag = "MainCamera" };
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.AddComponent<Camera>();

        var canvas = new SceneObject("Canvas");
        canvas.Transform.Size = Screen.CanvasSize;
        canvas.Transform.LocalScale = new Vector3(1 / Sprite.PixelsPerUnit);
        canvas.AddComponent<Canvas>();
        return canvas;
    }
}
