namespace Zolm.Logic.Ui;

/// <summary>An item's scale: the size that its place gives it, times one pulse. A new pulse ends the one before.</summary>
sealed class ItemPulse(BackPackItemGeZiCtrl item)
{
    Material? ownMaterial;
    Tween? tween;
    float swell = 1;

    /// <summary>1 on the board and in the hand, less in the box.</summary>
    public float RestScale
    {
        get;
        set
        {
            field = value;
            Swell(swell);
        }
    } = 1;

    SpriteRenderer Sprite => item.GetComponent<SpriteRenderer>()!;

    /// <summary>Springs to its size from a share of it.</summary>
    public void SpringFrom(float share)
    {
        Stop();
        Swell(share);
        tween = item.TweenValue(() => swell, Swell, 1, .35f).Eased(Ease.OutBack);
    }

    /// <summary>To a share of its size and back.</summary>
    public Tween Beat(float to, float halfSeconds)
    {
        Stop();
        return tween = item.TweenValue(() => swell, Swell, to, halfSeconds).Looped(2, backAndForth: true);
    }

    /// <summary>Draws the item with another material until the pulse is stopped.</summary>
    public void LightUp(Material material) => (ownMaterial, Sprite.Material) = (Sprite.Material, material);

    public void Stop()
    {
        tween?.Stop();
        Swell(1);
        if (ownMaterial is { } material) Sprite.Material = material;
        ownMaterial = null;
    }

    void Swell(float factor)
    {
        swell = factor;
        item.Root.LocalScale = new Vector3(RestScale * swell);
    }
}
