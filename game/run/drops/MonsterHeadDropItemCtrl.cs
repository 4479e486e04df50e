namespace Zolm.Logic.Ui.Battle;

/// <summary>An item on a monster's head. When the monster is beaten, it falls and glows in the colour of its quality.</summary>
public sealed class MonsterHeadDropItemCtrl : Component
{
    const float SmallestSize = 88;
    const float SizePerCell = 24;

    // On a head, a whole plate would hide the faces around.
    const float CarriedScale = .62f;

    public Image Picture = null!;
    public float dropHeight = 2.5f;
    public float animationTime = .5f;
    public Ease ease = Ease.InOutBack;

    public SceneObject GlowBlue = null!;
    public SceneObject GlowPurple = null!;
    public SceneObject GlowYellow = null!;

    public int itemId { get; private set; }

    public void ShowDropItem(int itemId)
    {
        this.itemId = itemId;
        if (BackpackItemConfTable.Instance.GetRecord(itemId) is not { } row) LogUtil.Error("Not found item : {0}", itemId);
        else
        {
            // On its plate: without one it looks like a weapon that has just hit.
            var cells = Math.Max(BackpackItemConfUtil.GetSpriteWidth(row), BackpackItemConfUtil.GetSpriteHeight(row));
            Picture.Transform.Size = new Vector2(SmallestSize + SizePerCell * (cells - 1));
            Picture.Transform.LocalScale = new Vector3(CarriedScale);
            PictureRequest.Replace(Picture, $"backpackitems/sprite/{row.Template}.png");
        }
    }

    public void ShowDropAnimation()
    {
        GameSoundManager.Instance.PlaySfxItemDrop();
        Transform.SetParent(BWar.Instance.MonsterDropItemManageCtrl.dropItemsRootTransform, keepWorldPlacement: true);

        Transform.StopTweens();
        var picture = Picture.Transform;
        picture.ShakeAngles(new Vector3(0, 0, 90), animationTime * .8f, vibrations: 20);
        picture.TweenScale(1, animationTime);
        Transform.TweenPosition(Transform.Position - Vector3.UnitZ * dropHeight, animationTime).Eased(ease).Then(Glow);
    }

    void Glow() => ((BackpackItemQuality?)BackpackItemConfTable.Instance.GetRecord(itemId)?.Quality switch
    {
        BackpackItemQuality.Legendary => GlowYellow,
        BackpackItemQuality.Epic => GlowPurple,
        _ => GlowBlue,
    }).CopyTo(Transform).Transform.SetAsFirstSibling();
}
