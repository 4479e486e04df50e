/*
 * Animates an item's copy according to its attack type, then destroys it. A direct line moves
 * straight to the end point; an arrow shot only turns on the spot; the others fly an arc while
 * turning. Movement, turn and fade all last the same duration, and the end of the fade removes the
 * object.
 */
namespace Zolm.Logic.Ui;

/// <summary>The copy of an item that flies, slashes or shoots, and is then gone.</summary>
public sealed class BackPackItemAttackEffectCtrl : Component
{
    public const int AttackAnimationTypeThrowByPaoWuXian = 0;
    public const int AttackAnimationTypeDirectLine = 1;
    public const int AttackAnimationTypeKan = 2;
    public const int AttackAnimationTypeArrowShot = 3;

    public void ShowAttackAnimation(
        BackpackItemConf itemConf, SpriteRenderer spriteRenderer, Vector3 endPoint, float duration, float heightRate,
        bool attackTargetSideLeft)
    {
        var (type, way) = (itemConf.AttackAnimationType, attackTargetSideLeft ? 1 : -1);
        // Mirrors the copy by multiplying, which keeps its size. The sign in way turns the
        // rotations round in the same manner.
        if (attackTargetSideLeft) Transform.LocalScale *= new Vector3(-1, 1, 1);
        if (type == AttackAnimationTypeDirectLine)
        {
            // A picture taller than wide is laid on its side, to point along its flight.
            if (spriteRenderer.Sprite is { Size: var size } && size.X < size.Y) Transform.LocalAngle = 90 * way;
            Transform.TweenPosition(endPoint, duration).Eased(Ease.OutCirc);
        }
        else
        {
            if (type != AttackAnimationTypeArrowShot) FlyArc(endPoint, duration, heightRate);
            var (drawnBack, swing) = SwingOf(type);
            // Starts tilted against the swing, so an arrow shot begins 20 degrees back.
            Transform.LocalAngle = -drawnBack * way;
            Transform.TweenTurn(swing * way, duration);
        }
        spriteRenderer.TweenAlpha(.7f, duration).Eased(Ease.Linear).Then(SceneObject.Destroy);
        // Brightens after 10 to 25 percent of the duration, at .05 to .125 seconds of .5, well
        // before the copy is destroyed.
        StartTask(LightUp(spriteRenderer, duration * Chance.ForLooks.Range(.1f, .25f)));
    }

    static (int DrawnBack, int Swing) SwingOf(int type) => type switch
    {
        AttackAnimationTypeKan => (0, Chance.ForLooks.Range(100, 145)),
        AttackAnimationTypeArrowShot => (20, Chance.ForLooks.Range(40, 50)),
        _ => (Chance.ForLooks.Range(0, 30), Chance.ForLooks.Range(145, 170)),
    };

    static IEnumerator LightUp(SpriteRenderer picture, float afterSeconds)
    {
        yield return new WaitForSeconds(afterSeconds);
        picture.Material = Material.Additive;
    }

    void FlyArc(Vector3 end, float seconds, float heightRate)
    {
        end.X += Chance.ForLooks.Range(-.4f, .4f);
        // The middle height plus a share of the distance: from height 0 to 2 over a distance of 4
        // at rate .5, the top is 1 + 2 = 3.
        var top = (end.Y + Transform.Position.Y) / 2 + Vector3.Distance(Transform.Position, end) * heightRate;
        Transform.TweenPositionX(end.X, seconds).Eased(Ease.OutCirc);
        // Two halves in a row, up and then down, so that the height arrives together with X.
        Transform.TweenPositionY(top, seconds / 2).Eased(Ease.OutCirc)
            .Then(() => Transform.TweenPositionY(end.Y, seconds / 2).Eased(Ease.OutCirc));
    }
}
