namespace Zolm.Logic.Ui.Battle;

/// <summary>Draws what is on its object below all units, though the effect around it is drawn above them.</summary>
public sealed class LiesOnGround : Component
{
    // By now the effect has got its own layer.
    protected override void OnStart()
    {
        var picture = GetComponent<Visual>()!;
        (picture.SortingLayer, picture.SortingOrder) = (SortingLayer.GamePlay, -1);
    }
}
