namespace ScriptsGame.Util;

public sealed partial class LineRenderPosCtrl
{
    public void SetFirstPos(SceneObject go) => Ends[0] = go.Transform.Position;

    public void SetLastPos(SceneObject go) => Ends[1] = go.Transform.Position;

    public void TestAnimation() => Follow();
}
