namespace Zolm.Logic.Ui.Animation;

/// <summary>Spreads a particle effect over the sprite of the parent object.</summary>
public sealed class SpriteEdgeEffectCtrl : Component
{
    public ParticleSystem? Effect;

    protected override void OnEnable()
    {
        Effect ??= GetComponent<ParticleSystem>();
        Effect?.ShapeSprite = Transform.Parent?.GetComponent<SpriteRenderer>();
    }
}
