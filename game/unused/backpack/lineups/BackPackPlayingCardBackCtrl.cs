namespace ScriptsGame.Util;

/// <summary>The backs that a playing card can have. It only holds them.</summary>
public sealed class BackPackPlayingCardBackCtrl : Component
{
    public SpriteRenderer? SpriteBack1;
    public SpriteRenderer? SpriteBack2;
    public SpriteRenderer? SpriteBack3;
    public SpriteRenderer? SpriteBack4;
    public SpriteRenderer? SpriteBack5;
}
